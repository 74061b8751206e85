/*
 * Dresses a cell for the ice gift and keeps its countdown. Show picks the sprites, the title's
 * height and the dog's animation by grade, then listens to the timer event and writes the first
 * value without waiting for a tick. Each tick rewrites the time left, and when none is left the
 * store is asked to refill its list.
 */
using QTK;

/// <summary>The open ice gift in the store: the look of its grade, and the time it has left.</summary>
public sealed class IcePackFace : EventTarget
{
    const float TitleDrop = 15;

    public Image LimitedTimeNodeBg, LimitedTimeRewardIcon, discountSignBg;
    public GameObject LimitedTimeTitleBg;
    public Text LimitedTimePackTitleText, countDownTime;
    public Puppet dogSkelBody;

    BaseViewLogic owner;
    float? titleHeight;

    static SpecialGiftModel Gift => Player.specialGiftModel;

    public void Show(BaseViewLogic view)
    {
        owner = view;
        bool isHigh = Gift.GetIceQuality() != 1;
        LimitedTimeRewardIcon.Sprite =
            view.Load<Sprite>($"ui_shop_limitedTime_{(isHigh ? "height" : "normal")}_{(Gift.HaveLightning() ? "lightning" : "gold")}");
        LimitedTimeNodeBg.Sprite = view.Load<Sprite>(isHigh ? "ui_shop_limitTimeBgHeight" : "ui_shop_limitTimeBg");
        discountSignBg.Sprite = view.Load<Sprite>(isHigh ? "ui_shop_discount_big2_blue" : "ui_shop_discount_big2");
        LimitedTimeTitleBg.SetActive(!isHigh);
        var title = LimitedTimePackTitleText.Transform;
        // The height found on the first call is kept, so showing the face again does not lower the
        // title further: from 100, the high grade gives 85 each time.
        titleHeight ??= title.LocalPosition.Y;
        title.LocalPosition = title.LocalPosition with { Y = titleHeight.Value - (isHigh ? TitleDrop : 0) };
        dogSkelBody.SetAnimation(0, isHigh ? "03shop_idle2" : "03shop_idle", true);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => UpdateCountTimeShow());
        UpdateCountTimeShow();
    }

    void UpdateCountTimeShow()
    {
        long left = Gift.SecondsLeft;
        countDownTime.Value = TimeManager.Instance.GetSecondString(Math.Max(0, left), true);
        if (left > 0)
            return;
        // The listener goes before the refill is asked for, so the next tick does not ask again.
        RemoveEventListener(UserEventType.UPDATE_TIMER);
        (owner as ShopViewLogic)?.UpdateScrollViewList(ShopViewLogic.ShopViewItemAniStatus.NORMAL);
    }
}
