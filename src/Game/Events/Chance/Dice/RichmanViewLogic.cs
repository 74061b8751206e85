/*
 * Shows the board, its dice and, after the run, the swap of what is left. A press goes through
 * _DiceNotEnough to Walk, where RichmanModel.Move spends the die, moves the token and pays at
 * once; the rest of the routine only plays it. Tiles and view talk by events: the view asks the
 * pages for the stones of a walk, and tiles tell it where the token belongs. The timer drives the
 * change to the swap, and isWalking and isLeaving hold back presses and that change.
 */
using System.Collections;
using QTK;

/// <summary>The dice board: a trail that winds up the screen. A roll is booked at the press; the die and the walk only show it.</summary>
[PrefabPath("RichmanView")]
public sealed class RichmanViewLogic : CountedDialogLogic
{
    const float Width = 760, TopCapHeight = 260, BottomCapHeight = 220, ShopSlide = 200;
    /// <summary>The token's feet are a little below the middle of its stone.</summary>
    const float TokenDrop = 10;

    public BaseTableView MapTableView;
    public RectTransform MapTableViewContent, MapView, BottomNode;
    public Text CountDownTimeText, LabNum, LabGoldNum, LabProgress, EndAwardLab;
    public RichmanPlayerCellLogic mPlayer;
    public GameObject ShowNodeEnd, EndAwardItem, EndWithoutDice, EffectLight;
    public Image EndAwardIcon, ImgPlayerGrid, DiceImg;
    public Animation DiceAnim;

    /// <summary>
    /// mIsOver is set once the swap is shown, mIsGoStageClose when an event closes the view, and
    /// isLeaving from the start of closing on.
    /// </summary>
    bool mIsOver, mIsGoStageClose, isWalking, isLeaving;

    static RichmanModel Model => Player.richmanModel;

