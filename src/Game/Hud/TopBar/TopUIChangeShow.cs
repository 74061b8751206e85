/// <summary>Switches a part of the top bar on or off as it stands.</summary>
public sealed class TopUIChangeShow
{
    public TopUIInfoType uiType;
    public bool isShow;
}
