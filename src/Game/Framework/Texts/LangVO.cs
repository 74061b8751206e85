/*
 * Holds one text key with its translations, one string field per language code. The fields start
 * as empty strings rather than null. Localization keeps a map of such rows for GetLangVO, which
 * LocalString does not consult.
 */
namespace QTK;

/// <summary>A text in all languages, as a row of a table.</summary>
public sealed class LangVO
{
    public string key = "";
    public string ar = "";
    public string cs = "";
    public string da = "";
    public string de = "";
    public string en = "";
    public string es = "";
    public string fr = "";
    public string hu = "";
    public string id = "";
    public string it = "";
    public string ja = "";
    public string ko = "";
    public string nl = "";
    public string no = "";
    public string pl = "";
    public string pt = "";
    public string ru = "";
    public string sv = "";
    public string tr = "";
    public string zhs = "";
    public string zht = "";
}
