/// <summary>A character's portrait in one mood.</summary>
public sealed class IPotraitItem : IStoryBaseData
{
    public string chaName = "";
    public string expressName = "";
    public string aniName = "";
}
