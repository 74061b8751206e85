/// <summary>What a player may call himself or his dog, wherever he types it.</summary>
public static class NameEntry
{
    /// <returns>The name without blanks around it; empty when there is none, or none that may be used. The player has been told so then.</returns>
    public static string Read(InputField field)
    {
        string name = field.Value.Trim();
        // Names are written into texts that know mark-up.
        if (!StaticDataManager.instance.CheckNameLimit(name) && !name.AsSpan().ContainsAny("<>"))
            return name;
        field.Value = "";
        TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.NameLimit));
        return "";
    }
}
