/*
 * Fills the chest's bar after a win, opens a full chest and gives its coins, using the view's own
 * widgets. BeginChest sets the range and, after a short delay, canProgress; OnFrame then moves the
 * bar and ends in EndChest or OpenChest. After the burst the player claims the coins plainly or
 * for a video, and TakeChestButtons lets one claim through. GiveCoins pays the owed item, shows it
 * and calls EndChest, which brings the buttons for leaving. The owed item is shared through
 * LastLevelReward, so a change to it changes what is paid.
 */
using System.Globalization;
using QTK;

// The chest that every win fills a little. A full one bursts open and pays coins.
public sealed partial class SuccessViewLogic
{
    const float FillAfter = 0.25f;
    const float FlySeconds = 0.467f;
    const float BurstAfter = 0.5f;
    const float BubbleSeconds = 2;
    const string ChestVideo = "12";

    static readonly Color doubledColor = new(252 / 255f, 244 / 255f, 23 / 255f, 1);

    public GameObject BoxProgressNode;
    public Slider BoxProgress;
    public Text BoxProgressText;
    public GameObject BoxComplete;
    public GameObject FlyBox;
    public Animation OpenBoxAnim;
    public GameObject BoxBoomFx, BoxBoomSmallFx;
    /// <summary>Shows what was in the chest, and gives it.</summary>
    public GameObject OpenBoxNode;
    public AniButton ConfirmBtn, DoubleBoxBtn;
    public Text RewardClaimText;
    public Image DoubleRewardImg;
    public Text DoubleRewardNum;
    public Text BoxRewardCount;
    public GameObject RewardBubble;

    /// <summary>
    /// Seconds the bar takes to fill; without a chest the buttons wait just as long.
    /// </summary>
    public float progressTime = 0.4f;

    /// <summary>The chest that this win counts for; nothing when all have been opened.</summary>
    [NotCopied] public IStarBoxVO coinRewardBoxConfig;
    /// <summary>
    /// The bar moves from starProgress to endProgress, both shares of the chest's Count, while
    /// curProgressTime adds up the seconds.
    /// </summary>
    [NotCopied] public float starProgress, endProgress, curProgressTime;
    [NotCopied] public bool canProgress;
    /// <summary>The chest's video was watched: no more advertising on this screen.</summary>
    [NotCopied] public bool hasWatchAd;

    /// <summary>
    /// The owed item itself, looked up at each use. Null means that the win brought no chest coins.
    /// </summary>
    static OwedItemVO ChestCoins => Progress.LastLevelReward.boxCoins;

    protected override void OnFrame()
    {
        // Stays shut until BeginChest's delay is over, and for good when there is no chest.
        if (!canProgress)
            return;
        curProgressTime += Clock.Delta;
        // With 1 of 4 wins before, the bar goes from 0.25 to 0.5 and passes 0.375 at half time;
        // the clamp holds it in range on the last, longer step.
        BoxProgress.Value = Math.Clamp(starProgress + (endProgress - starProgress) * curProgressTime / progressTime, 0, 1);
        if (curProgressTime <= progressTime)
            return;
        // The flag falls first, so the next frame can't end or open the chest again.
        canProgress = false;
        ShowSteps(Progress.LastLevelReward.boxProgress + 1);
        // Counted with this win: 3 of 4 before gives 4 / 4 = 1, and the chest opens.
        if (endProgress < 1)
            EndChest();
        else
            OpenChest();
    }

    /// <summary>Tells for a while what is in the chest.</summary>
    public void OnClickBoxIcon()
    {
        // Takes the first reward of the list. No chest, an empty list or a bubble already showing
        // ends the call.
        if (coinRewardBoxConfig?.GetRewardList() is not [var coins, ..] || RewardBubble.ActiveSelf)
            return;
        string text = string.Create(CultureInfo.InvariantCulture, $"x{coins.num}");
        RewardBubble.SetActive(true);
        RewardBubble.GetComponentInChildren<Text>().Value = text;
        // Room for each character plus a fixed margin: "x100" gives 15 * 4 + 60 = 120.
        RewardBubble.RectTransform.SetSize(new(15 * text.Length + 60, 68));
        Schedule(_ => RewardBubble.SetActive(false), 0, 1, BubbleSeconds);
    }

