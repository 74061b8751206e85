/// <summary>
/// Tells the board how it was opened, for its opening report.
/// </summary>
public sealed class RichmanViewData
{
    public const int FromIcon = 2;

    public int state;
}
