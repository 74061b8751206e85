/// <summary>Ids that are kept in one text.</summary>
public static class IdList
{
    /// <summary>The numbers in their order. Whatever else stands between the separators is skipped.</summary>
    public static List<int> Read(string text, char separator)
    {
        var ids = new List<int>();
        foreach (string part in (text ?? "").Split(separator))
            if (int.TryParse(part, out int id))
                ids.Add(id);
        return ids;
    }
}
