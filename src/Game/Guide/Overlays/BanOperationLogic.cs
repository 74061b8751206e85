using QTK;

/// <summary>Rests the wheel for a moment.</summary>
[PrefabPath("BanOperation")]
public sealed class BanOperationLogic : LevelDialogLogic
{
    public override void OnEnter()
    {
        base.OnEnter();
        Tween.After(DataOrNew<BanOperationData>().count * 0.2, () => CloseView(false)).SetTarget(this);
    }
}
