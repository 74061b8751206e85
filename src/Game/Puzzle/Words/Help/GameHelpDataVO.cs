/// <summary>A page of the help: the keys of its texts, and its picture.</summary>
public sealed class GameHelpDataVO
{
    public string TitleKey = "", IconPath = "", ContentKey = "";
}
