namespace QTK;

/// <summary>Actions that wait for each other, wherever they come from.</summary>
[MonoSingletonPath("[ActionKit]/ActionQueue")]
public sealed class ActionQueue : Component, ISingleton
{
    readonly List<IAction> mActions = [];

    public static void Append(IAction action) => MonoSingletonProperty<ActionQueue>.Instance.mActions.Add(action);

    public void OnSingletonInit() { }

    protected override void OnFrame()
    {
        if (mActions.Count > 0 && mActions[0].Execute(Clock.Delta))
            mActions.RemoveAt(0);
    }
}
