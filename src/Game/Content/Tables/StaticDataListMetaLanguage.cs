/// <summary>The file that fills a table in the player's language.</summary>
public sealed class StaticDataListMetaLanguage(string path) : StaticDataListMeta(path)
{
    public override string filePath => fileP + GameConst.GetLanguage(false);
}
