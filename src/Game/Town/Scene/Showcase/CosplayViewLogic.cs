/*
 * Runs the town's costume mode from entry to exit. OnEnter puts the slot manager into SMM_COSPLAY,
 * draws the bar and hides the people, and OnExit gives the manager its normal mode back. Refresh
 * chooses the current reward row and keeps it in m_rewardVO, from which the frame loop, the taps
 * on boxes and the claims all work. It therefore has to run before ClaimWhatIsDue, and it runs
 * again on each COSPLAY_REWARD_DATA_CHANGE, so a change in the data redraws boxes and bar.
 */
using QTK;

/// <summary>The town's costume mode: every built slot has its bubble, and a bar shows how far it is to the two boxes that decorating earns.</summary>
[PrefabPath("CosplayView")]
public sealed class CosplayViewLogic : BaseViewLogic, IBaseViewCounter
{
    const string Guide = "Guide_7_009";
    const float JumpSeconds = 1, JumpEvery = 3.5f, ClaimDelay = 0.5f, BubbleSeconds = 2;
    const float BarInset = 7;

    /// <summary>
    /// Box 1 comes first, then box 2. OnFrame compares these names with the sprite on show, so they
    /// must equal the names of the loaded sprites.
    /// </summary>
    static readonly (string Shut, string Open)[] boxSprites = [("chest_wood", "chest_wood_open"), ("chest_purple", "chest_purple_open")];

    public RectTransform ProgressBg, ProgressBar;
    public Text ProgressText;
    public List<Image> rewardIcon;
    /// <summary>Where the boxes stand, and what their bubbles point at.</summary>
    public List<RectTransform> rectRewardNode;
    /// <summary>A box's height and its stretch during a jump.</summary>
    public AnimationCurve rewardCurve2, rewardCurveAni2;

    CosplayRewardVO m_rewardVO;
    float rewardTimer;

    static TownSlotManager Slots => TownSlotManager.Instance;
    static CosplayDataModel Costumes => Player.cosplayDataModel;
    static CosplayRewardDataVO m_dataVO => Costumes.cosplayRewardDataVO;

    public override void OnEnter()
    {
        Slots.SetSlotCosplayBtnVisibleToTask(false, true);
        Slots.SetCosplayMode(SlotManagerMode.SMM_COSPLAY);
        Refresh();
        this.CoverHud(CosplayChoseViewLogic.TopSub).WithoutPlus();
        AddEventListener(CustomEvent.EventTypeVal.COSPLAY_REWARD_DATA_CHANGE, (_, _) => Refresh());
        // Data other than true, null included, hides the view.
        AddEventListener(CustomEvent.EventTypeVal.ShowCosplayView, (_, isShown) => Show(isShown is true));
        AddEventListener(UserEventType.EXIT_SHOP_CLOSE_VIEW_EVENT, (_, _) => DoColse());
        HidePeople();
        ClaimWhatIsDue();
    }

