/*
 * Checks each frame whether to open the ice gift or bring out the wheel's button, with a separate
 * idle clock for each. The wheel goes from WatchForWheel through the ShowGameWheel event to the
 * method of that name, which shows the button and schedules WithdrawWheel. The static
 * CanCheckWheel is off from then on, and WithdrawWheel turns it on again if the button was left
 * unpressed. WheelUseItem is separate and spends a prop that the wheel has given.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Watches for a player who has stopped touching anything, or keeps failing, and offers help: the ice gift or the lucky wheel.</summary>
public sealed class IdleOffers : ScreenPart
{
    const float WheelSeconds = 15;

    public AniButton WheelBtn;

    /// <summary>By the clock of the scene.</summary>
    float lastSpecialGiftTime, lastTouchTime;
    int gameIdleTime;

    static SpecialGiftModel giftModel => Player.specialGiftModel;
    static WheelModel wheelModel => Player.wheelModel;
    static int Coins => Player.itemDataModel.GetItemNum((int)EItemID.Coin);

    public override void Begin()
    {
        Hear(Level.ShowGameWheel, ShowGameWheel);
        Hear(Level.WheelUseItem, WheelUseItem);
        wheelModel.ParseGameWheelCondition();
        WheelModel.CanCheckWheel = true;
        wheelModel.ErrorTime = 0;
        gameIdleTime = wheelModel.GetGameIdleTime();
        lastSpecialGiftTime = lastTouchTime = Clock.SinceScene;
    }

    /// <summary>
    /// A withdrawal that still waits finds the button hidden and does nothing.
    /// </summary>
    public override void Leave() => WheelBtn.Hide();

    public void OnClickWheel()
    {
        WheelBtn.Hide();
        ViewManager.Instance.ShowView<UIGameWheelViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
    }

    protected override void OnFrame()
    {
        if (Screen.IsOver)
            return;
        // Both level limits are inclusive, and without a level configuration the gift is not
        // considered.
        if (Screen.gameConfig?.level_id is { } level && giftModel.IsCheckIceGift() && level >= giftModel.minLevelLimit && level <= giftModel.maxLevelLimit)
            WatchForIceGift();
        if (WheelModel.CanCheckWheel && wheelModel.CheckWheelBasicCondition(m_mainLineGameVO.level_id))
            WatchForWheel();
    }

    void WatchForIceGift()
    {
        if (Input.PointerHeld)
            lastSpecialGiftTime = Clock.SinceScene;
        if (Coins >= giftModel.coinLimit || Clock.SinceScene - lastSpecialGiftTime <= giftModel.timeLimit)
            return;
        // Starts the wait again, otherwise the view would open on every following frame.
        lastSpecialGiftTime = Clock.SinceScene;
        giftModel.OpenIceView();
    }

    void WatchForWheel()
    {
        if (Input.PointerHeld)
            lastTouchTime = Clock.SinceScene;
        long now = TimeManager.Instance.GetTimeStamp(true);
        // Stands after the touch check, so touches during the cooldown still move the idle clock.
        if (now - WheelModel.LastShowGameWheelBtnTime < wheelModel.wheelCondition.CDTime)
            return;
        // Two ways lead to the wheel. A player idle for gameIdleTime gets it whatever the coins.
        // With 30, a touch 10 seconds ago leaves only the other way: coins at or below GoldLimit
        // and enough errors in ErrorTime.
        if (Clock.SinceScene - lastTouchTime < gameIdleTime)
        {
            if (Coins > wheelModel.wheelCondition.GoldLimit || wheelModel.ErrorTime < wheelModel.GetContinueErrorTime())
                return;
            // Spent here, so the same errors don't bring the wheel twice; an offer for idling
            // leaves them counted.
            wheelModel.ErrorTime = 0;
        }
        (lastTouchTime, WheelModel.LastShowGameWheelBtnTime) = (Clock.SinceScene, now);
        Dispatch(Level.ShowGameWheel);
    }

    void ShowGameWheel(int tag, object data)
    {
        // A second event while the button is out must not start its 15 seconds anew.
        if (WheelBtn.GameObject.ActiveSelf)
            return;
        WheelModel.CanCheckWheel = false;
        WheelBtn.Show();
        var disc = WheelBtn.GameObject.GetComponentInChildren<RotateAroundItem>();
        disc.BeginRotate(disc.Transform, 360, 1, false, null);
        Restart(WithdrawWheel, WheelSeconds);
    }

    void WithdrawWheel(float dt)
    {
        // After a press the button is already hidden, so CanCheckWheel stays off here.
        if (!WheelBtn.GameObject.ActiveSelf)
            return;
        // Idle time and cooldown both count from the withdrawal, not from when the button
        // appeared.
        lastTouchTime = Clock.SinceScene;
        (WheelModel.LastShowGameWheelBtnTime, WheelModel.CanCheckWheel) = (TimeManager.Instance.GetTimeStamp(true), true);
        WheelBtn.Hide();
    }

    /// <summary>A prop that the wheel has given is used at once.</summary>
    void WheelUseItem(int tag, object data)
    {
        switch ((EItemID)$"{data}".ToInt())
        {
            // Only ownership is checked, as the rocket is paid for when a cell is picked. Hint and
            // lightning are paid in their conditions, and nothing happens if that fails.
            case EItemID.Finger when PropPayment.Owns(EItemID.Finger):
                Player.wheelModel.ShowFingerClose = false;
                Dispatch(Level.ON_CLICK_FINGER, false);
                break;
            case EItemID.Hint when PropPayment.PayOwned(EItemID.Hint):
                Dispatch(Level.ON_CLICK_TIP, 1);
                break;
            case EItemID.Lightning when PropPayment.PayOwned(EItemID.Lightning):
                GetComponent<PropControls>()._lightningLogic();
                break;
        }
    }
}
