using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Watches for a player who has stopped touching anything, or keeps failing, and offers help: the ice gift or the lucky wheel.</summary>
public sealed class IdleOffers(GameUIViewLogic view) : ScreenPart(view)
{
    /// <summary>By the clock of the scene.</summary>
    public float lastSpecialGiftTime, lastTouchTime;
    int gameIdleTime;

    static SpecialGiftModel giftModel => Player.specialGiftModel;
    static WheelModel wheelModel => Player.wheelModel;
    static int Coins => Player.itemDataModel.GetItemNum((int)EItemID.Coin);

    public void Begin()
    {
        wheelModel.ParseGameWheelCondition();
        WheelModel.CanCheckWheel = true;
        wheelModel.ErrorTime = 0;
        gameIdleTime = wheelModel.GetGameIdleTime();
        lastSpecialGiftTime = lastTouchTime = Clock.SinceScene;
    }

    /// <summary>Every frame, until the board is won.</summary>
    public void Watch()
    {
        if (screen.gameConfig?.level_id is { } level && giftModel.IsCheckIceGift() && level >= giftModel.minLevelLimit && level <= giftModel.maxLevelLimit)
            WatchForIceGift();
        if (WheelModel.CanCheckWheel && wheelModel.CheckWheelBasicCondition(screen.m_mainLineGameVO.level_id))
            WatchForWheel();
    }

    void WatchForIceGift()
    {
        if (Input.PointerHeld)
            lastSpecialGiftTime = Clock.SinceScene;
        if (Coins >= giftModel.coinLimit || Clock.SinceScene - lastSpecialGiftTime <= giftModel.timeLimit)
            return;
        lastSpecialGiftTime = Clock.SinceScene;
        giftModel.OpenIceView();
    }

    void WatchForWheel()
    {
        if (Input.PointerHeld)
            lastTouchTime = Clock.SinceScene;
        long now = TimeManager.Instance.GetTimeStamp(true);
        if (now - WheelModel.LastShowGameWheelBtnTime < wheelModel.wheelCondition.CDTime)
            return;
        if (Clock.SinceScene - lastTouchTime < gameIdleTime)
        {
            if (Coins > wheelModel.wheelCondition.GoldLimit || wheelModel.ErrorTime < wheelModel.GetContinueErrorTime())
                return;
            wheelModel.ErrorTime = 0;
        }
        (lastTouchTime, WheelModel.LastShowGameWheelBtnTime) = (Clock.SinceScene, now);
        Dispatch(Level.ShowGameWheel);
    }
}
