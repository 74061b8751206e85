/// <summary>
/// Tells the gift dialog its screen and kind of offer.
/// </summary>
public sealed class StarGiftViewData
{
    public StarGiftScene giftScene = StarGiftScene.StarGift_TaskView;
    public StarGiftType giftType = StarGiftType.StarGift_Video;
}