    public void OnClickConfirmReward()
    {
        // Also guards the automatic claim in Burst: if a button was pressed before, nothing is
        // paid twice.
        if (!TakeChestButtons())
            return;
        ReportClaim("1");
        GiveCoins(BurstAfter);
    }

    /// <summary>Twice the coins for a video.</summary>
    public void OnClickDoubleBtn()
    {
        // Without a video the player is told so and gets the plain coins. This branch must leave
        // the buttons untaken, as OnClickConfirmReward takes them itself and would otherwise pay
        // nothing.
        if (!SDKManager.Instance.IsRewardVideoReady())
        {
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Tip_NoADFill));
            OnClickConfirmReward();
            return;
        }
        // Taken before the video starts, so no other claim can come in while it plays.
        if (!TakeChestButtons())
            return;
        SDKManager.Instance.ShowRewardVdeo(ChestVideo, () =>
        {
            hasWatchAd = true;
            ReportClaim("2");
            // Doubled in the owed item before GiveCoins, which copies and pays what it finds
            // there: 50 becomes 100, under the reason WatchAD.
            ChestCoins.num *= 2;
            ChestCoins.reason = EItemChgReason.WatchAD;
            BoxRewardCount.Color = doubledColor;
            BoxRewardCount.Value = string.Create(CultureInfo.InvariantCulture, $"X{ChestCoins.num}");
            GiveCoins(0.3f);
        }, () =>
        {
            // No reward from the video: the item keeps its number, and the plain coins follow.
            ReportClaim("1");
            GiveCoins(0);
        });
    }

    void BeginChest()
    {
        var reward = Progress.LastLevelReward;
        coinRewardBoxConfig = IsMainLine ? reward.box : null;
        // Everything that belongs to an open chest is hidden first; OpenChest and Burst switch the
        // parts on one by one.
        foreach (var part in (GameObject[])[BoxComplete, FlyBox, OpenBoxAnim.GameObject, BoxBoomFx, BoxBoomSmallFx, OpenBoxNode, RewardBubble])
            part.SetActive(false);
        BoxProgressNode.SetActive(coinRewardBoxConfig is not null);
        if (coinRewardBoxConfig is null)
        {
            // Without a chest nothing would call EndChest, so the buttons are scheduled here.
            Schedule(_ => ShowButtons(), 0, 1, FillAfter + progressTime);
            return;
        }
        // The old share is capped at 1 for the bar; the new one isn't, because 1 or more is the
        // sign to open.
        starProgress = MathF.Min(1, reward.boxProgress / (float)coinRewardBoxConfig.Count);
        endProgress = (reward.boxProgress + 1) / (float)coinRewardBoxConfig.Count;
        BoxProgress.Value = starProgress;
        ShowSteps(reward.boxProgress);
        DoubleBoxBtn.Transform.ScaleTo(1.05f, 0.6).SetEase(Ease.Flash).SetLoops(-1, Loop.Yoyo);
        Schedule(_ => canProgress = true, 0, 1, FillAfter);
    }

    void OpenChest()
    {
        // Nothing to give: a table may hold such a chest.
        if (ChestCoins is null)
        {
            EndChest();
            return;
        }
        // Without a video the double button goes, and the plain one takes the middle between their
        // places.
        if (!SDKManager.Instance.IsRewardVideoReady())
        {
            ConfirmBtn.Transform.LocalPosition = (ConfirmBtn.Transform.LocalPosition + DoubleBoxBtn.Transform.LocalPosition) / 2;
            DoubleBoxBtn.SetSelfActive(false);
        }
        AnalyticInit.OnEvent("g_successview_box_open", SerializeHelper.ToJson(new Dictionary<string, int>
        {
            ["g_level_id"] = Progress.GetGameDataVO(GameCSVType.MainLine).stage - 1,
            ["g_task_id"] = Player.townTaskModel.curTaskID,
            ["g_prosperity_level"] = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
        }));
        int coins = ChestCoins.num;
        BoxComplete.SetActive(true);
        OpenBoxNode.SetActive(true);
        LocalizedLang.SetUITextLocalization(RewardClaimText, LangTypeKey.Claim_sign);
        DoubleRewardImg.Sprite = Load<Sprite>(Player.itemDataModel.GetIItemVOById(coinRewardBoxConfig.GetRewardList()[0].id)?.icon ?? "");
        // Offers the total for a video, not the extra: for 50 coins it reads +100, beside X50 for
        // the plain claim.
        DoubleRewardNum.Value = string.Create(CultureInfo.InvariantCulture, $"+{2 * coins}");
        BoxRewardCount.Value = string.Create(CultureInfo.InvariantCulture, $"X{coins}");
        FlyBox.SetActive(true);
        FlyBox.Transform.Position = BoxProgressNode.Transform.Find("BoxIcon").Position;
        // Read after the box was put on the icon; otherwise the flight would begin wherever the
        // box stood before.
        var (from, to) = (FlyBox.Transform.Position, OpenBoxAnim.Transform.Position);
        FlyBox.Transform.ScaleTo(2, FlySeconds);
        FlyBox.Transform.MoveAlong([from, (from + to) / 2 + Vector3.UnitY, to], FlySeconds, PathKind.Smooth).SetEase(Ease.Linear).OnComplete(() =>
        {
            // The box is used up; OpenBoxAnim takes over in its place, and the burst follows half
            // a second into it.
            Destroy(FlyBox);
            OpenBoxAnim.SetSelfActive(true);
            OpenBoxAnim.Play();
            Schedule(_ => Burst(), 0, 1, BurstAfter);
        });
    }

    void Burst()
    {
        PlaySound("sound_level_gold");
        BoxBoomFx.SetActive(true);
        BoxBoomSmallFx.SetActive(true);
        // Claims without a press when a robot plays.
        if (IsRobotPlaying)
            OnClickConfirmReward();
    }

    /// <summary>Only one of the chest's buttons counts, and only once.</summary>
    bool TakeChestButtons()
    {
        if (!ConfirmBtn.Interactable)
            return false;
        // Also blocks the video of the results themselves while the chest is being claimed.
        ConfirmBtn.Interactable = DoubleBoxBtn.Interactable = isCanPlayVideo = false;
        return true;
    }

    /// <summary>The coins are the player's at once; then they fly to their counter.</summary>
    void GiveCoins(float wait)
    {
        // The show gets its own copy, made before Pay, so it doesn't depend on what paying does to
        // the owed item.
        var coins = new ItemVO { id = ChestCoins.id, num = ChestCoins.num };
        Player.itemDataModel.Pay(ChestCoins);
        PlayEnterExitAnim("SuccessView_OpenBoxNode_over_ani", OpenBoxNode.GetComponent<Animation>());
        // The coins are already paid here, so these delays only time the show. EndChest comes 0.3
        // seconds after the reward view opens, when the chest's panel is hidden.
        Schedule(_ =>
        {
            Player.itemDataModel.OpenRewardView(coins, null, OpenBoxAnim.Transform);
            Schedule(_ =>
            {
                OpenBoxNode.SetActive(false);
                EndChest();
            }, 0, 1, 0.3f);
        }, 0, 1, MathF.Max(wait, 0.01f));
    }

    void EndChest()
    {
        // Invoked once and then dropped; with nothing set, the buttons simply appear.
        takeAwayAction?.Invoke();
        takeAwayAction = null;
        ShowButtons();
    }

    /// <summary>
    /// Needs coinRewardBoxConfig, which BeginChest has checked before either caller gets here.
    /// </summary>
    void ShowSteps(int wins) => BoxProgressText.Value = string.Create(CultureInfo.InvariantCulture, $"{wins}/{coinRewardBoxConfig.Count}");

    static void ReportClaim(string type) => AnalyticInit.OnEvent("g_successview_box_close", $$"""{"g_claim_type":"{{type}}"}""");

    static void PlaySound(string name) => AudioManager.Instance.PlayEffect(name);
}
