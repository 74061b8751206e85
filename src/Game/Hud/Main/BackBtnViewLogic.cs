using QTK;

/// <summary>Nothing but a way back, while the town shows a preview.</summary>
[PrefabPath("BackBtnView")]
public sealed class BackBtnViewLogic : BaseViewLogic, IBaseViewCounter
{
    public override void OnEnter() => this.CoverHud();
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
