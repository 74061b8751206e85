using QTK;

/// <summary>Asks the open view to show something.</summary>
public sealed class ExecuteFunctionCmd : GuideDataCmd<ExecuteFunctionData>
{
    protected override void Run() => EventManager.Instance.DispatchEvent(UserEventType.GUIDE_EXECUTE_FUNCTION, data.FunctionType);
}
