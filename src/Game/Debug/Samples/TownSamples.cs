/// <summary>What the town's screens show when they are looked at alone.</summary>
public static class TownSamples
{
    [ViewSample("AreaCompleteView")]
    public static object Postcard() => new AreaCompleteData { curIAreaComplete = new() { mainImg = "icon_openar_table_1_big" } };

    [ViewSample("CosplayChoseView")]
    public static object Picker() => new CosplayChoseViewData { slotId = 1003, selectCosplayIndex = 2 };

    [ViewSample("CosplayView")]
    public static object Showcase()
    {
        var costumes = ObjectManager.instance.cosplayDataModel;
        costumes.InitModel();
        costumes.SaveCosplaySlot(1003, 1, true);
        costumes.SaveCosplaySlot(1004, 1, true);
        return null;
    }
}
