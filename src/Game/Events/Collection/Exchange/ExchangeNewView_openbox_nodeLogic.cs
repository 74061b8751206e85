using QTK;

/// <summary>The market's box jumps to the middle and bursts open.</summary>
[PrefabPath("ExchangeNewView_openbox_node")]
public sealed class ExchangeNewView_openbox_nodeLogic : BaseViewLogic, IBaseViewCounter
{
    public Transform openBoxNode;

    /// <summary>A level only hides it: the player still sees what he got, once he is home.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        if (DataOrNew<ExchangeNewView_openbox_nodeData>().starItem is { } start && start.Exists())
            openBoxNode.Position = start.Position with { Z = openBoxNode.Position.Z };
        openBoxNode.LocalJumpTo(new(0, -200, 0), 250, 1, 0.5);
        AudioManager.Instance.PlayEffect("sound_main_renwu_baoxiangkaiqi");
    }

    public override bool OnBackPressed() => true;

    /// <summary>The dialog that follows lets the pop-ups go on.</summary>
    public void CloseCountCallBack() { }

    public void OnOpen() => DataOrNew<ExchangeNewView_openbox_nodeData>().openCallBack?.Invoke();
    public void OnFinish() => CloseView(false);
}
