/*
 * Runs the ranking window. On entry it has the model settle and order the ranking, fills the
 * table, and then fills a separate row with the player's own record. Each scroll calls
 * PlaceOwnRow, which hides the separate row while the list shows the player and brings it back
 * otherwise. The buttons open the help and the prizes, or show a tip for a few seconds.
 */
using QTK;

/// <summary>The best fifty restaurants, and the player's own below them while it is out of sight there.</summary>
[PrefabPath("OperatorRankingView")]
public sealed class OperatorRankingViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    /// <summary>
    /// RowHeight is both the size given to the table cells and the unit of PlaceOwnRow's sums, so
    /// the two must stay equal.
    /// </summary>
    const float TipSeconds = 3, RowHeight = 83;

    public BaseTableView tableView;
    /// <summary>The ground on which the list lies.</summary>
    public RectTransform Well;
    public OperatorRankingItemLogic UserSelfInfoNode;
    public GameObject tipTextNode;
    public Animation showViewAni;

    Tween tipEnd;

    static OperatorRankingModel Model => Player.operatorRankingModel;

    public override void OnEnter()
    {
        tableView.openViewLogic(this);
        tableView.addItemType(typeof(OperatorRankingItemLogic));
        // Comes before the own row is filled, because building the list is what orders the players
        // and so settles the rank that the row and the report read.
        UpdateTableView();
        UserSelfInfoNode.OpenView(GameObject, this);
        UserSelfInfoNode.UpdateView(Model.GetLocalPlayerVo());
        tableView.GetComponent<ScrollView>().ValueChanged.Add(_ => PlaceOwnRow());
        // No scroll has happened yet, so the first placing is done by hand.
        PlaceOwnRow();
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
        Model.OperatorViewOpenEventDot(1);
    }

    public void UpdateTableView() => tableView.reloadData([.. Model.GetViewShowPlayerList().Select(static player
        => new OperatorRankingTableData { type = typeof(OperatorRankingItemLogic), size = new(518, RowHeight), playerVO = player })], true);

    public void EnterAnimation(Action onComplete)
    {
        // Rows start one after another: the first after 0.1 seconds, the fifth after 0.3.
        // Completion hangs on the window's clip alone, not on the rows.
        foreach (var (index, row) in tableView.getTableCellList<OperatorRankingItemLogic>().Index())
            row.EnterAnimation(0.1f + 0.05f * index);
        if (UserSelfInfoNode.GameObject.ActiveSelf)
            UserSelfInfoNode.EnterAnimation(0.6f);
        this.PlayClip(showViewAni, "RankingShowView_begin_ani", onComplete);
    }

    public void ExitAnimation(Action onComplete) => this.PlayClip(showViewAni, "RankingShowView_over_ani", onComplete);
    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public void OnClickCloseBtn() => CloseViewAin();
    public void OnClickHelpBtn() => ViewManager.Instance.ShowView<OperatorRankingHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);
    public void OnClickRewardConBtn() => ViewManager.Instance.ShowView<OperatorRewardConfigViewLogic>(null, ViewManager.ViewLayer.POP, true);

    /// <summary>There is only the town's list.</summary>
    public void OnClickFriendsRankingBtn()
    {
        // Without this, a second tap after two seconds would lose its tip one second later, when
        // the first timer ends.
        tipEnd?.Kill();
        tipTextNode.SetActive(true);
        tipEnd = Tween.After(TipSeconds, () => tipTextNode.SetActive(false)).SetTarget(this);
    }

    public void OnClickTipTextNode()
    {
        tipEnd?.Kill();
        tipTextNode.SetActive(false);
    }

    /// <summary>The list reaches down over the own row's place when it shows the player itself.</summary>
    void PlaceOwnRow()
    {
        var window = tableView.RectTransform;
        bool isApart = UserSelfInfoNode.GameObject.ActiveSelf;
        int rank = UserSelfInfoNode.playerVO.rankNum;
        // The height is that of the list without the own row, whichever state holds now: a window
        // of 600 beside the row counts as 683, and so does the grown one of 683. This keeps the
        // two states from flipping back and forth. At scroll 0, rank 10 has its top at 747 and is
        // out of sight.
        float top = RowHeight * (rank - 1) + tableView.getScrollPosY(), height = window.Height + (isApart ? RowHeight : 0);
        // The whole row must be inside, with one unit of tolerance at both ends.
        bool isListed = rank <= OperatorRankingModel.totalRobotNum && top > -1 && top + RowHeight < height + 1;
        // Listed and not apart, or apart and not listed, is already right; only the other two
        // cases need a change.
        if (isListed != isApart)
            return;
        UserSelfInfoNode.SetSelfActive(!isListed);
        // The list and its ground change together by one row, into the place that the own row
        // leaves or takes back.
        foreach (var part in (RectTransform[])[window, Well])
            part.SetSize(1, part.Height + (isListed ? RowHeight : -RowHeight));
        tableView._onScrollMove();
    }
}
