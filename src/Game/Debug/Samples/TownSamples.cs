/*
 * Shows the town's screens with a few fixed ids and, for costumes, a small saved choice. Most
 * samples only return data, while the map journey puts two views together and sends one of them
 * its progress by event.
 */
using QTK;

/// <summary>What the town's screens show when they are looked at alone.</summary>
public static class TownSamples
{
    [ViewSample("AreaCompleteView", Seconds = 3)]
    public static object Postcard() => new AreaCompleteData { curIAreaComplete = new() { mainImg = "icon_openar_table_1_big" } };

    [ViewSample("CosplayChoseView")]
    public static object Picker() => new CosplayChoseViewData { slotId = 1003, selectCosplayIndex = 2 };

    [ViewSample("CosplayView")]
    public static object Showcase()
    {
        var costumes = Player.cosplayDataModel;
        costumes.InitModel();
        // The model is initialised first, so that these two choices are added to a ready state and
        // not lost to it.
        costumes.SaveCosplaySlot(1003, 1, true);
        costumes.SaveCosplaySlot(1004, 1, true);
        return null;
    }

    /// <summary>
    /// The view hands its callback an action, which is held back for two seconds before it runs.
    /// </summary>
    [ViewSample("UICloudFlipEffectView")]
    public static object Clouds() => new UICloudFlipEffectViewData { mCallBack = static part => Tween.After(2, part) };

    [ViewSample("UISwitchMapSlider")]
    public static object Journey()
    {
        // The clouds are opened here as a second view, and the event follows once the views can
        // hear it.
        ViewManager.Instance.ShowView<UICloudFlipEffectViewLogic>(Clouds(), ViewManager.ViewLayer.NORMAL, true);
        Tween.After(0.05, static () => EventManager.Instance.DispatchEvent(UserEventType.SWITCH_MAP_LOADING_EVENT, 0.6f));
        return null;
    }
}
