/// <summary>
/// Follows CheckOpen rather than IsPlaying, since the event can still be open when its levels have
/// ended.
/// </summary>
public sealed class HalloweenIconRule() : MainIconRule(MainUIButtonType.HalloweenIconView_Left)
{
    public override bool IsOpen => Player.halloweenModel.CheckOpen();
}