    /// <summary>
    /// The scroll offset depends on the height of the map's window, so it is computed anew after a
    /// resize.
    /// </summary>
    protected override void OnEnable() => Screen.Resized += ShowToken;
    protected override void OnDisable() => Screen.Resized -= ShowToken;

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.RICHMAN);
        Model.ResetPassStageAutoPopIdx();
        // The seen cell starts at 0 in a new session and may lag after a walk that was cut short.
        // It must catch up before the tiles are built, or the token would appear on an old stone.
        Model.m_OldGridIdx = Model.GetGirdIdx(false);
        RichmanReports.Open(RichmanReports.Board, DataOrNew<RichmanViewData>().state == RichmanViewData.FromIcon);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => _UpdateCountTimeShow());
        AddEventListener(UserEventType.ITEM_UPDATE, (_, _) => _UpdateItemNum());
        AddEventListener(UserEventType.RICHMAN_PALYER_UPDATE_POS, _OnEventPlayerPos);
        AddEventListener(CustomEvent.EventTypeVal.CloseTaskView, CloseSelf);
        this.CoverHud();
        // May switch to the swap at once; in that case there is no board to build below.
        _UpdateCountTimeShow();
        if (!Model.IsPlaying())
            return;
        BuildBoard();
        _UpdateItemNum();
        Model.CheckGuideRichman(true);
    }

    public override void OnExit()
    {
        base.OnExit();
        // CloseSelf can end the view in the middle of a walk, before the routine has released the
        // mask.
        ViewManager.Instance.ReleaseTouchMask(this);
        RichmanReports.Close(mIsGoStageClose);
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnClickCloseRichman();
        return true;
    }

    public void OnClickDiceGeneral()
    {
        // The helper returns true when the die may be used, despite its name. A draw of 0 means
        // that no cell lies ahead, and no die is spent.
        if (!_DiceNotEnough(false) || Model.GetRandomStepCount(Model.GetGirdIdx(false)) is not (> 0 and var steps))
            return;
        StartRoutine(Walk(steps, false));
    }

    public void OnClickDiceGold()
    {
        // Nothing is spent until a face has come back; a picker that is closed without one costs
        // nothing.
        if (_DiceNotEnough(true))
            Open<RichmanDiceViewLogic>(new RichmanDiceViewData { callBack = WalkWithGoldDie });
    }

    public void OnClickShop()
    {
        Open<RichmanGiftViewLogic>(new RichmanGiftViewData { closeCall = () => BottomNodeAni(true) });
        BottomNodeAni(false);
    }

    public void OnClickHelp() => Open<RichmanHelpViewLogic>(null);

    public void OnClickCloseRichman()
    {
        // On the swap screen, closing claims as well, so the reward isn't left behind.
        if (mIsOver)
            OnClickEndClamReward();
        else if (!isWalking)
            Leave();
    }

    public void OnClickEndClamReward()
    {
        if (isLeaving)
            return;
        // The claim sits inside the condition and pays items of every kind; only money flies to
        // its counter. Once the event has closed nothing is claimed here, because RichmanModel
        // pays leftover dice by letter.
        if (Model.CheckOpen() && Model.ClaimConversion() is { num: > 0 } item && ChancePrizes.IsMoney(item.id))
            ChancePrizes.FlyToCounter(item, EndAwardIcon.Transform);
        Leave();
    }

    static void Open<T>(object data) where T : BaseViewLogic => ViewManager.Instance.ShowView<T>(data, ViewManager.ViewLayer.NORMAL, true);

    void Leave()
    {
        // Set before the closing animation, so that neither a further press nor the timer acts
        // while it plays.
        isLeaving = true;
        CloseViewAin();
    }

    void CloseSelf(int tag, object data)
    {
        // OnExit reports this flag, so it must be set before the view closes.
        mIsGoStageClose = true;
        CloseView(false);
    }

    void BuildBoard()
    {
        // Rows run from top to bottom, while pages count from the bottom. With 90 cells, 89 / 30 =
        // 2 gives the top cap, pages 2, 1 and 0, and the bottom cap.
        List<TableCellData> rows = [Row(RichmanItemDataVO.TopCap, TopCapHeight)];
        for (int page = RichmanModel.LastCell / RichmanModel.CellsOnPage; page >= 0; page--)
            rows.Add(Row(RichmanItemDataVO.Page, RichmanItemLogic.PageHeight, page));
        rows.Add(Row(RichmanItemDataVO.BottomCap, BottomCapHeight));
        MapTableView.openViewLogic(this);
        MapTableView.addItemType(typeof(RichmanItemLogic));
        MapTableView.reloadData(rows, true);
        // Needs the rows, since the offset is computed from the content's height.
        ShowToken();

        static RichmanItemDataVO Row(int kind, float height, int page = 0) => new()
        {
            type = typeof(RichmanItemLogic), size = new(Width, height), cellType = kind, rewardIdx = page, isGuide = Model.CheckGuideRichman(false),
        };
    }

    /// <summary>Where the content stands when a cell is seen just above the buttons.</summary>
    float OffsetOf(int cell)
    {
        // Relies on the first thirty map rows being the stones in walking order.
        var tile = StaticDataManager.instance.RichmanMapDataList.list[cell % RichmanModel.CellsOnPage];
        // For cell 34 on a stone in row 3: one page of 2268 plus 1.5 rows of 126 makes 2457. The
        // bottom cap isn't counted, which leaves the stone that much higher in view.
        float height = cell / RichmanModel.CellsOnPage * RichmanItemLogic.PageHeight + (RichmanItemLogic.PlaceOf(tile).Row - 1.5f) * RichmanItemLogic.RowHeight;
        float most = MapTableViewContent.Size.Y - MapView.Size.Y;
        // Heights count from the bottom and offsets from the top. Cell 0 in row 1 gives -63, which
        // is clamped to 0, so the content stands at its lower end.
        return most - Math.Clamp(height, 0, most);
    }

    void ShowToken()
    {
        // Without a run no board has been built.
        if (Model.IsPlaying())
            Scroll(OffsetOf(Model.GetGirdIdx(false)));
    }

    void Scroll(float offset)
    {
        // The table counts its scroll position downwards as negative, so both this and ScrollTo
        // flip the sign.
        MapTableView.setScrollPosY(-offset);
        MapTableView._onScrollMove();
    }

    Tween ScrollTo(int cell, double seconds)
        => Tween.To(() => -MapTableView.getScrollPosY(), Scroll, OffsetOf(cell), seconds).SetEase(Ease.InOutSine).SetTarget(this);

    void _UpdateItemNum()
    {
        (LabNum.Value, LabGoldNum.Value) = ($"{Model.GetOwnGeneralItemCount()}", $"{Model.GetDiceGoldCount()}");
        // Follows the token as it is seen and so counts up with each hop, whereas the dice counts
        // are already those after the roll.
        LabProgress.Value = $"{Model.GetGirdIdx(true) + 1}/{RichmanModel.Cells.Count}";
    }

    /// <summary>A walk that is under way ends before the board gives way to the swap.</summary>
    void _UpdateCountTimeShow()
    {
        if (isWalking || isLeaving)
            return;
        // What was not claimed by then comes by letter.
        if (mIsOver && !Model.CheckOpen())
        {
            Leave();
            return;
        }
        CountDownTimeText.Value = Model.GetCountDownShow(Model.GetOwnGeneralItemCount() > 0);
        // The swap is set up once; later timer events only renew the countdown.
        if (mIsOver || Model.IsPlaying())
            return;
        mIsOver = true;
        MapView.SetSelfActive(false);
        BottomNode.SetSelfActive(false);
        ShowNodeEnd.SetActive(true);
        // Without dice, or when the run names no swap, the number is 0 and the other panel shows.
        // Seven dice at three for one give (7 + 2) / 3 = 3, rounded up.
        var item = Model.GetOverConversionItemData();
        EndAwardItem.SetActive(item.num > 0);
        EndWithoutDice.SetActive(item.num == 0);
        if (item.num > 0)
            (EndAwardIcon.Sprite, EndAwardLab.Value) = (Load<Sprite>(RewardPicture.NameOf(item)), RewardPicture.CountOf(item));
    }

    /// <returns>True when the die can be used; otherwise the player learns why not.</returns>
    bool _DiceNotEnough(bool isGold)
    {
        // These cases refuse without a message.
        if (isWalking || isLeaving || !Model.IsPlaying())
            return false;
        // Comes before the count, so a player at the end isn't sent to the stall for dice that
        // have no use.
        if (Model.IsAtPicnic)
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("Richman_text1"));
        else if ((isGold ? Model.GetDiceGoldCount() : Model.GetOwnGeneralItemCount()) > 0)
            return true;
        else if (isGold)
            OnClickShop();
        else
            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Dice);
        return false;
    }

    void WalkWithGoldDie(int steps)
    {
        // The picker was open for a while: the board may be gone, the run over or the golden die
        // spent.
        if (this.Exists() && _DiceNotEnough(true))
            StartRoutine(Walk(steps, true));
    }

    IEnumerator Walk(int steps, bool isGold)
    {
        // Must be read before Move, which changes the booked cell.
        int start = Model.GetGirdIdx(false);
        // Everything is booked and saved here, so a view that closes during the animation loses
        // nothing.
        var rewards = Model.Move(steps, isGold);
        // May be less than start + steps, because Move stops at the last cell: from 87 with a 5
        // and a last cell of 89, the walk has two hops.
        int target = Model.GetGirdIdx(false);
        isWalking = true;
        ViewManager.Instance.HoldTouchMask(this);
        _UpdateItemNum();
        var scroll = ScrollTo(start, 0.5);
        // A golden die has a known face and no roll to show, so only the scroll is awaited; an
        // ordinary roll runs beside it.
        yield return isGold ? scroll : RollDie(steps);
        DiceAnim.SetSelfActive(false);

        var tiles = new List<RichmanMapCellLogic>();
        // The pages add their stones during the dispatch, and the next line relies on that.
        DispatchEvent(UserEventType.RICHMAN_PALYER_WALK_ANIM, new RichmanViewWalkData(start, target - start, tiles.Add));
        // The pages may answer in any order, and the starting stone is among the answers.
        tiles = [.. tiles.Where(tile => tile.CellIndex > start).OrderBy(static tile => tile.CellIndex)];
        // Not awaited; it takes as long as the hops, so four stones scroll for 2.4 seconds.
        ScrollTo(target, (target - start) * RichmanPlayerCellLogic.StepSeconds);
        // The filter runs lazily, so each tile is tested just before its own hop.
        foreach (var tile in tiles.Where(static tile => tile.Exists()))
        {
            tile.UpdatePlayerGrid(tile.CellIndex == target, rewards);
            yield return Wait.Seconds((float)RichmanPlayerCellLogic.StepSeconds);
            Land(tile);
        }

        // Should a page not have answered, the token is put on its cell.
        if (Model.GetGirdIdx(true) != target)
        {
            // The redraw compares tiles with this value, and the tile of the target then places
            // the token.
            Model.m_OldGridIdx = target;
            MapTableView.GetAllTableItemList().ForEach(static page => page.updateView(page.idx, page.tableData));
        }
        isWalking = false;
        // Lifted before the face, which may open the reward view.
        ViewManager.Instance.ReleaseTouchMask(this);
        mPlayer.PlayFaceAnim(RichmanModel.Cells[target], rewards);
    }

    Tween RollDie(int face)
    {
        DiceAnim.SetSelfActive(true);
        AudioManager.Instance.PlayEffect("sound_richman_dice");
        DiceImg.Sprite = Load<Sprite>($"ui_richman_dice{face}");
        return this.PlayClip(DiceAnim, "ui_RichmanDiceAnimatin_ani");
    }

    void _OnEventPlayerPos(int tag, object data)
    {
        if (data is not RichmanPlayerMoveData move)
            return;
        var feet = PlaceOf(move.cellLogic) - Vector3.UnitY * TokenDrop;
        // The mark under the token disappears for the hop, and Land puts it on the next stone.
        ImgPlayerGrid.SetSelfActive(!move.isAnim);
        if (move.isAnim)
            mPlayer.PlayMoveAnim(feet);
        else
        {
            mPlayer.Transform.LocalPosition = feet;
            Mark(move.cellLogic);
        }
    }

    void Land(RichmanMapCellLogic tile)
    {
        // The page may have been refilled during the wait, which destroys its tiles.
        if (!tile.Exists())
            return;
        // Has to come before the redraw, or the stone would still look unwalked and keep its icon.
        Model.m_OldGridIdx = tile.CellIndex;
        tile.InitRichmanMapData(tile.Data, false, false);
        Mark(tile);
        // Switching off and on starts the effect anew at each stone.
        EffectLight.SetActive(false);
        EffectLight.Transform.LocalPosition = PlaceOf(tile);
        EffectLight.SetActive(true);
        AudioManager.Instance.PlayEffect("sound_richman_step");
        _UpdateItemNum();
    }

    void Mark(RichmanMapCellLogic tile)
    {
        ImgPlayerGrid.SetSelfActive(true);
        ImgPlayerGrid.Transform.LocalPosition = PlaceOf(tile);
        // The last cell has its own mark, and as the sizes may differ the native size is set
        // afterwards.
        ImgPlayerGrid.Sprite = Load<Sprite>(tile.CellIndex >= RichmanModel.LastCell ? "ui_richman_over2" : "ui_richman_state2");
        ImgPlayerGrid.SetNativeSize();
    }

    /// <summary>In the content. Added up, because the screen has no size yet while it bounces in.</summary>
    Vector3 PlaceOf(Component tile)
    {
        var place = Vector3.Zero;
        // The tile must lie below MapTableViewContent, which is where the climb stops.
        for (var node = tile.Transform; node != MapTableViewContent; node = node.Parent)
            place += node.LocalPosition;
        return place;
    }

    void BottomNodeAni(bool show)
    {
        // The stall may call back after the board has closed.
        if (!this.Exists())
            return;
        // The slide is relative, so one still running is completed first. Cut off 120 down and
        // then raised by 200, the buttons would end 80 too high.
        BottomNode.KillTweens(true);
        BottomNode.LocalMoveYTo(show ? ShopSlide : -ShopSlide, 0.2).SetRelative();
    }
}
