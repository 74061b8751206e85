using QTK;

/// <summary>A line that goes by itself.</summary>
[PrefabPath("GalleryToast")]
public sealed class GalleryToastLogic : BaseViewLogic
{
    const float Seconds = 1.6f;

    public override void OnEnter() => Schedule(_ => CloseView(false), Seconds, 1, -1);
}
