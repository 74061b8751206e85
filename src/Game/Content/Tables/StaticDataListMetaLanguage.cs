/// <summary>The file that fills a table in the player's language.</summary>
public sealed class StaticDataListMetaLanguage(string path) : StaticDataListMeta(path)
{
    public override string filePath => fileP + GameConst.GetLanguage(false);
    public override IEnumerable<string> AllFiles => Enum.GetNames<LANGUAGE_ENUM>().Select(language => fileP + language);
}
