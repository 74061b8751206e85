using QTK;

/// <summary>Keeps the player's hands off while an answer is awaited, and never for longer than its time.</summary>
[PrefabPath("NetLoadingView")]
public sealed class NetLoadingViewLogic : BaseViewLogic
{
    public Image imgLoadingIcon;

    [NotCopied] public NetLoadingViewData Data;

    internal static void Show(float? seconds = null) => ViewManager.Instance.ShowView<NetLoadingViewLogic>(
        seconds is { } most ? new NetLoadingViewData { waitLoadingTime = most } : null, ViewManager.ViewLayer.MESSAGE, false);

    public override void OnEnter()
    {
        Data = DataOrNew<NetLoadingViewData>();
        this.After(Data.waitLoadingTime, () => CloseView(false));
        AddEventListener(EventManager.EVENT_PURCHASE_COMPLETE, (_, _) => CloseView(false));
        AddEventListener(UserEventType.CLOSE_NET_LOADING_VIEW, (_, _) => CloseView(false));
    }

    public override bool OnBackPressed() => true;
}
