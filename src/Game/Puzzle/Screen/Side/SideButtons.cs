/*
 * Decides when the side buttons can be seen and what pressing them opens. AfterEnter sets up the
 * dictionary and the dining car, while ShowBoard and the timer event refresh the video button from
 * the videos left. A press there goes through RewardVideo to AfterVideo, which pays the coins and
 * refreshes the button again. The other presses only open a view, and none is taken while a word
 * is being drawn.
 */
using System.Globalization;
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The buttons that fill no cells: coins for a video, bonus words, the dictionary and the dining car's letters.</summary>
public sealed class SideButtons : ScreenPart
{
    const string VideoOfCoins = "2";
    const float CreamSeconds = 0.6f;

    public AniButton ADBtn, CreamBtn, WordTabBtn;
    public Text ADCountLb, ADRewardLb;
    /// <summary>Cuts the dictionary's button off while it slides out from beside the settings.</summary>
    public GameObject WordDictionaryBtnMask;

    /// <summary>
    /// An empty setting counts as 25 too, not just a missing one.
    /// </summary>
    static int VideoCoins => StaticDataManager.instance.getConfigConstant("ADVideoRewardCoinNum", "25") is { Length: > 0 } coins ? coins.ToInt() : 25;

    public override void Begin()
    {
        Hear(UserEventType.UPDATE_TIMER, UpdateADBtnView);
        Hear(Level.SHOWWordDictionary, ShowWordDictionary);
        Hear(Level.ShowCreamCollectLetterFx, ShowCreamCollectLetterFx);
    }

    public override void AfterEnter()
    {
        // Words found on an earlier visit bring the button back without waiting for the event.
        // This stands before the check of the line, so it holds for other lines as well.
        if (Record.CurGetWords > 0)
            ShowWordDictionary(0, null);
        if (Line != GameCSVType.MainLine)
            return;
        bool isOpen = Player.diningCarModel.CheckOpen();
        CreamBtn.SetSelfActive(isOpen);
        // Emptied when the dining car is closed, so that no letters from before stay marked for
        // collecting.
        Player.gameDataModel.creamLetters = isOpen ? Player.diningCarModel.GetWordLetterKeyList() : [];
    }

    public override void ShowBoard(GameCsvData board) => UpdateADBtnView(0, null);

    public override void Leave()
    {
        CreamBtn.Hide();
        WordTabBtn.Hide();
    }

    void UpdateADBtnView(int tag, object data)
    {
        int left = Player.userADDataModel.GetVideoCount();
        // On the very first level the button stays hidden even with videos left.
        ADBtn.SetSelfActive(left > 0 && !Screen.IsVeryFirst);
        if (left <= 0)
            return;
        ADCountLb.Value = left.ToString(CultureInfo.InvariantCulture);
        ADRewardLb.Value = "+" + VideoCoins;
    }

    public void onClickADBtn()
    {
        if (GetComponent<WheelStroke>().isDrawingLetter || Player.userADDataModel.GetVideoCount() <= 0)
            return;
        // The dog and the waiting last word are only stirred if a video really starts.
        if (RewardVideo.Show(VideoOfCoins, AfterVideo))
            Notice();
        else
            Log.I("广告未填充！ (no video is ready)");
    }

    public void onClickExtraWord()
    {
        if (GetComponent<WheelStroke>().isDrawingLetter)
            return;
        Notice();
        PlaySound("sound_button_click");
        ViewManager.Instance.ShowView<ExtraWordsViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    public void OnClickWordBtn()
    {
        if (!Screen.IsBusy)
            ViewManager.Instance.ShowView<WordDictionaryViewLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    public void OnClickCreamBtn()
    {
        if (!Screen.IsBusy)
            ViewManager.Instance.ShowView<UICreamWordsPanelLogic>(null, ViewManager.ViewLayer.POP, true);
    }

    void AfterVideo()
    {
        // Count and coins are settled before the check below, because the screen may be gone when
        // the video ends and the player must still be paid. Only the reward view and the button
        // need this part alive.
        Player.userADDataModel.ChangeVideoCount(-1);
        LevelRewards.PayVideoCoins(VideoCoins, InfoReportSource.UIGame);
        if (!this.Exists())
            return;
        Player.itemDataModel.OpenRewardView(new() { id = (int)EItemID.Coin, num = VideoCoins }, null, ADBtn.Transform);
        UpdateADBtnView(0, null);
    }

    /// <summary>With the first word that is found there is something to look up.</summary>
    void ShowWordDictionary(int tag, object data)
    {
        // The dictionary is offered in English only, and not during the first stage.
        if (Screen.isFirstStage || GameConst.GetLanguage(false) != LANGUAGE_ENUM.en)
            return;
        WordDictionaryBtnMask.SetActive(true);
        WordTabBtn.Transform.Parent.SetSelfActive(true);
    }

    void ShowCreamCollectLetterFx(int tag, object data)
    {
        if (data is not GameObject cell)
            return;
        PlayLanding("sound_level_shicaishouji");
        // If the trail can't be played, only its flight is skipped.
        PlayAt("effect_cancheshouji_tuowei", cell.Transform.Position, CreamSeconds)?.Transform.MoveTo(CreamBtn.Transform.Position, CreamSeconds);
        // Timed by the same constant as the flight, so the button answers as the trail arrives,
        // 0.6 seconds later. It doesn't depend on the trail itself.
        Screen.After(CreamSeconds, () => PlayOn("effect_ui_shoujifankui", CreamBtn.Transform, 0.5f));
    }
}
