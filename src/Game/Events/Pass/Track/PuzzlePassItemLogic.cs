/*
 * Shows one level of the pass and handles the taps on its free and golden rewards. UpdateView
 * stores the level and draws it; later UPDATE_PUZZLE_PASS_ITEM_SHOW events redraw one side or both
 * from the model. A successful claim animates the item, sends that event, and opens the costume
 * picker if the reward has a costume. Claimed and previewed costumes share OpenPicker, which hides
 * the pass first.
 */
using QTK;

/// <summary>A level of the track with its two rewards: in the list, and in the slot for the next big one.</summary>
[PrefabPath("PuzzlePassItem")]
public sealed class PuzzlePassItemLogic : BaseTableItem
{
    /// <summary>What UPDATE_PUZZLE_PASS_ITEM_SHOW asks to be shown anew.</summary>
    public const int Free = 1, Golden = 2, Whole = 3;

    /// <summary>
    /// Item ids below this fly as currency, the others as props.
    /// </summary>
    const int FirstProp = 2000;

    public PuzzlePassSide freeNode, goldenNode;
    public Text levelText;
    public Image progressBg;
    public GameObject progressFill, reachedNode;

    [NotCopied] public IPuzzlePassVO puzzlePassVo;

    bool isBigRewardShow;

    static PuzzlePassModel Pass => Player.puzzlePassModel;
    /// <summary>
    /// Looked up through the parents, so it is found only while the row hangs under the track.
    /// </summary>
    PuzzlePassViewLogic Track => GameObject.GetComponentInParent<PuzzlePassViewLogic>();

    public override void OnEnter()
    {
        AddEventListener(UserEventType.UPDATE_PUZZLE_PASS_ITEM_SHOW, (_, part) => _updateNodeLogic((int)part));
        progressBg.Sprite = Load<Sprite>($"ui_puzzlepass{Pass.Skin}_vertical_progress_bg");
    }

    public override void updateView(int idx, TableCellData data) => UpdateView((PuzzlePassTableData)data);

    public void UpdateView(PuzzlePassTableData data)
    {
        (puzzlePassVo, isBigRewardShow) = (data.puzzlePassVO, data.isBigRewardShow);
        // The bar leads on to the next level, and the last one has none.
        progressBg.SetSelfActive(!data.isLastOne);
        _updateNodeLogic(Whole);
    }

    public void OnClickCliamBtn(bool golden)
    {
        // The model decides whether the claim counts; on a refusal nothing moves and no event is
        // sent.
        if (!Pass.Claim(puzzlePassVo, golden))
            return;
        if (puzzlePassVo.GetItemReward(golden) is { } item)
            _claimRewardAni(item, SideOf(golden).Reward.ItemIcon);
        // Sent as an event rather than drawn here, since the same level may stand both in the list
        // and in the big reward's slot.
        DispatchEvent(UserEventType.UPDATE_PUZZLE_PASS_ITEM_SHOW, golden ? Golden : Free);
        // Matches only if there is a costume. Unlike a preview, the picker is opened with unlock
        // set, and the id is shifted by Newest.
        if (puzzlePassVo.GetCostume(golden) is var (slot, costume))
            OpenPicker(new()
            {
                unlock = true, slotId = slot, previewCosplayId = costume + CosplayChoseViewData.Newest, switchMapSource = SwitchMapSource.PuzzlePass,
            });
    }

    public void OnClickLockTipBtn(bool golden)
    {
        this.PlayClip(SideOf(golden).LockIcon, "wiggle");
        // A golden reward without the permit gets the skin's own lock text; a free one, or a
        // golden one with the permit, is locked by its level.
        TipViewLogic.Show(golden && !Pass.JudgeIsGetPuzzlePassPermit()
            ? Pass.SkinText("TapTip_Lock")
            : LocalizedLang.GetUIValueByKey(LangTypeKey.PuzzlePass_TapTip_Unlock));
    }

    public void OnCLickPreviewBtn(bool golden)
    {
        if (puzzlePassVo.GetCostume(golden) is not var (slot, costume))
            return;
        Pass.PuzzlePassEventDot(("g_pp_preview_open", 0));
        Pass.singlePreviewEvent = true;
        OpenPicker(new() { slotId = slot, previewCosplayId = costume });
    }

    PuzzlePassSide SideOf(bool golden) => golden ? goldenNode : freeNode;

    void _updateNodeLogic(int part)
    {
        // An event can arrive before the row has been given a level.
        if (puzzlePassVo is null)
            return;
        levelText.Value = $"{puzzlePassVo.level}";
        reachedNode.SetActive(puzzlePassVo.level <= Pass.GetUserCurPuzzlePassLevel());
        // At user level 5, level 5 is marked as reached but its bar stays empty, while level 4 has
        // both, because its bar ends at level 5.
        progressFill.SetActive(puzzlePassVo.level < Pass.GetUserCurPuzzlePassLevel());
        // Skipping only the opposite side lets Whole pass both tests: 1 draws the free side, 2 the
        // golden one and 3 both.
        if (part != Golden)
            freeNode.Show(puzzlePassVo, false, isBigRewardShow, this);
        if (part != Free)
            goldenNode.Show(puzzlePassVo, true, isBigRewardShow, this);
    }

    /// <summary>Money flies to its counter, a prop to the Play button.</summary>
    void _claimRewardAni(ItemVO item, Image icon)
    {
        if (item.id < FirstProp)
        {
            var kind = item.id == (int)EItemID.Money ? RewardType.SingMoney : RewardType.SingleCoin;
            Player.itemDataModel.OpenRewardView(item, null, icon.Transform, null, kind, 1);
            return;
        }
        // A copy flies, so the row keeps its icon. Its parent is the track and it keeps its place
        // on the screen; it is destroyed on landing.
        var copy = Instantiate(icon.GameObject, Track.Transform, true).Transform;
        AudioManager.Instance.PlayEffect("sound_feiwu");
        CurveMoveList.GetEntity().StartMove(0.8f, 0.1f, copy.Position with { X = Track.Transform.Position.X }, Track.propEndPosNode.Position, [copy],
            landed => Destroy(landed.GameObject));
    }

    /// <summary>
    /// Takes the slot and costume from the caller and adds what both uses share. The pass is hidden
    /// while the picker is open, and the closing callback hands over to the model.
    /// </summary>
    void OpenPicker(CosplayChoose_GardenActivity choice)
    {
        (choice.isFocus, choice.viewLogicFrom, choice.closeCallBack) = (true, Track, _ => Pass.OnCloseCosplayEvent());
        Pass.SetPuzzlePassVis(false);
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(choice, ViewManager.ViewLayer.NORMAL, false);
    }
}
