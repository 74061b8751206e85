/// <summary>
/// Ties the icon's presence on the main screen to RichmanModel.HasIcon.
/// </summary>
public sealed class RichmanIconRule() : MainIconRule(MainUIButtonType.RichmanIconUIView_Left)
{
    public override bool IsOpen => Player.richmanModel.HasIcon;
}
