/// <summary>The picker after a long press, from a slot's bubble, or on a costume out of a chest.</summary>
public class CosplayChoose_PreviewOwn : CosplayPreviewSource
{
    /// <summary>After a long press nothing is tried on.</summary>
    public bool isClickPreview;

    public override int InitTableview(List<ITownCosplayItem> dataList)
    {
        // The garden's group lists only what is owned, but its own looks must stay for sale.
        var own = dataList.FindAll(static row => row.id <= SlotBuilding.LastPlainCostume);
        int id = FindPreview(dataList);
        if (id == NoCostume)
            return id;
        if (previewCosplayId == Newest)
            id = dataList.Find(row => !Player.cosplayDataModel.GetCosplayAnimState(slotId, row.id))?.id ?? id;
        dataList.RemoveAll(own.Contains);
        dataList.InsertRange(0, own);
        cosplayCount = dataList.Count;
        bool isSeen = Player.cosplayDataModel.GetCosplayAnimState(slotId, id);
        return isClickPreview || isSeen && id <= SlotBuilding.LastPlainCostume ? NoCostume : TryOn(id);
    }

    /// <summary>The only costume, and a new one, has to be confirmed.</summary>
    public override void InitBtn()
    {
        if (previewCosplayId == Newest)
            view.CloseBtn.SetSelfActive(cosplayCount > 1);
    }

    /// <summary>Who has left all as it was is back where he pressed, unless he has moved the town meanwhile.</summary>
    public override int OnClickClose()
    {
        if (openType > 0 && TownCamera.Current?.StandsOver(Slots.GetSlotFocusPos(slotId)) is true)
            BringCameraBack();
        return NoCostume;
    }
}
