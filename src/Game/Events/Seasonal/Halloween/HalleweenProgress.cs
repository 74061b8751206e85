/*
 * Shows the win as one more part of the stretch between two rewards. OnEnter takes the data from
 * the caller or the model, and draws the bar one win back and lets it fill. ShowReached then
 * brings up the buttons, and cheers if the stretch is full. Both buttons and the back button go
 * through Leave, which closes the view behind a curtain and then plays on or goes home.
 */
using QTK;

/// <summary>The results of a Halloween level: the bar moves on towards the next reward. All that it shows has been booked with the win.</summary>
[PrefabPath("GetFurnatureAnim")]
public sealed class HalleweenProgress : BaseViewLogic
{
    const float FillAfter = 0.7f, progressTime = 0.6f;

    /// <summary>The stretch between two rewards, with a stub for what lies behind and one for what is still to come.</summary>
    public Slider FirstProgress, SecondProgress, ThirdProgress;
    /// <summary>The look that was reached last.</summary>
    public FurnitureTableCellLogic LeftCell;
    public GameObject LeftHelloweenItem;
    public Text LeftLevel, RightLevel, InfoLab, NextText;
    public Image Prize;
    public GameObject RightFinish, Cheer, HomeBtn;
    public Transform Buttons;
    /// <summary>What the level itself has paid.</summary>
    public AwardItemLogic LevelPrize;

    HalloweenSettlementData data;
    bool isLeaving;

    static HalloweenModel Model => Player.halloweenModel;

    /// <summary>
    /// The second entry is the one to aim for; without it the first, the last reached, stands in.
    /// Both may be null.
    /// </summary>
    ItemRewardVO Reward => data.itemArray[1] ?? data.itemArray[0];
    /// <summary>
    /// At least 1, because From and the bar divide by it.
    /// </summary>
    int Step => Math.Max(1, data.spaceNum);
    /// <summary>Where the stretch that is shown begins.</summary>
    int From => Math.Max(0, Math.Min(data.progressNum, data.maxNum - 1)) / Step * Step;
    /// <summary>
    /// Counts this win in. With a Step of 5 and a maxNum of 20, a progressNum of 7 gives From 5 and
    /// Won 3; 9 gives 5 and 5. At 20, From stays at 15 and Won is capped at 5.
    /// </summary>
    int Won => Math.Min(data.progressNum + 1 - From, Step);
    /// <summary>
    /// When this is false the next button goes home too, so the home button is hidden.
    /// </summary>
    bool LeadsOn => Won < Step && Model.CanPlay;

    public override void OnEnter()
    {
        data = viewData as HalloweenSettlementData ?? Model.GetSettlementData();
        this.CoverHud();
        if (Reward is not null && RewardPicture.NameOf(Reward) is { Length: > 0 } picture)
            Prize.Sprite = Load<Sprite>(picture);
        (LeftLevel.Value, RightLevel.Value) = ($"{From}", $"{From + Step}");
        InfoLab.Value = Reward is null ? "" : EventPrizes.CaptionOf(Reward);
        NextText.Value = LeadsOn
            ? LocalizedLang.GetUIValueByKey(LangTypeKey.Playlevel_button, $"{Player.gameDataModel.GetStageId(GameCSVType.Halloween)}")
            : LocalizedLang.GetUIValueByKey(LangTypeKey.Claim_sign);
        // Shows the first item won; with no list or an empty one the node is left as it is.
        if (GameViewLogicData.Instance.StageData.m_wonItems is [var paid, ..])
        {
            LevelPrize.Transform.Parent.SetSelfActive(true);
            LevelPrize.InitView(paid, this);
        }
        HomeBtn.SetActive(LeadsOn);
        ShowNeighbours();
        // With Won 3 and Step 5 the bar starts at 0.4 and runs to 0.6.
        SecondProgress.Value = (Won - 1f) / Step;
        SecondProgress.ValueTo((float)Won / Step, progressTime).SetDelay(FillAfter).OnComplete(ShowReached);
    }

    public override bool OnBackPressed()
    {
        OnClickHome();
        return true;
    }

    public void OnClickNext() => Leave(LeadsOn ? Player.gameDataModel.DoPlayStageLogic : GoHome);
    public void OnClickHome() => Leave(GoHome);

    void ShowNeighbours()
    {
        FirstProgress.SetSelfActive(From > 0);
        ThirdProgress.SetSelfActive(From + Step < data.maxNum);
        (FirstProgress.Value, ThirdProgress.Value) = (1, 0);
        // When Reward has fallen back to the last look, showing it here would put the same one on
        // both sides.
        if (data.itemArray[0] is not { } last || last == Reward || !RewardPicture.IsCostume(last))
            return;
        LeftHelloweenItem.SetActive(true);
        (LeftCell.data, LeftCell.parentLogic) = (last, this);
        LeftCell.Init();
    }

    void ShowReached()
    {
        Buttons.SetSelfActive(true);
        Prize.Transform.PunchScale(new(0.2f, 0.2f, 0), 0.4, 1);
        // The buttons come up in any case; the cheer needs a full stretch and a reward.
        if (Won < Step || Reward is null)
            return;
        AudioManager.Instance.PlayEffect("sound_main_libao");
        RightFinish.SetActive(true);
        Cheer.SetActive(true);
    }

    void Leave(Action behindCurtain)
    {
        // A second press while the curtain falls would close the view and start the next scene
        // twice.
        if (isLeaving)
            return;
        isLeaving = true;
        UILOGO2Logic.Show(resLoader ??= new(), () =>
        {
            CloseView(false);
            behindCurtain();
        });
    }

    /// <summary>A new reward leads to the event's screen, where it can be placed.</summary>
    void GoHome()
    {
        GameConst.GAME_SCENE = GameSceneType.MainScene;
        // Asked for when this win filled the stretch and the event is still open, and added before
        // CheckMainPoPPanel is called.
        if (Won == Step && Model.CheckOpen())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.HALLOWEEN, other = HalloweenViewData.AfterLevels, isForcePop = true });
        ResultsPopUps.CheckMainPoPPanel();
        ResultsFlyOut.GoHome();
    }
}
