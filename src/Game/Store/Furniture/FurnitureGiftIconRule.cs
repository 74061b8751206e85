/// <summary>
/// Shows the furniture icon while the gift is open; asking may also move or reset its end.
/// </summary>
public sealed class FurnitureGiftIconRule() : MainIconRule(MainUIButtonType.FurnitureGiftIconUIView_Right)
{
    public override bool IsOpen => Player.furnitureModel.JudgeFurnitureSysIsOpen();
}
