namespace Backend;

/// <summary>A letter to all players, or to those with certain tags.</summary>
sealed class MailRow
{
    public long Id;
    public string Content = "", Footer = "", Rewards = "";
    /// <summary>The game shows it from this stage on, once this task is done.</summary>
    public int Stage = 1, Task = 1;
    public string[] Labels = [];
    /// <summary>The first and the last day on which it is sent.</summary>
    public DateOnly From = DateOnly.MinValue, To = DateOnly.MaxValue;

    internal bool IsOn(DateOnly day) => day >= From && day <= To;

    internal JProperty For(Player player)
    {
        var mail = new JObject
        {
            ["id"] = Id,
            ["content"] = Content,
            ["footer"] = Footer,
            ["rewards"] = Rewards,
            ["condition"] = new JObject { ["stage"] = Stage, ["task"] = Task },
            ["labels"] = new JArray(Labels),
        };
        if (player.ClaimedMails.Contains(Id))
            mail["mailClaim"] = Id;
        return new(Id.ToString(), mail);
    }
}
