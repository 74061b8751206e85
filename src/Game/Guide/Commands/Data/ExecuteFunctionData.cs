/// <summary>
/// Holds the value sent with GUIDE_EXECUTE_FUNCTION; unset, it is Function_TEST.
/// </summary>
public sealed class ExecuteFunctionData
{
    public ExecuteFunctionType FunctionType;
}