    public override void OnExit()
    {
        // With the NPC AI open the characters stay as they are; the guests are brought back either
        // way.
        if (!NpcManager.Instance.IsOpenNpcAI())
            QZStoryManager.Instance.Character?.ShowAllCharacter();
        CostumeShows.BringGuestsBack(this);
        Slots.SetCosplayMode(SlotManagerMode.SMM_NORMAL);
        Slots.SetSlotCosplayBtnVisibleToTask(true, true);
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    public void DoColse() => CloseView(false);

    public void OnClickReward(int box)
    {
        if (m_rewardVO is not null && !Claim(box))
            ShowBubble(box, -1);
    }

    protected override void OnFrame()
    {
        // The timer wraps at 3.5 s, and the boxes jump in its first second, so they rest for 2.5
        // s. Refresh sets it to 0, which starts a jump at once.
        rewardTimer = (rewardTimer + Clock.Delta) % JumpEvery;
        for (int box = 1; box <= rewardIcon.Count && m_rewardVO is not null; box++)
        {
            var icon = (RectTransform)rewardIcon[box - 1].Transform;
            bool jumps = rewardTimer <= JumpSeconds && rewardIcon[box - 1].Sprite.Name == boxSprites[box - 1].Shut;
            // A box that doesn't jump is set back to height 0 and scale 1 in each frame, so one
            // opened in mid-jump isn't left hanging.
            icon.AnchoredPosition = new(0, jumps ? rewardCurve2.Evaluate(rewardTimer) * icon.Height / 2 : 0);
            icon.LocalScale = new(1, jumps ? rewardCurveAni2.Evaluate(rewardTimer) : 1, 1);
        }
    }

    /// <summary>After the last boxes their row stays, with both open.</summary>
    void Refresh()
    {
        // Takes the highest row that isn't beyond the current area. With rows 1 to 3 and cAreaID 5
        // it is row 3, and since 3 < 5 both boxes are drawn open below.
        m_rewardVO = m_dataVO.curCosplayRewardList?.Where(static row => row.areaID <= m_dataVO.cAreaID).MaxBy(static row => row.areaID);
        // A needNumber2 of zero or less is turned away too, because need is the divisor below.
        if (m_rewardVO is not { needNumber2: > 0 and var need } boxes)
        {
            Log.E("找不到奖励数据 !! (no such gift)");
            return;
        }
        float width = ProgressBg.Width - BarInset;
        // Measured from the middle of the bar: with needs of 5 and 20, (5 / 20 - 0.5) puts the
        // first box a quarter of the width left of it.
        rectRewardNode[0].LocalPosition = rectRewardNode[0].LocalPosition with { X = ((float)boxes.needNumber1 / need - 0.5f) * width };
        for (int box = 1; box <= rewardIcon.Count; box++)
        {
            bool isClaimed = m_dataVO.IsGotted(box) || boxes.areaID < m_dataVO.cAreaID;
            rewardIcon[box - 1].Sprite = Load<Sprite>(isClaimed ? boxSprites[box - 1].Open : boxSprites[box - 1].Shut);
        }
        rewardTimer = 0;
        // Capped so that the bar can't outgrow its track: 25 of 20 shows as 20/20.
        int done = Math.Min(Costumes.getCurrPro(boxes.areaID), need);
        ProgressBar.SetSelfActive(done > 0);
        ProgressBar.SetSize(0, width * done / need);
        ProgressText.Value = $"{done}/{need}";
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_CosplayBtn);
        DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_TopMenuBtn);
    }

    void Show(bool isShown)
    {
        SetViewVisible(isShown);
        if (isShown)
            HidePeople();
    }

    void HidePeople()
    {
        QZStoryManager.Instance.Character?.HideAllCharacter();
        CostumeShows.HideGuests(this);
    }

    void ClaimWhatIsDue()
    {
        if (m_rewardVO is null)
            return;
        TellGuide();
        // Boxes count from 1, so 0 means that none is due. If both are, only the lower one is
        // claimed here.
        int due = Enumerable.Range(1, rewardIcon.Count).FirstOrDefault(box => Costumes.CheckCosplayRewardComplete(m_rewardVO.areaID, box, null));
        if (due == 0)
            // Once the bar has come up.
            this.After(ClaimDelay, () => ShowBubble(2, BubbleSeconds));
        // The guide has the player open the first box.
        else if (!GuideManager.Instance.IsPlayGuide())
            this.HoldTouchesFor(ClaimDelay, () => Claim(due));
    }

    /// <summary>
    /// The result tells OnClickReward whether to show the box's contents instead.
    /// </summary>
    bool Claim(int box) => Costumes.judgeCosplayRewardComplete(m_rewardVO.areaID, box, rewardIcon[box - 1].Transform, null);

    void ShowBubble(int box, float autoClose) => CosplayRewardViewLogic.Show(this,
        new() { rewardList = m_rewardVO.GetItemList(box), pos = rectRewardNode[box - 1].Position, autoClose = autoClose });

    static void TellGuide()
    {
        if (!GuideManager.Instance.mGuideModel.IsFinish(Guide) && TownMapCtrl.Instance.GetCurTownMapID() == 1)
            EventManager.Instance.DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.CosplayView);
    }
}
