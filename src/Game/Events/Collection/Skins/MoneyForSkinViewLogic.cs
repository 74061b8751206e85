/*
 * Builds a scrolling list with a window for each group and decides which of them is unfolded. Show
 * leads to OnEnter, which creates the windows in the model's order and places them with LayOut. A
 * window's head dispatches MONEY_FOR_SKIN_DISABLE_HIDE with its index; Unfold answers by folding
 * all, scrolling and unfolding the chosen one. A window's index is its place in mItemLogicList, so
 * that list must keep the order in which it was filled.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The shop of looks: a window for each group, of which one at a time unfolds.</summary>
[PrefabPath("MoneyForSkinView")]
public sealed class MoneyForSkinViewLogic : CountedDialogLogic
{
    /// <summary>
    /// Negative, so it cannot be mistaken for a window's index; Unfold tests for index &lt; 0.
    /// </summary>
    public const int FoldAll = -100;
    public const string ReportName = "g_newExchange";
    const float mScrollTopHeadHeight = 45;
    /// <summary>What an unfolded group needs below its window.</summary>
    const float Room = 428;

    public static readonly TopUIInfoType[] TopSub = [TopUIInfoType.COIN, TopUIInfoType.MONEY, TopUIInfoType.STAR];

    public RectTransform ScrollView, ScrollContent;

    /// <summary>From top to bottom; the last one only promises more.</summary>
    [NotCopied] public List<MoneyForSkinItemLogic> mItemLogicList = [];

    public static void Show(int state)
        => ViewManager.Instance.ShowView<MoneyForSkinViewLogic>(new MoneyForSkinViewData { state = state }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        bool isFromIcon = DataOrNew<MoneyForSkinViewData>().state == MoneyForSkinViewData.FromIcon;
        // Has to be asked before FinishGuide is called below.
        bool hasGuide = isFromIcon && GuideManager.Instance.IsPlayGuide();
        // Whoever has found the shop himself needn't be told of it any more.
        GuideManager.Instance.FinishGuide(MoneyForSkinModel.Guide);
        AddEventListener(UserEventType.MONEY_FOR_SKIN_DISABLE_HIDE, (_, index) => Unfold(index as int? ?? FoldAll));
        AddEventListener(CustomEvent.EventTypeVal.MoneyForSkinPreviewCloseMainUI, (_, _) => CloseView(false));
        var model = Player.moneyForSkinModel;
        var groups = model.GetAllCellDataList(model.GetConfigDataList());
        // Runs one step past the groups: with four of them, i = 4 finds no element, and its null
        // dataVO makes the window that promises more.
        for (int i = 0; i <= groups.Count; i++)
        {
            var data = new MoneyForSkinItemData { mainViewLogic = this, dataVO = groups.ElementAtOrDefault(i), idx = i, isGuide = hasGuide && i == 0 };
            var cell = ViewManager.Instance.ShowItem<MoneyForSkinItemLogic>(data, ScrollContent.GameObject, this);
            // This leaves the siblings in reverse order, so positions are taken from
            // mItemLogicList and not from the children.
            cell.Transform.SetAsFirstSibling();
            mItemLogicList.Add(cell.GetComponent<MoneyForSkinItemLogic>());
        }
        LayOut(0);
        // A shop that comes back after a preview or a purchase is not reported as opened again.
        if (isFromIcon)
            Report(new()
            {
                ["newExchange_open"] = hasGuide ? 1 : 2,
                ["newExchange_decorate_id"] = groups.FirstOrDefault()?.dataVO.id ?? 0,
                ["newExchange_decorate_get"] = string.Join(';', groups.Select(group => $"{group.dataVO.id}|{group.unLockCount}")),
            });
        this.CoverHud(TopSub).WithoutPlus();
    }

    public override bool OnBackPressed()
    {
        OnClickClose(1);
        return true;
    }

    public void OnClickClose(int closeType)
    {
        CloseViewAin();
        Report(new() { ["newExchange_close"] = closeType });
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<MoneyForSkinHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    /// <param name="extra">Room to scroll into before a group has unfolded.</param>
    public void LayOut(float extra)
    {
        ScrollContent.SetSize(1, mScrollTopHeadHeight + mItemLogicList.Sum(cell => cell.Height) + extra);
        float depth = mScrollTopHeadHeight;
        foreach (var cell in mItemLogicList)
        {
            cell.Transform.LocalPosition = new(0, -depth, 0);
            depth += cell.Height;
        }
        // Scrolls back when the content has become too short: 1000 of content in a view of 800,
        // scrolled to 400, goes to 200. Content shorter than the view goes to 0.
        if (depth + extra < ScrollView.Height + ScrollContent.AnchoredPosition.Y)
            ScrollContent.AnchoredPosition = new(0, MathF.Max(0, depth + extra - ScrollView.Height));
    }

    static void Report(JObject values)
    {
        (values["newExchange_level_id"], values["newExchange_task_id"]) = (StoreReports.Level, StoreReports.ReceivedTask);
        values["newExchange_prosperity_level"] = ProsperityLevelManager.Instance.GetCurProsperityLevel();
        values["newExchange_coin_num"] = StoreReports.Coins;
        values["newExchange_start_num"] = Player.itemDataModel.GetItemNum((int)EItemID.Star);
        values["newExchange_diamonds_num"] = StoreReports.Diamonds;
        AnalyticInit.Send(ReportName, values);
    }

    void Unfold(int index)
    {
        // Folding all first keeps a single window open, and lets the heights summed below count
        // heads alone.
        foreach (var cell in mItemLogicList)
            cell.Fold();
        if (index < 0)
        {
            LayOut(0);
            return;
        }
        // Touches stay held until the chosen window calls release at the end of its animation. The
        // early return above comes before the hold, so it has nothing to release.
        var release = this.HoldTouches();
        // The content must be longer before the scrolling starts, as the chosen window does not
        // count its rows yet.
        LayOut(Room);
        float foot = mScrollTopHeadHeight + mItemLogicList.Take(index + 1).Sum(cell => cell.Height);
        // Brings the end of the room to the view's lower edge: with a foot of 445 and a view of
        // 800 the target is 445 + 428 - 800 = 73. A negative result becomes 0.
        Tween.To(() => ScrollContent.AnchoredPosition.Y, y => ScrollContent.AnchoredPosition = new(0, y), MathF.Max(0, foot + Room - ScrollView.Height), 0.3)
            .SetTarget(this);
        foreach (var cell in mItemLogicList.Skip(index + 1))
            cell.MakeWay();
        mItemLogicList[index].Unfold(release);
    }
}
