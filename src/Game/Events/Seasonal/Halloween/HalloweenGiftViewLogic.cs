/*
 * Fills the inherited gift list with the Halloween packs that are on sale, and reports what the
 * player does there. The base class drives it through the overrides, while HalloweenModel supplies
 * the packs, their remaining time and the reports.
 */
using QTK;

[PrefabPath("HalloweenGiftView")]
public sealed class HalloweenGiftViewLogic : SeasonGiftListLogic
{
    /// <summary>
    /// Tells this screen apart in the open and close reports; the track sends 1 and the help 2.
    /// </summary>
    const int Screen = 3;

    static HalloweenModel Model => Player.halloweenModel;

    protected override int FirstKind => 1;

    public static void Open() => ViewManager.Instance.ShowView<HalloweenGiftViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    public override void OnClickClose(int clickType)
    {
        base.OnClickClose(clickType);
        Model.EventDotHalloweenMethon(1, Screen, clickType + 1, 0);
    }

    /// <summary>
    /// The preview gets two callbacks, one that closes this list and one that opens it anew.
    /// </summary>
    public override void Look(ShopVO pack) => EventPrizes.Preview(pack.Costumes, () => CloseView(false), Open);
    public override long SecondsLeft(ShopVO pack) => Model.GetProDiscountTime(pack);

    protected override List<ShopVO> GetPacks() => Model.GetHalloweenGiftProList();
    protected override void ReportOpened() => Model.EventDotHalloweenMethon(0, Screen, 2, 0);
    protected override void ReportClick(int kind) => HalloweenModel.Report(new { buy_gift_click = kind });

    protected override void ReportPurchase(int kind, bool isSuccess)
    {
        // A failed purchase leaves no report here; the click is reported on its own.
        if (isSuccess)
            HalloweenModel.Report(new { buy_gift_successful = kind });
    }
}
