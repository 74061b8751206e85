using QTK;

/// <summary>A line that goes by itself.</summary>
[PrefabPath("GalleryToast")]
public sealed class GalleryToastLogic : BaseViewLogic
{
    const float Seconds = 1.6f;

    public override void OnEnter() => this.After(Seconds, () => CloseView(false));
}
