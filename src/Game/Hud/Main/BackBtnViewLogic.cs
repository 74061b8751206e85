using QTK;

/// <summary>Nothing but a way back, while the town shows a preview. Nothing in the town answers a tap meanwhile.</summary>
[PrefabPath("BackBtnView")]
public sealed class BackBtnViewLogic : BaseViewLogic, IBaseViewCounter
{
    public override void OnEnter()
    {
        this.CoverHud();
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, true));
    }

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, false));
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public override bool OnBackPressed()
    {
        OnClickBack();
        return true;
    }

    public void OnClickBack()
    {
        if (!this.Exists())
            return;
        CloseView(false);
        DataOrNew<BackBtnViewData>().Action?.Invoke();
    }
}
