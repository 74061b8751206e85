using QTK;

/// <summary>The gauge that fills under a long press.</summary>
[StandIn, PrefabPath("CosplayPressView")]
public sealed class CosplayPressViewLogic : BaseViewLogic
{
    /// <returns>How full it is, from 0 to 1.</returns>
    public float UpdatePro(float time) => Math.Clamp(time / SlotTouchMono.PRESS_TIME, 0, 1);
}
