/// <summary>
/// Takes a common gift's model for its main-screen button, but SetData leaves it unused.
/// </summary>
[StandIn]
public sealed class CommonGiftIconUIViewLogic : MainUIButtonLogic
{
    public void SetData(CommonActivityGiftBaseModel model) { }
}
