/// <summary>
/// Gives callers one fixed text and keeps no state.
/// </summary>
[StandIn]
public static class ABTest
{
    public static string gamePlayName => "";
}
