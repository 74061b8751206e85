/// <summary>The picker on a costume of the decoration shop, at the shop's price. Elsewhere that costume stays hidden until it is owned.</summary>
public class CosplayChoose_Star : CosplayChoseViewData
{
    const int PurchaseReport = 6, StarsInReports = 3;

    public int curCosplayId;
    public CosplayConsumeType curConsumeType;
    public int curConsumeNum;
    /// <summary>It can't be bought yet.</summary>
    public bool isPreview;
    public int groupId;
    public int unlockCount;
    public ITownCosplayItem curCosplayItem;

    public override void OnEnter(GameObject viewObject) => view.CoverHud([.. CosplayChoseViewLogic.TopSub, TopUIInfoType.STAR]).WithoutPlus();

    public override int InitTableview(List<ITownCosplayItem> dataList)
    {
        // Played first, so the costume is seen on the slot even when its row isn't found below.
        Slots.CreateSlotPreviewCmdAndPlay(slotId, curCosplayId, null, false);
        if (StoryDataManager.Instance.GetCosplayItemByCoplayId(slotId, curCosplayId) is not { } own)
            return curCosplayId;
        // The shop's terms go on a row of their own, which then replaces the table's row in the
        // rebuilt list. In a preview it carries no price, and OnClickOk keeps it from being
        // confirmed.
        curCosplayItem = own.OnTerms(isPreview ? CosplayConsumeType.CCT_NONE : curConsumeType, curConsumeNum);
        dataList.Clear();
        dataList.AddRange(CosplayChoseViewLogic.filterList(
            StoryDataManager.Instance.GetCosplayListBySlotId(slotId).ConvertAll(row => row == own ? curCosplayItem : row)));
        return curCosplayId;
    }

    public override int OnClickOk()
    {
        // Only the shop's costume is held back; another one selected in the same list is confirmed
        // as usual.
        if (!isPreview || view.Selected?.id != curCosplayId)
            return base.OnClickOk();
        TipViewLogic.Show(LocalizedLang.GetUIValueByKey("Decoration_title"));
        return Handled;
    }

    public override void DotEventFail(int cosplayId) => Report(cosplayId, "2", null);
    /// <summary>
    /// The count includes this purchase: with 4 unlocked before, "5" is sent.
    /// </summary>
    public override void DotEventSuccess(int cosplayId) => Report(cosplayId, "0", [$"{groupId}", $"{unlockCount + 1}"]);

    public override void OnExit()
    {
        // The opener is called back only if the picker was closed, not when it ends after a
        // choice.
        if (view.isClose)
            base.OnExit();
    }

    void Report(int cosplayId, string state, string[] data)
    {
        // Stars are reported as 3, other currencies by their enum value. Other costumes of the
        // slot can be bought here too, and those are left out of the shop's report.
        int money = curConsumeType == CosplayConsumeType.CCT_Star ? StarsInReports : (int)curConsumeType;
        if (cosplayId == curCosplayId)
            MoneyForSkinItemLogic.EventDotMoneyForSkinItem(PurchaseReport, money, state, data);
    }
}
