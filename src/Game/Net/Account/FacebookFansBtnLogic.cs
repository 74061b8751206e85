using QTK;

/// <summary>The main screen's way to the game's own page.</summary>
public sealed class FacebookFansBtnLogic : MainUIButtonLogic
{
    public void OnClickOpen() => ViewManager.Instance.ShowView<FacebookFansViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
}
