/*
 * Decides whether a daily gift is due, shows the calendar and pays the gift. CheckPopSignIn has to
 * run before the view opens, because it sets the static index that UpdateView and Book use. The
 * buttons, the back key and the end of a video all lead to ClickReceive, where isClaimed lets one
 * claim through. The gift is booked there before its animation, and Leave closes the view
 * afterwards.
 */
using QTK;

/// <summary>The calendar of seven gifts. Today's is torn open, and claimed as it is or doubled for a video.</summary>
[PrefabPath("SignInView")]
public sealed class SignInViewLogic : CountedDialogLogic
{
    const int OpenCondition = 4;
    const string VideoPlacement = "1";

    /// <summary>The index of today's cell, once <see cref="CheckPopSignIn"/> has been asked.</summary>
    public static int today = -1;

    public AniButton receive, receive_video;
    public List<DayItemLogic> DayItemLogics = [];
    public Image DoubleRewardImg;
    public Text DoubleRewardNum;
    public CanvasGroup Fade;
    [NotCopied] public DayItemLogic todayLogic;

    /// <summary>
    /// "1" once a video was chosen; it goes into the report and sets the reason booked for an item.
    /// </summary>
    string signType = "0";
    bool isClaimed;

    /// <summary>
    /// The index is static and outlives the view, so a reset must clear it; -1 matches no cell.
    /// </summary>
    static SignInViewLogic() => Frame.Resetting += static () => today = -1;

    static SignInModel Model => Player.signInModel;

    public static bool CheckPopSignIn()
    {
        if (GuideManager.Instance.IsPlayGuide())
            return false;
        bool isReached = ConditionCtrl.GetConditionById(OpenCondition);
        Log.I(" ... CheckPopSignIn ... signInLevel ... " + isReached);
        if (!isReached || Model.GetSignData() is null)
            return false;
        today = CalTodaySignData(out bool isShow);
        return isShow;
    }

    /// <summary>The cell after the last one claimed, however long ago that was. A record that can't be read counts as none.</summary>
    public static int CalTodaySignData(out bool isShow)
    {
        isShow = true;
        if (Model.LastClaim is not var (last, day))
            return 0;
        // With today the 10th, a claim of the 9th makes a gift due, one of the 10th or 11th
        // doesn't, and one of the 12th does, being two days ahead.
        isShow = day < Model.Today || Model.IsClaimAhead;
        // Cells 0 to 5 lead to the next one, and 6 starts a new round at 0. The 0 of a day without
        // a gift means nothing, so check isShow first.
        return isShow && last is >= 0 and < SignInModel.Day7 ? last + 1 : 0;
    }

    public override void OnEnter()
    {
        // Reloads the saved claims, from which UpdateView's call of GetSignData derives the state
        // of the days.
        Model.InitModel();
        UpdateView();
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
    }

    /// <summary>The gift lies there open: whoever leaves takes it along.</summary>
    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            ClickReceive(false);
        return isClaimed || base.OnBackPressed();
    }

    public void ClickReceive(bool isClickVideo)
    {
        if (isClaimed || todayLogic?.rewardVO is not { } gift)
            return;
        isClaimed = true;
        receive.Interactable = receive_video.Interactable = false;
        // Saved and paid before the animation, so the gift doesn't depend on the view living until
        // its end.
        Book(gift);
        // AfterVideo may have changed the count since the gift was first drawn.
        todayLogic.SetLifeTimeSHow();
        todayLogic.ShowGou(() => Leave(gift.ToReward(), isClickVideo));
    }

    public void ClickVideoReceive()
    {
        if (isClaimed || todayLogic?.rewardVO is null)
            return;
        signType = "1";
        // The first callback claims double, the second the plain gift. The button is locked only
        // if Show returns true.
        if (RewardVideo.Show(VideoPlacement, () => AfterVideo(2), () => AfterVideo(1), countsMiss: true))
            receive_video.Interactable = false;
    }

    void UpdateView()
    {
        if (Model.GetSignData() is not { } days)
            return;
        // GetSignData returns at least seven rows, which is enough for up to seven cells.
        for (int i = 0; i < DayItemLogics.Count; i++)
            DayItemLogics[i].Init(days[i], this);
        // Only the flag is used; the index comes from CheckPopSignIn.
        CalTodaySignData(out bool isDue);
        if (!isDue || (todayLogic = DayItemLogics.ElementAtOrDefault(today)) is null)
            return;
        // Must come before the lines below, since it draws the gift that they read.
        todayLogic.ShowTodayEffect();
        receive_video.SetSelfActive(todayLogic.rewardVO?.Type == SignInRewardType.ItemProp);
        (DoubleRewardImg.Sprite, DoubleRewardNum.Value) = (todayLogic.mainImg.Sprite, $"+{todayLogic.rewardVO?.Num * 2}");
    }

    void AfterVideo(int times)
    {
        // The video may end after the view has gone or the gift was claimed by the other button.
        if (!this.Exists() || isClaimed)
            return;
        // Changes the reward itself, so Book saves and pays the new count: 3 becomes 6.
        todayLogic.rewardVO.Num *= times;
        ClickReceive(true);
    }

    void Book(ISignInRewardVO gift)
    {
        Model.SaveTodayReward("");
        Model.SaveSignInMap(today, gift);
        InfoReport.ReportSignIn($"{today + 1}", signType);
        if (gift.Type == SignInRewardType.Cosplay)
            ChancePrizes.GiveCostume(gift.ID, gift.Num);
        else
            ChancePrizes.GiveItem(gift.ToReward(), InfoReportSource.UISign, signType == "1" ? EItemChgReason.WatchAD : EItemChgReason.None);
        Player.mainPopModel.SavePopSign((int)MainPopId.SIGN);
    }

    void Leave(ItemRewardVO gift, bool isDouble)
    {
        if (!RewardPicture.IsCostume(gift) && gift.id >= (int)EItemID.Lightning - 1)
            ChancePrizes.FlyToPlay(this, todayLogic.mainGo.Transform);
        else if (!RewardPicture.IsCostume(gift))
            ChancePrizes.FlyToCounter(gift, todayLogic.mainGo.Transform, isDouble ? 2 : 1);
        Fade.FadeTo(0, 1).SetEase(Ease.InQuad).OnComplete(() => CloseView(false));
        // Sent as the fade starts, without waiting for the view to close.
        DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData());
    }
}
