/// <summary>The picker on a costume that a ranking gives: to look at before, and to put in its place after.</summary>
public class CosplayChoose_Ranking : CosplayPreviewSource
{
    public override void InitBtn()
    {
        if (previewCosplayId >= Newest)
            view.CloseBtn.SetSelfActive(cosplayCount > 1);
        else if (IsLookOnly)
            view.OkBtn.SetSelfActive(false);
    }

    public override void UpdateConfirmBtn(ITownCosplayItem row) => view.OkBtn.SetSelfActive(!IsLookOnly);

    public override void OnExit()
    {
        if (view.isClose)
            closeCallBack?.Invoke(0);
    }
}
