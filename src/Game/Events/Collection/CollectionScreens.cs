using QTK;

/// <summary>What the screens of the exchange, the shop of looks and the weekend race have in common.</summary>
static class CollectionScreens
{
    /// <summary>Opens the picker in place of the screen that closes on this event.</summary>
    public static void OpenPicker(CustomEvent.EventTypeVal closesScreen, CosplayChoseViewData source)
    {
        EventManager.Instance.DispatchEvent(closesScreen, 0);
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(source, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <summary>Without a picture of that costume the image keeps its own.</summary>
    public static void ShowCostume(BaseViewLogic owner, Image image, int slotId, int costume)
    {
        if (StoryDataManager.Instance.GetCosplayFileNameBySlotIdAndCosplayId(slotId, costume) is { Length: > 0 } name)
            image.Sprite = owner.Load<Sprite>(name) ?? image.Sprite;
    }

    public static string CostumeName(int slotId, int costume)
        => StoryDataManager.Instance.GetCosplayItemByCoplayId(slotId, costume) is { } row ? LocalizedLang.getString(row.des) : "";
}
