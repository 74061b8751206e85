/*
 * Builds its pages in InitList, by grouping the levels by unlockStep, and turns them through
 * TurnTo when an arrow, a drag or a finished reward asks for it. Entering goes from InitList to
 * InitRewards and FillBar, which hands a due chest to OpenChest once the bar stands still. Claim
 * then pays it and opens a window; where that window is given ToMoveNextPage as callback, the bar
 * is filled anew for the next chest or the next step follows. isPlayAnim, for bar and chests, and
 * isPlayRefreshAnim, for a turning page, keep the player from turning pages meanwhile.
 */
using System.Globalization;
using QTK;
using static QTK.ViewManager;

/// <summary>The map in steps: one mountain at a time, with ten levels and two chests on the way to its top.</summary>
[PrefabPath("ChallengeLevelNewView")]
public sealed class ChallengeLevelNewViewLogic : ChallengeMapLogic, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>
    /// The levels are swapped this long after a turn begins; OpenChest waits 0.1 seconds longer,
    /// 0.7 in all, to find the new page in place.
    /// </summary>
    const float TurnSeconds = 0.6f;
    /// <summary>In pixels.</summary>
    const float LeastDrag = 80;
    const int Version = 2;

    public ChallengeLevelNewItemViewLogic LevelItem;
    /// <summary>The chest at the end of the bar.</summary>
    public ChallengeNewRewardLogic CurrentRewardLogic;
    public Text RewardText, ChapterText;
    /// <summary>To the next step, and to the one before.</summary>
    public RectTransform TopArrowGo, BottomArrowGo;
    public RectTransform RewardNodeGo;

    [NotCopied] public int currentPage = 1;

    Dictionary<int, List<GameCsvData>> challengePageDic = [];
    int maxPage;
    bool isPlayRefreshAnim;
    float startDragY;
    /// <summary>How far the controls have moved towards the path.</summary>
    Vector2 fit;

    protected override string MedalGuide => "Guide_5_020";
    protected override GuideNewFunctionType MedalFunction => GuideNewFunctionType.ChallengeFinishNew;

    /// <summary>
    /// A star chest goes first; a step chest is looked for only when no star chest is due.
    /// </summary>
    protected override IChallengeRewardVO DueChest
        => Chests.GetChallengeReward(Version, ChallengeChests.StarChest) ?? Chests.GetChallengeReward(Version, ChallengeChests.StepChest);

    bool IsNextStepOpen => currentPage < Challenge.challengeLevelVo.challengeStage;
    string NextStepText => Fill("challenge_step_unlock", Challenge.GetStepOpenLv(currentPage + 1));

    public override void OnEnter()
    {
        Challenge.NewStepUnlock = false;
        AddEventListener(UserEventType.CHALLENGE_CLOSE_VIEW, OnCloseChallenge);
        InitFit();
        base.OnEnter();
    }

    /// <summary>
    /// Paired with OnDisable, since Screen would otherwise go on calling InitFit on a map that is
    /// not shown.
    /// </summary>
    protected override void OnEnable() => Screen.Resized += InitFit;
    protected override void OnDisable() => Screen.Resized -= InitFit;

    public void OnBeginDrag(PointerEvent e) => startDragY = e.Position.Y;
    public void OnDrag(PointerEvent e) { }

    /// <summary>
    /// A drag that lowers Y by more than 80 turns to the next step, one that raises it as much to
    /// the step before: 500 to 410 is -90 and goes on. Exactly 80 does nothing.
    /// </summary>
    public void OnEndDrag(PointerEvent e)
    {
        if (e.Position.Y - startDragY < -LeastDrag)
            OnNextClick();
        else if (e.Position.Y - startDragY > LeastDrag)
            OnPreviousClick();
    }

    public void OnPreviousClick()
    {
        if (isPlayRefreshAnim || isPlayAnim)
            return;
        Log.I("点击上一页 (page back)");
        if (currentPage > 1)
            TurnTo(currentPage - 1, true);
    }

    public void OnNextClick()
    {
        if (isPlayRefreshAnim || isPlayAnim)
            return;
        Log.I("点击下一页 (page on)");
        if (currentPage >= maxPage)
            return;
        // A step that exists but is still closed only brings the tip; the page stays.
        if (IsNextStepOpen)
            TurnTo(currentPage + 1, false);
        else
            TipViewLogic.Show(NextStepText);
    }

    public override void OnRewardItemClick(IChallengeRewardVO _vo, Transform targetTran)
    {
        if (_vo.type == ChallengeChests.StarChest)
        {
            Log.I("点击星级进度宝箱 (star chest pressed)");
            ShowGiftPreview(_vo, targetTran, new(0, 90, 0));
        }
        else
            CosplayRewardViewLogic.Show(this, new() { rewardList = _vo.Items, autoClose = BubbleSeconds, pos = targetTran.Position - 0.2f * Vector3.UnitY });
    }

    public void PlayPointAnimById(int index, float duration) => LevelItem.PlayPointAnim(index, duration);
    public void RefreshRewards() => InitRewards();

    /// <summary>After a chest: the next one that is due, and after the last of them the next step.</summary>
    public void ToMoveNextPage()
    {
        // Reward windows hold this method as a callback and may call it when the map is already
        // gone.
        if (!this.Exists())
            return;
        // Must come before the test of isPlayAnim: filling the bar sets it again if another chest
        // is due, and that chest then goes before the turn.
        RefreshRewards();
        // With level 10 won and level 11 in step 2, page 1 goes on and page 2 stays.
        if (isPlayAnim || currentPage >= Challenge.GetStageByLevelId(LastWon + 1))
            return;
        if (IsNextStepOpen)
            TurnTo(currentPage + 1, true);
        else
            Instance.ShowView<ChallengeLockViewLogic>(new ChallengeLockViewData { tipText = NextStepText }, ViewLayer.POP, true);
    }

    /// <summary>A step that was just finished is shown once more, for its chests.</summary>
    protected override void InitList()
    {
        var levels = Challenge.GetLevels();
        challengePageDic = levels.GroupBy(static row => row.unlockStep).ToDictionary(static step => step.Key, static step => step.ToList());
        maxPage = challengePageDic.Keys.DefaultIfEmpty().Max();
        // The step of the next level to play; with all levels won no row is found and the last
        // step is taken.
        int step = levels.FindLast(static row => row.level_id == LastWon + 1)?.unlockStep ?? maxPage;
        // If step 1 was stored and the next level is now in step 2, page 1 is shown. The new step
        // is stored at once, so the next visit opens page 2 if that step is open.
        bool isJustFinished = Challenge.currentChallengeStage >= 1 && Challenge.currentChallengeStage != step;
        Challenge.currentChallengeStage = step;
        // Clamp throws if its upper bound is below its lower one, so challengeStage must be at
        // least 1.
        currentPage = Math.Clamp(isJustFinished ? step - 1 : step, 1, Challenge.challengeLevelVo.challengeStage);
        RefreshPageButton();
        // The page must be filled before InitRewards runs, as OpenChest asks LevelItem for the
        // chest's cell.
        ShowPage();
    }

    protected override void InitRewards()
    {
        // Without a next chest the bar stays empty, but FillBar still has to run, as it also
        // starts a step chest that is due.
        if (Chests.GetNextRewardVo() is not { } next)
        {
            FillBar(0, 0);
            return;
        }
        CurrentRewardLogic.Init(next, this);
        RewardText.Value = next.need_num.ToString(CultureInfo.InvariantCulture);
        // With no new medals FillBar finds start equal to end, and sets the bar without delay or
        // animation.
        if (Chests.GetRewardState(next.id) == ChallengeChests.Claimed)
        {
            starChangeNum = 0;
            CurrentRewardLogic.RewardIcon.Sprite = Load<Sprite>(next.reward_ui);
        }
        // The bar counts from GetCostStar: with 20 there and 50 needed, 35 medals fill half of it.
        FillBar(Chests.GetCostStar(next), next.need_num);
    }

    /// <summary>
    /// isPlayAnim is already set when this is called and stays so until Claim, so the player can't
    /// turn the page under an opening chest.
    /// </summary>
    protected override void OpenChest(IChallengeRewardVO chest)
    {
        var cell = chest.type == ChallengeChests.StarChest ? CurrentRewardLogic : LevelItem.CellOf(chest);
        // A chest on another page can't be seen to open; it is paid when the page has turned.
        if (cell is null)
            this.After(TurnSeconds + 0.1f, () => Claim(chest));
        else
            cell.PlayFlyAnimation(chest, () => Claim(chest));
    }

    static string Fill(string key, int number) => LocalizedLang.GetUIValueByKey(key, [number.ToString(CultureInfo.InvariantCulture)]);

    /// <summary>On a tall stage the controls keep closer to the path than its edges are.</summary>
    void InitFit()
    {
        float height = MathF.Max(1136, RectTransform.Height);
        // fit holds what earlier calls have moved, so only the difference is applied and repeated
        // resizes don't add up. A height of 1420 gives 0.25 * 284 = 71, and a second call at that
        // height gives 0.
        var offset = new Vector2(0, (int)((height / 1136 - 1) * (height - 1136))) - fit;
        fit += offset;
        TopArrowGo.AnchoredPosition -= offset;
        foreach (var part in (RectTransform[])[BottomArrowGo, RewardNodeGo])
            part.AnchoredPosition += offset;
    }

    void Claim(IChallengeRewardVO chest)
    {
        // The chest is claimed before a window opens, which is why the windows get isAddReward
        // false. isPlayAnim must be cleared before ToMoveNextPage tests it.
        Chests.Claim(chest);
        isPlayAnim = false;
        LevelItem.ShowChests();
        if (chest.Costume is not { } costume)
            ShowRewards(new() { isAddReward = false, rewardList = chest.Items, callBack = ToMoveNextPage });
        else if (chest.task_day < 1 || Player.townTaskModel.IsTaskCompleteById(chest.task_day))
            ShowRewards(new() { isAddReward = false, itemRewardList = [.. chest.RewardList], centerSpecialId = costume.id, cosplayId = costume.itemValue });
        else
            KeepCostume(chest, costume);

        static void ShowRewards(CommonReceiveRewardsViewData data) => Instance.ShowView<CommonReceiveRewardsViewLogic>(data, ViewLayer.POP, false);
    }

    /// <summary>
    /// task_day is used as a task's id; GetTaskDayById turns it into the day that the text names.
    /// </summary>
    void KeepCostume(IChallengeRewardVO chest, ItemRewardVO costume)
    {
        Player.cosplayDataModel.Give(costume.id, costume.itemValue);
        Instance.ShowView<ChallengeSlotLockViewLogic>(new ChallengeSlotLockViewData
        {
            itemRewardList = chest.RewardList, Text = Fill("challenge_reward_tips", Player.townTaskModel.GetTaskDayById(chest.task_day)),
            Callback = ToMoveNextPage,
        }, ViewLayer.POP, true);
    }

    /// <param name="fromTop">Where the ripple along the path begins.</param>
    void TurnTo(int step, bool fromTop)
    {
        currentPage = step;
        RefreshPageButton();
        // Returns before the lock is set, as only the callback below releases it.
        if (!challengePageDic.ContainsKey(step))
            return;
        isPlayRefreshAnim = true;
        LevelItem.PlayRefreshAnim(fromTop);
        this.After(TurnSeconds, () =>
        {
            ShowPage();
            isPlayRefreshAnim = false;
        });
    }

    void RefreshPageButton()
    {
        // The upper arrow also shows while the next step is closed; a press then brings the tip.
        BottomArrowGo.SetSelfActive(currentPage > 1);
        TopArrowGo.SetSelfActive(currentPage < maxPage);
    }

    void ShowPage()
    {
        if (challengePageDic.TryGetValue(currentPage, out var levels))
            LevelItem.Init(levels, currentPage, this);
        ChapterText.Value = LocalizedLang.GetUIValueByKey("challenge_trail", [$"{currentPage}", $"{maxPage}"]);
    }
}
