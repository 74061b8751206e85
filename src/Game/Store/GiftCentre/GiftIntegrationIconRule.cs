/// <summary>
/// Shows the gift centre's icon while a pack is open; asking also drops closed packs.
/// </summary>
public sealed class GiftIntegrationIconRule() : MainIconRule(MainUIButtonType.GiftIntegrationIconUIView_Right)
{
    public override bool IsOpen => Player.giftIntegrationModel.CheckGiftIntegrationOpen().isOpen;
}
