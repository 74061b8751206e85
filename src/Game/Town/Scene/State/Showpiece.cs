using QTK;

/// <summary>
/// While a look is chosen, and until what was built has been seen, the picture belongs to it: people step aside, and so does whatever
/// <see cref="MakesRoom"/>.
/// </summary>
public static class Showpiece
{
    public const float FadeSeconds = 0.2f;

    static Holds shows = new();

    static Showpiece() => Frame.Resetting += static () => shows = new();

    public static bool IsShown => shows.IsHeld;

    public static void Show(object holder) => shows.Hold(holder);

    /// <summary>The others come back when the player has had his look.</summary>
    public static void Leave(object holder) => TimeToLook.Then(() => shows.Release(holder));

    /// <summary>One tick's step towards being out of the picture, or back in it.</summary>
    internal static void Fade(CanvasGroup veil, bool isHidden)
        => veil.Alpha = Math.Clamp(veil.Alpha + (isHidden ? -Clock.Delta : Clock.Delta) / FadeSeconds, 0, 1);
}
