/// <summary>
/// Tells the rabbit's view how it was opened; its icon passes ByPlayer.
/// </summary>
public sealed class EasterViewData
{
    public const int ByPlayer = 2;

    public int state;
}
