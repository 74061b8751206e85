using QTK;

/// <summary>The garden's group of decorations: previewed together for the exchange event, and offering only what the player owns.</summary>
public sealed class SpecialHandleSculpture(int slotId) : SpecialHandleBase(slotId)
{
    /// <summary>As the costume to preview: none, list those that are owned.</summary>
    public const int OnlyOwned = 10000;

    /// <summary>The bench, whose costumes are all listed.</summary>
    const int qiuchangStool = 1167;
    const int Middle = 1131;
    const int ExchangePreview = 1;
    const float ReturnSeconds = 0.8f;

    public readonly List<int> multiSlot = [slotId];

    /// <summary>The town in which the player was before the preview, and where he comes back to.</summary>
    public int Home = TownMapCtrl.Instance.GetCurTownMapID();

    Vector3 cameraPos;

    public override bool AllowsLongPress => true;

    public override void AddSlotId(int id)
    {
        if (!multiSlot.Contains(id))
            multiSlot.Add(id);
    }

    public override void ExecuteBuilt() => TownMapCtrl.Instance.OpenMapPart(MapPartName.SencePart);
    public override int GetPreviewCostume() => slotId == qiuchangStool ? slotId : OnlyOwned;

    public override List<ITownCosplayItem> Narrow(List<ITownCosplayItem> dataList, int cosplayId)
    {
        List<int> allowed = [.. cosplayDataModel.GetSlotCosplayIds(slotId) ?? []];
        if (cosplayId < OnlyOwned)
            allowed.Add(cosplayId);
        if (cosplayId <= 0 || dataList.Count == 0 || allowed.Count == 0)
            return null;
        dataList.RemoveAll(row => !allowed.Contains(row.id));
        return dataList;
    }

    public override void ExecuteUpdate(Dictionary<int, int> cosplayIds)
    {
        InfoReport.ReportExchagnePreviewOpen(ExchangePreview, Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage);
        TownCamera.Current?.SetCameraScale();
        cameraPos = TownCamera.Current?.Transform.Position ?? default;
        foreach (var (slot, costume) in cosplayIds)
            townSlotManager.CreateSlotPreviewCmdAndPlay(slot, costume, null, false);
        if (CostumeShows.ShowBackButton("", () => ChangeCosplayToLast(cosplayIds)) is { } button)
            TownCamera.Current?.HoldTouches(button);
        townSlotManager.FocusToSlotById(Middle, null, false, false);
    }

    public void ChangeCosplayToLast(Dictionary<int, int> cosplayIds)
    {
        foreach (int slot in cosplayIds.Keys)
            townSlotManager.CreateSlotPreviewCmdAndPlay(slot, townModel.GetCurCosplayIdBySlotId(slot), null, true);
        townSlotManager.FocusToPosition(cameraPos, ReturnSeconds, null, null, SlotFocus.KeepZoom, Ease.OutCirc);
        townSlotManager.ComeBackTo(Home, Player.exchangeModel.UpdateCoplayChooseViewExit);
        InfoReport.ReportExchagnePreviewClose(ExchangePreview);
    }
}
