/// <summary>
/// Tells a cloud its scene and gift type, by default the task view and a video.
/// </summary>
public sealed class StarGiftCloudData
{
    public StarGiftScene giftScene = StarGiftScene.StarGift_TaskView;
    public StarGiftType giftType = StarGiftType.StarGift_Video;
}
