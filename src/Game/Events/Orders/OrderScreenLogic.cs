using System.Globalization;
using QTK;

/// <summary>An order event's own screen: it covers home, follows the clock, and keeps touches away while something plays.</summary>
public abstract class OrderScreenLogic : CountedDialogLogic
{
    /// <summary>A screen's state when the player has tapped its icon.</summary>
    public const int FromIcon = 2;

    public Text CountDownTimeText;

    readonly object touchHold = new();
    int mTouchStateCount;

    protected static ItemDataModel Items => Player.itemDataModel;

    internal static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Shows a reward that has been paid on its way to where it is kept.</summary>
    internal static void Fly(ItemVO reward, Transform from)
    {
        if (reward.num < 1 || RewardPicture.IsCostume(reward))
            return;
        var look = (EItemID)reward.id switch { EItemID.Money => RewardType.SingMoney, EItemID.Coin => RewardType.SingCoin2, _ => RewardType.SingleCoin };
        Items.OpenRewardView(reward, () => EventManager.Instance.DispatchEvent(UserEventType.ITEM_UPDATE, reward.id), from, null, look, 1);
    }

    public override void OnExit()
    {
        base.OnExit();
        if (mTouchStateCount > 0)
            ViewManager.Instance.ReleaseTouchMask(touchHold);
        mTouchStateCount = 0;
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            _CloseView();
        return true;
    }

    public abstract void _CloseView();

    protected void Cover(string title) => this.CoverHud(TopUIInfoType.BACK, TopUIInfoType.TITLE, TopUIInfoType.COIN, TopUIInfoType.MONEY)
        .Back(_CloseView).WithoutPlus().Title(title);

    protected void LockTouches()
    {
        if (mTouchStateCount++ == 0)
            ViewManager.Instance.HoldTouchMask(touchHold);
    }

    protected void UnlockTouches()
    {
        if (mTouchStateCount > 0 && --mTouchStateCount == 0)
            ViewManager.Instance.ReleaseTouchMask(touchHold);
    }
}
