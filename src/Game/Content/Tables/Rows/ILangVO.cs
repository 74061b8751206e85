/// <summary>A text in one language.</summary>
public sealed class ILangVO
{
    public string key = "";
    public string value = "";
}
