/// <summary>
/// Shows the van's icon on the left while its model reports HasIcon.
/// </summary>
public sealed class DiningCarIconRule() : MainIconRule(MainUIButtonType.DiningCarIconView_Left)
{
    public override bool IsOpen => Player.diningCarModel.HasIcon;
}
