/// <summary>
/// Ties the main screen's takeaway icon to the model's HasIcon.
/// </summary>
public sealed class TakeawayIconRule() : MainIconRule(MainUIButtonType.TakeawayIconUIView_Left)
{
    public override bool IsOpen => Player.takeawayModel.HasIcon;
}
