using QTK;

/// <summary>Opens one more view of any kind, on any layer: on the gallery's page and on every dialog that it has opened.</summary>
public sealed class GalleryLayerButtons : Component
{
    public void OnClickOpen(ViewManager.ViewLayer layer)
    {
        if (layer == ViewManager.ViewLayer.GAME)
            ViewManager.Instance.ShowView<GalleryGuestLogic>(null, layer, false);
        else
            ViewManager.Instance.ShowView<GalleryDialogLogic>(layer, layer, true);
    }

    public void OnClickToast() => ViewManager.Instance.ShowView<GalleryToastLogic>(null, ViewManager.ViewLayer.MESSAGE, false);
    public void OnClickClear() => ViewManager.Instance.CloseAllView();

    public void OnClickClouds()
        => UICloudFlipEffectViewLogic.Show(null, part =>
        {
            ViewManager.Instance.ShowView<GalleryGuestLogic>(null, ViewManager.ViewLayer.GAME, false);
            Tween.After(0.5, part);
        }, null);
}
