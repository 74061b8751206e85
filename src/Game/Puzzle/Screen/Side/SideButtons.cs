using System.Globalization;
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The buttons that fill no cells: coins for a video, bonus words, the dictionary, the lucky wheel and the dining car's letters.</summary>
public sealed class SideButtons(GameUIViewLogic view) : ScreenPart(view)
{
    const string VideoOfCoins = "2";
    const float WheelSeconds = 15, CreamSeconds = 0.6f;

    static int VideoCoins => StaticDataManager.instance.getConfigConstant("ADVideoRewardCoinNum", "25") is { Length: > 0 } coins ? coins.ToInt() : 25;

    public override void Listen()
    {
        Hear(UserEventType.UPDATE_TIMER, UpdateADBtnView);
        Hear(Level.SHOWWordDictionary, ShowWordDictionary);
        Hear(Level.ShowGameWheel, ShowGameWheel);
        Hear(Level.WheelUseItem, WheelUseItem);
        Hear(Level.ShowCreamCollectLetterFx, ShowCreamCollectLetterFx);
    }

    /// <summary>The play screen stands.</summary>
    public void AfterEnter()
    {
        if (Record.CurGetWords > 0)
            ShowWordDictionary(0, null);
        if (Line != GameCSVType.MainLine)
            return;
        bool isOpen = Player.diningCarModel.CheckOpen();
        screen.CreamBtn.SetSelfActive(isOpen);
        Player.gameDataModel.creamLetters = isOpen ? Player.diningCarModel.GetWordLetterKeyList() : [];
    }

    public void UpdateADBtnView(int tag, object data)
    {
        int left = Player.userADDataModel.GetVideoCount();
        screen.ADBtn.SetSelfActive(left > 0 && !screen.IsVeryFirst);
        if (left <= 0)
            return;
        screen.ADCountLb.Value = left.ToString(CultureInfo.InvariantCulture);
        screen.ADRewardLb.Value = "+" + VideoCoins;
    }

    public void onClickADBtn()
    {
        if (screen.Stroke.isDrawingLetter || Player.userADDataModel.GetVideoCount() <= 0)
            return;
        if (!SDKManager.Instance.IsRewardVideoReady())
        {
            Logger.Log("广告未填充！");
            screen.Props.showNoADFill();
            return;
        }
        Notice();
        SDKManager.Instance.ShowRewardVdeo(VideoOfCoins, AfterVideo);
    }

    public void onClickExtraWord()
    {
        if (screen.Stroke.isDrawingLetter)
            return;
        Notice();
        PlaySound("sound_button_click");
        ViewManager.Instance.ShowView<ExtraWordsViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    public void OnClickWordBtn()
    {
        if (!screen.IsBusy)
            ViewManager.Instance.ShowView<WordDictionaryViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    public void OnClickWheel()
    {
        screen.WheelBtn.Hide();
        ViewManager.Instance.ShowView<UIGameWheelViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
    }

    public void OnClickCreamBtn()
    {
        if (!screen.IsBusy)
            ViewManager.Instance.ShowView<UICreamWordsPanelLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    void AfterVideo()
    {
        Player.userADDataModel.ChangeVideoCount(-1);
        LevelRewards.PayVideoCoins(VideoCoins, InfoReportSource.UIGame);
        if (!screen.Exists())
            return;
        Player.itemDataModel.OpenRewardView(new() { id = (int)EItemID.Coin, num = VideoCoins }, null, screen.ADBtn.Transform);
        UpdateADBtnView(0, null);
    }

    /// <summary>With the first word that is found there is something to look up.</summary>
    void ShowWordDictionary(int tag, object data)
    {
        if (screen.curStage == 1 || GameConst.GetLanguage(false) != LANGUAGE_ENUM.en)
            return;
        screen.WordDictionaryBtnMask.SetActive(true);
        screen.WordTabBtn.Transform.Parent.SetSelfActive(true);
    }

    void ShowGameWheel(int tag, object data)
    {
        if (screen.WheelBtn.GameObject.ActiveSelf)
            return;
        WheelModel.CanCheckWheel = false;
        screen.WheelBtn.Show();
        var disc = screen.WheelBtn.GameObject.GetComponentInChildren<RotateAroundItem>();
        disc.BeginRotate(disc.Transform, 360, 1, false, null);
        Restart(WithdrawWheel, WheelSeconds);
    }

    void WithdrawWheel(float dt)
    {
        if (!screen.WheelBtn.GameObject.ActiveSelf)
            return;
        screen.Offers.lastTouchTime = Clock.SinceScene;
        (WheelModel.LastShowGameWheelBtnTime, WheelModel.CanCheckWheel) = (TimeManager.Instance.GetTimeStamp(true), true);
        screen.WheelBtn.Hide();
    }

    /// <summary>A prop that the wheel has given is used at once.</summary>
    void WheelUseItem(int tag, object data)
    {
        switch ((EItemID)$"{data}".ToInt())
        {
            case EItemID.Finger when PropPayment.Owns(EItemID.Finger):
                Player.wheelModel.ShowFingerClose = false;
                Dispatch(Level.ON_CLICK_FINGER, false);
                break;
            case EItemID.Hint when PropPayment.PayOwned(EItemID.Hint):
                Dispatch(Level.ON_CLICK_TIP, 1);
                break;
            case EItemID.Lightning when PropPayment.PayOwned(EItemID.Lightning):
                screen.Props._lightningLogic();
                break;
        }
    }

    void ShowCreamCollectLetterFx(int tag, object data)
    {
        if (data is not GameObject cell)
            return;
        PlaySound("sound_level_shicaishouji");
        PlayAt("effect_cancheshouji_tuowei", cell.Transform.Position, CreamSeconds)?.Transform.MoveTo(screen.CreamBtn.Transform.Position, CreamSeconds);
        After(CreamSeconds, () => PlayOn("effect_ui_shoujifankui", screen.CreamBtn.Transform, 0.5f));
    }
}
