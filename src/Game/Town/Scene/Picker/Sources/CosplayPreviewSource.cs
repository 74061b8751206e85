/// <summary>An opener that names a costume to try on at once.</summary>
public abstract class CosplayPreviewSource : CosplayChoseViewData
{
    const float ReturnSeconds = 0.8f;

    /// <summary>How many costumes there are to choose from; 0 when none was tried on.</summary>
    public int cosplayCount;
    /// <summary>Where the camera goes back to after a costume that was only looked at.</summary>
    public Vector3 cameraPos;

    public override bool ComesBack => IsLookOnly && view.isClose;
    protected bool IsLookOnly => previewCosplayId is > 0 and < Newest;

    public override void OnEnter(GameObject viewObject)
    {
        RememberCamera();
        base.OnEnter(viewObject);
    }

    public override int InitTableview(List<ITownCosplayItem> dataList) => TryOn(FindPreview(dataList));

    public override int OnClickClose()
    {
        if (IsLookOnly)
            BringCameraBack();
        return NoCostume;
    }

    protected void BringCameraBack() => Slots.FocusToPosition(cameraPos, ReturnSeconds, null, null, SlotFocus.KeepZoom, Ease.OutCirc);
    protected void RememberCamera() => cameraPos = TownCamera.Current?.Transform.Position ?? default;

    /// <summary>The slot's handler may narrow the list. A costume that is named is listed on any slot, also one that is hidden until it is owned.</summary>
    /// <returns>The costume to try on; -1 for none.</returns>
    protected int FindPreview(List<ITownCosplayItem> dataList)
    {
        if (previewCosplayId <= 0)
            return NoCostume;
        var named = previewCosplayId == Newest ? null : StoryDataManager.Instance.GetCosplayItemByCoplayId(slotId, previewCosplayId % Newest);
        if (named is not null && !dataList.Contains(named))
            dataList.Add(named);
        // The events' slots have no handler, and a prize out of a chest is tried on there too.
        bool isPrize = previewCosplayId == Newest && dataList is [.., { id: > SlotBuilding.LastPlainCostume }];
        if (TownSlotSpecialHandle.ExecuteHandleRetT(slotId, dataList, previewCosplayId) is not { Count: > 0 } && named is null && !isPrize)
            return NoCostume;
        cosplayCount = dataList.Count;
        return previewCosplayId == Newest ? dataList[^1].id : previewCosplayId % Newest;
    }

    protected int TryOn(int cosplayId)
    {
        if (cosplayId != NoCostume)
            view.Preview(cosplayId);
        return cosplayId;
    }
}
