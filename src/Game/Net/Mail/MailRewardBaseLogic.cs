/*
 * Fills one reward cell from a MailRewardBaseData: picture, count, and the marks for costumes and
 * limited items.
 */
using QTK;

/// <summary>One of the things that come with a letter.</summary>
public sealed class MailRewardBaseLogic : Component
{
    public Image icon;
    public GameObject limitedBg, cosplayBg;
    public Text limitedNum, lbNum;

    public void Init(MailRewardBaseData data)
    {
        data ??= new();
        // Without a name, a loader or a sprite the icon keeps the picture it had.
        if ((data.isCosplay ? data.cosplayName : data.iconName) is { Length: > 0 } name && data.resLoader?.LoadSync<Sprite>(name) is { } picture)
            icon.Sprite = picture;
        cosplayBg.SetActive(data.isCosplay);
        lbNum.Value = data.itemNum > 0 ? $"x{data.itemNum}" : "";
        limitedBg.SetActive(data.isLimitedItem);
        limitedNum.Value = $"{data.limitedHour}h";
    }

    /// <summary>
    /// The other fields keep their defaults, so neither count nor mark appears.
    /// </summary>
    public void OnlyShowSingleGift(ResLoader resLoader) => Init(new() { resLoader = resLoader, iconName = "common_baoxiang" });
}
