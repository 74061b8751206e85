using QTK;

/// <summary>A guest in the world behind the interface. Touched, he leaves with a floating number.</summary>
[PrefabPath("GalleryGuest")]
public sealed class GalleryGuestLogic : BaseViewLogic, IPointerClick
{
    const float Ground = 0.25f;

    public override void OnEnter() => Transform.LocalPosition = new(Rng.Shared.NextSingle() * 5 - 2.5f, Ground, 0);

    public void OnPointerClick(PointerEvent e)
    {
        var number = ViewManager.Instance.ShowView<Ani_UIpiaoziLogic>(null, ViewManager.ViewLayer.MESSAGE, false);
        number.Transform.Position = Transform.Position;
        number.GetComponent<Ani_UIpiaoziLogic>().PlayTextAnim(25, null);
        CloseView(false);
    }
}
