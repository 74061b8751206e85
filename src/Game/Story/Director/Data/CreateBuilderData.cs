/// <summary>
/// CreateBuilderCmd puts buildId into its message as a plain number.
/// </summary>
public sealed class CreateBuilderData
{
    public int buildId = -1;
}
