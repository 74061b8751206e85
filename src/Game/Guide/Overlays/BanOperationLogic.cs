using QTK;

/// <summary>Keeps the player from swiping over the wheel for a moment.</summary>
[PrefabPath("BanOperation")]
public sealed class BanOperationLogic : BaseViewLogic
{
    public override void OnEnter()
    {
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);
        this.After(DataOrNew<BanOperationData>().count * 0.2, () => CloseView(false));
    }

    public override void OnExit() => DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);
}
