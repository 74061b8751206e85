/// <summary>
/// Tells the dining car screen how it was opened and whether to reset the auto-pop count.
/// </summary>
public enum DiningCarViewShowType { NONE, SETTLEMENT = 100 }

public sealed class DiningCarViewData
{
    public const int FromTown = 3;

    public int state;
    /// <summary>A <see cref="DiningCarViewShowType"/>.</summary>
    public int showType;
}
