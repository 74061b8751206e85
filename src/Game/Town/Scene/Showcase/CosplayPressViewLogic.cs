using QTK;

/// <summary>The ring that fills under a long press.</summary>
[PrefabPath("CosplayPressView")]
public sealed class CosplayPressViewLogic : BaseViewLogic
{
    public Transform Ring;
    public Image PressIcon;

    public override bool HasPlayer => true;

    public override void OnEnter() => Ring.Position = DataOrNew<CosplayPressViewData>().pos with { Z = Ring.Position.Z };

    /// <returns>How full it is, from 0 to 1.</returns>
    public float UpdatePro(float pro) => PressIcon.FillAmount = Math.Clamp(pro / SlotTouchMono.PRESS_TIME, 0, 1);
}
