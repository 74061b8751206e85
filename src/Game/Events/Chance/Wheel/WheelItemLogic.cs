/*
 * Draws one prize from a WheelVO: a shop product by its own picture and discount, an item or
 * costume through RewardPicture. OnEnter has to come first, because ShowMaxReward reads the
 * segment and view it keeps and builds on the scale it sets.
 */
using QTK;

/// <summary>A prize, on a segment of the wheel or in the middle when it is won.</summary>
public sealed class WheelItemLogic : Component
{
    public Image icon;
    public Text lbNum, DiscountText;
    public GameObject Discount, timerGo;
    public Text timerText;
    [NotCopied] public ShopVO shopData;

    BaseViewLogic view;
    WheelVO segment;

    public void OnEnter(WheelVO vo, BaseViewLogic owner)
    {
        (segment, view) = (vo, owner);
        var prize = vo.getRewardData();
        shopData = vo.IsProduct() ? Player.shopDataModel.GetShopVOById(prize.reward_id) : null;
        (icon.Enabled, lbNum.Value) = (vo.IsItem() || vo.IsCostume() || shopData is not null, "");
        // Without a shop entry the comparison with null is false, so the badge is hidden.
        Discount.SetActive(shopData?.discount >= 1);
        if (shopData is not null)
            (icon.Sprite, DiscountText.Value) = (view.Load<Sprite>(shopData.file), $"{shopData.discount}%");
        else if (vo.IsProduct())
            Log.E("Game Wheel Error:" + prize.reward_id);
        else if (icon.Enabled)
        {
            // A count below 1 gives way to the video rate: count 0 with rate 5 shows 5.
            int count = prize.reward_num >= 1 ? prize.reward_num : prize.ad_reward_rate;
            RewardPicture.Show(RewardText.Prize([vo.IsCostume() ? 2 : 1, prize.reward_id, count]), view, icon, lbNum, timerGo, timerText);
        }
        icon.Transform.LocalScale = Vector3.One * (vo.IsCostume() ? 1.4f : 1);
    }

    public void ShowMaxReward()
    {
        if (segment.IsItem() && segment.getRewardData().reward_id == (int)EItemID.Coin)
            icon.Sprite = view.Load<Sprite>("ui_wheel_maxRewardIcon");
        // Multiplies what OnEnter set, so a costume goes from 1.4 to 1.54; a second call would
        // enlarge it again.
        icon.Transform.LocalScale *= 1.1f;
        lbNum.Color = new(0.9882353f, 0.9372549f, 0, 1);
    }

    public void showRewardAni(double delay)
    {
        // Set at once, so the prize stays unseen during the delay.
        Transform.LocalScale = Vector3.Zero;
        new Sequence().AppendInterval(delay).Append(Transform.ScaleTo(1.44f, 0.3)).Append(Transform.ScaleTo(1.08f, 0.1))
            .Append(Transform.ScaleTo(1.2f, 0.1)).SetTarget(this);
    }
}
