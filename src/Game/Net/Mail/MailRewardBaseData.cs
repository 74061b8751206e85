/*
 * Describes one reward cell for MailRewardBaseLogic; Of builds it from a reward.
 */
using QTK;

public sealed class MailRewardBaseData
{
    public ResLoader resLoader;
    public string iconName = "";
    /// <summary>0 shows no count.</summary>
    public int itemNum;
    public bool isLimitedItem;
    public int limitedHour;
    public bool isCosplay;
    public string cosplayName = "";

    internal static MailRewardBaseData Of(ItemVO reward, ResLoader loader)
    {
        string picture = RewardPicture.NameOf(reward) ?? "";
        // itemNum stays 0 here, so the cell of an ItemRewardVO shows no count.
        if (reward is ItemRewardVO)
            return new() { resLoader = loader, iconName = picture, isCosplay = RewardPicture.IsCostume(reward), cosplayName = picture };
        // An item that the table doesn't know gets 0 hours and so counts as unlimited.
        int hours = StaticDataManager.instance.GetIItemVOByItemId(reward.id)?.lifetime ?? 0;
        return new() { resLoader = loader, iconName = picture, itemNum = reward.num, isLimitedItem = hours > 0, limitedHour = hours };
    }
}
