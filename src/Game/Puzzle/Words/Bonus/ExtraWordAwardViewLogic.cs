/*
 * Shows the reward of a bonus-word chest and lets it be claimed once. OnEnter fills in texts and
 * icons from Data, then timers and tween callbacks lead on: PlayEnterAnim flies the chest,
 * PopReward raises the reward and ends in ShowButtons, and Cheer runs beside it. The buttons and
 * the video's callback end in Claim, which passes the coins on to FlyCoins through RewardCoinNum.
 * IsGetReward is shared by these steps, since taps, a video and animations can overlap. FlyCoins
 * leads to the closing of the view.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The full chest of bonus words flies out of its button and bursts open. Its reward is claimed, or doubled by a video.</summary>
[PrefabPath("ExtraWordAwardView")]
public sealed class ExtraWordAwardViewLogic : BaseViewLogic, IBaseViewAnimation
{
    const string VideoOfChest = "3";
    const string RewardClipBegin = "ui_SettlementView_goodjob_begin_ani", RewardClipIdle = "ui_SettlementView_goodjob_idle_ani";
    const string RewardClipOver = "ui_SettlementView_goodjob_over_ani";
    const float FadeSeconds = 0.2f, FlightSeconds = 0.7f, LeaveSeconds = 0.5f;

    public CanvasGroup GrayBg;
    public GameObject boxNode;
    public Animation BoxOpenAnim;
    public Transform TargetPos;
    public GameObject awardContent;
    public Image awardIcon, doubleRewardImg;
    public Text awardText, claimText1, doubleRewardNum;
    public AniButton claimBlueButton, doubleButton;
    public GameObject LightAnim, EffectBig;
    public Transform TextRewardParent;

    [NotCopied] public ExtraWordAwardViewData Data;
    [NotCopied] public Animation TextReward;
    /// <summary>
    /// Claim sets it before anything else and nothing here resets it, so a second claim on the same
    /// view does nothing.
    /// </summary>
    [NotCopied] public bool IsGetReward;
    [NotCopied] public int RewardCoinNum;

    /// <summary>
    /// Only the first reward is shown, though Claim hands over the whole list. An empty list gives
    /// a new coin item at each read, so the view can still draw itself.
    /// </summary>
    ItemVO Reward => Data.rewardList.FirstOrDefault() ?? new() { id = (int)EItemID.Coin };

    public override void OnEnter()
    {
        Data = DataOrNew<ExtraWordAwardViewData>();
        // OnExit sends the same event with false, so the two calls must stay paired.
        DispatchEvent(Level.BAN_OPERTION, true);
        this.CoverHud(TopUIInfoType.COIN).WithoutPlus();
        awardIcon.Sprite = doubleRewardImg.Sprite = Load<Sprite>(StaticDataManager.instance.GetIItemVOByItemId(Reward.id).icon);
        if (Reward.id == (int)EItemID.Coin)
            awardIcon.Sprite = Load<Sprite>("ui_common_BigGoldMore");
        (awardText.Value, doubleRewardNum.Value) = ($"x{Reward.num}", $"+{2 * Reward.num}");
        this.After(FadeSeconds, PlayEnterAnim);
    }

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(Level.BAN_OPERTION, false);
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(claimText1, LangTypeKey.Claim_sign);

    /// <summary>The chest stays until it is claimed.</summary>
    public override bool OnBackPressed() => true;

    public void EnterAnimation(Action onComplete) => GrayBg.FadeTo(1, FadeSeconds).SetEase(Ease.Linear).OnEnd(onComplete);
    public void ExitAnimation(Action onComplete) => GrayBg.FadeTo(0, FadeSeconds).SetEase(Ease.Linear).OnEnd(onComplete);

    public void OnClickClaim() => Claim(false);
    public void OnClickDouble() => Claim(true);

    public void OnLookAd()
    {
        if (RewardVideo.Show(VideoOfChest, OnLookAdvCallBack))
            HideDoubleButton();
    }

    public void OnLookAdvCallBack()
    {
        // By the time the video reports back, the plain claim may have been made or the view may
        // be gone.
        if (IsGetReward || !this.Exists())
            return;
        awardText.Value = $"x{2 * Reward.num}";
        OnClickDouble();
    }

    void PlayEnterAnim()
    {
        var chest = boxNode.Transform;
        if (GuideManager.Instance.mGameUIViewLogic is { } screen)
            chest.Position = screen.GetComponent<WordAnswers>().Xingxing.Transform.Position;
        boxNode.SetActive(true);
        BoxOpenAnim.Play("TaskView_openbox_node_2_ani");
        AudioManager.Instance.PlayEffect("sound_level_settlement");
        var (from, to) = (chest.Position, TargetPos.Position);
        // The middle point lies a tenth of the way across but twice the way up: from (0, 0) to
        // (10, 4) it is (1, 8). That pulls the path up first and across later.
        var bow = new Vector3(from.X + 0.1f * (to.X - from.X), from.Y + 2 * (to.Y - from.Y), 0);
        chest.MoveAlong(UIAnimationExtend.GetBeizerList(from, bow, to, 11), FlightSeconds).SetEase(Ease.InOutSine);
        this.After(FlightSeconds, PopReward);
        this.After(FlightSeconds + 0.1f, Cheer);
    }

    void PopReward()
    {
        var t = awardContent.Transform;
        // Scaled to zero before it is shown, or the reward would flash up at its old size. It then
        // grows for 0.6 seconds, settles for 0.2, and only then the buttons come.
        t.LocalScale = Vector3.Zero;
        awardContent.SetActive(true);
        new Sequence().Append(t.LocalMoveYTo(135, 0.6).SetEase(Ease.InOutSine)).Join(t.ScaleTo(1.2f, 0.6).SetEase(Ease.InOutSine))
            .Append(t.LocalMoveYTo(85, 0.2).SetEase(Ease.InOutSine)).Join(t.ScaleTo(1, 0.2).SetEase(Ease.InOutSine)).AppendCallback(ShowButtons);
    }

    void Cheer()
    {
        LightAnim.SetActive(true);
        EffectBig.SetActive(true);
        TextReward = Instantiate(Load<GameObject>("TaskView_reward_" + GameConst.GetLanguage(false)), TextRewardParent).GetComponent<Animation>();
        this.PlayClip(TextReward, RewardClipBegin, () =>
        {
            // The reward may be claimed while the first clip still runs; the idle clip would then
            // cut off the closing one.
            if (!IsGetReward)
                TextReward.Play(RewardClipIdle);
        });
    }

    void ShowButtons()
    {
        foreach (var button in (AniButton[])[claimBlueButton, doubleButton])
        {
            button.Show();
            // The button is switched on at the end of its fade, unless the claim came first: then
            // it has to stay off.
            button.GetComponent<CanvasGroup>().FadeTo(1, 0.3).OnComplete(() => button.Interactable = !IsGetReward);
        }
        doubleButton.Transform.ScaleTo(1.05f, 0.6).SetEase(Ease.Flash).SetLoops(-1, Loop.Yoyo);
        if (!SDKManager.Instance.IsRewardVideoReady())
            HideDoubleButton();
    }

    void HideDoubleButton()
    {
        doubleButton.Hide();
        claimBlueButton.Transform.LocalPosition = claimBlueButton.Transform.LocalPosition with { X = 0 };
    }

    void Claim(bool isDoubled)
    {
        if (IsGetReward)
            return;
        IsGetReward = true;
        RewardCoinNum = BonusWordChest.Claim(Data.rewardList, isDoubled);
        LightAnim.SetActive(false);
        TextReward?.Play(RewardClipOver);
        foreach (var button in (AniButton[])[claimBlueButton, doubleButton])
        {
            button.Interactable = false;
            button.GetComponent<CanvasGroup>().FadeTo(0, LeaveSeconds);
        }
        this.After(LeaveSeconds, FlyCoins);
    }

    void FlyCoins()
    {
        awardContent.SetActive(false);
        boxNode.Transform.ScaleTo(0, 0.3).SetEase(Ease.InBack);
        GrayBg.FadeTo(0, LeaveSeconds);
        // With no coins to fly, the view waits for the background to fade and closes itself;
        // otherwise closing is left to the callback of the reward view.
        if (RewardCoinNum == 0)
            this.After(LeaveSeconds, () => CloseView(false));
        else
            Player.itemDataModel.OpenRewardView(
                new() { id = (int)EItemID.Coin, num = RewardCoinNum }, () => CloseView(false), awardContent.Transform);
    }
}
