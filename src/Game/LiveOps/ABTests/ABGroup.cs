using QTK;

/// <summary>The player's group in the test of one feature: drawn once, kept here and on the server.</summary>
/// <param name="key">Where it is saved.</param>
/// <param name="property">The name under which it is reported.</param>
/// <param name="remoteKey">A group that is given from afar wins over the draw.</param>
/// <param name="constant">Lists the groups to draw from.</param>
public sealed class ABGroup(string key, string serverKey, string property, string remoteKey, string constant, char separator = '|')
{
    string text = "";

    /// <summary>For groups that are lists, with their number first: where that number is saved.</summary>
    public string TagKey { get; init; }
    public int Tag { get; private set; }

    public string Value
    {
        get => text;
        set
        {
            text = value ?? "";
            Store.Set(key, text);
            if (TagKey is null)
            {
                AnalyticInit.OnUserSet(property, text);
                return;
            }
            Tag = Items[0].ToInt(0);
            Store.Set(TagKey, Tag.ToString());
            AnalyticInit.OnUserSet(property, Tag);
        }
    }

    /// <summary>Who has no group is in the first.</summary>
    public int Number => text.Length == 0 ? 1 : text.ToInt(0);
    public string[] Items => text.Split(';');

    public string OnServer
    {
        get => ServerManager.Instance.GetServerItem(serverKey) ?? "";
        set => ServerManager.Instance.SaveServerItem(serverKey, value);
    }

    internal void Load() => (text, Tag) = (Store.Get(key), TagKey is null ? 0 : Store.Get(TagKey).ToInt(0));

    /// <summary>The group, drawn now if the player has none yet.</summary>
    public string Draw()
    {
        if (text.Length > 0)
            return text;
        if (SDKManager.Instance.gameConfig?.GetValueOrDefault(remoteKey) is { } given)
            Value = given;
        else if (StaticDataManager.instance.getConfigConstant(constant, null) is { Length: > 0 } groups)
            Value = Rng.Shared.GetItems(groups.Split(separator), 1)[0];
        return text;
    }

    internal void Upload()
    {
        if (text.Length > 0 && text != OnServer)
            OnServer = text;
    }

    /// <summary>The server's group wins; where it has none it gets this one.</summary>
    /// <returns>Whether the group has changed.</returns>
    internal bool Merge()
    {
        if (OnServer is { Length: > 0 } kept && kept != text)
        {
            Value = kept;
            return true;
        }
        Upload();
        return false;
    }
}
