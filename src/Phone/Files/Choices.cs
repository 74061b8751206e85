namespace Phone;

/// <summary>What the player has told the phone. It belongs to the computer, not to the save.</summary>
sealed class Choices
{
    const string FileName = "phone.json";

    public long InstalledAt = WallClock.UnixMilliseconds;
    public bool AllowsNotices;
    public bool KeepsReports = true;
    /// <summary>The name of the account that was signed in to last; empty after signing out.</summary>
    public string Account = "";
    /// <summary>Whose turn it is.</summary>
    public int Films, Postcards;

    public static Choices Read()
    {
        if (WholeFile.Read<Choices>(FileName) is { } known)
            return known;
        var fresh = new Choices();
        fresh.Save();
        return fresh;
    }

    public void Save() => WholeFile.Write(FileName, this);
}
