/// <summary>Something a character can do, with the clip that shows it and what is held meanwhile.</summary>
public sealed class ICharacterActionItem : IStoryBaseData
{
    public string chaName = "";
    public string actionName = "";
    public string aniName = "";
    public int equipId = -1;
}
