/// <summary>A name to propose.</summary>
public sealed class INameLanguageVO
{
    public int id;
    /// <summary>One name, or a man's and a woman's joined by a bar.</summary>
    public string value = "";
}
