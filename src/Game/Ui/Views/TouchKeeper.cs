namespace QTK;

/// <summary>Gives touches back when whoever kept them away is gone without letting go.</summary>
public sealed class TouchKeeper : Component
{
    protected override void OnFrame() => ViewManager.Instance.ApplyHolds();
}
