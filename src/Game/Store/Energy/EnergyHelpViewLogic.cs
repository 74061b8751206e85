/*
 * Leads from the help back to the energy dialog: OnExit opens it only when the view data has
 * isCloseJump set, so null data ends there.
 */
using QTK;

/// <summary>What energy is for.</summary>
[PrefabPath("EnergyHelpView")]
public sealed class EnergyHelpViewLogic : HelpViewLogic
{
    public override void OnExit()
    {
        base.OnExit();
        if (viewData is EnergyHelpViewData { isCloseJump: true })
            ViewManager.Instance.ShowView<EnergyViewLogic>(new EnergyViewData { isAutoOpen = true }, ViewManager.ViewLayer.NORMAL, true);
    }
}
