/*
 * Lists the Christmas packs on top of SeasonGiftListLogic, with packs, time left and previews
 * taken from the Christmas model. Its reports carry the state given at opening. Each purchase
 * result is reported at once and also kept in stateClose, which OnExit sends.
 */
using QTK;

[PrefabPath("ChristmasGiftMainView")]
public sealed class ChristmasGiftMainViewLogic : SeasonGiftListLogic
{
    const int OpenedKind = 7, ClosedKind = 9;

    [NotCopied] public GiftReport stateClose = GiftReport.Closed;

    static ChristmasModel Model => Player.christmasModel;

    protected override int FirstKind => 7;

    public static void Open()
        => ViewManager.Instance.ShowView<ChristmasGiftMainViewLogic>(new ChristmasGiftMainViewData { state = 2 }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnExit()
    {
        base.OnExit();
        EventDotMethod(stateClose, ClosedKind);
    }

    /// <summary>
    /// The preview closes this list and opens a new one on the way back.
    /// </summary>
    public override void Look(ShopVO pack) => Model.Preview(pack.Costumes, 2, () => CloseView(false), Open);
    public override long SecondsLeft(ShopVO pack) => Model.SecondsLeft;

    protected override List<ShopVO> GetPacks() => Model.GetChristmasGiftProList();
    protected override void ReportOpened() => EventDotMethod(GiftReport.Opened, OpenedKind);
    protected override void ReportClick(int kind) => GiftReports.Click(kind);

    protected override void ReportPurchase(int kind, bool isSuccess)
    {
        // The last attempt decides what the closing report says.
        stateClose = isSuccess ? GiftReport.ClosedBought : GiftReport.ClosedUnpaid;
        EventDotMethod(isSuccess ? GiftReport.Bought : GiftReport.Unpaid, kind);
    }

    void EventDotMethod(GiftReport what, int giftType) => GiftReports.EventDotMethod(what, DataOrNew<ChristmasGiftMainViewData>().state, giftType);
}
