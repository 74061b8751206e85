using QTK;

/// <summary>
/// Something new is in the picture: a piece that was built, won or bought, or home itself. Whatever opens, speaks or moves the camera by itself
/// waits here until the player has had a moment to look. The moment begins anew with each new thing.
/// </summary>
public static class TimeToLook
{
    /// <summary>How long it stands there whole, and still.</summary>
    public const float Seconds = 1.3f;
    /// <summary>A reveal that breaks off keeps nobody waiting for longer.</summary>
    const float LongestReveal = 3;
    /// <summary>A reveal may end at any time, so whoever waits asks again this often.</summary>
    const float AskEvery = 0.05f;

    static double end;

    static TimeToLook() => Frame.Resetting += static () => end = 0;

    public static bool IsOver => Clock.Time >= end;

    /// <summary>Its parts begin to come, or the curtain begins to rise: <see cref="Begin"/> follows when all of it can be seen.</summary>
    public static void Expect() => end = Clock.Time + LongestReveal + Seconds;

    /// <summary>It can be seen, from now on.</summary>
    public static void Begin() => end = Clock.Time + Seconds;

    /// <summary>Goes on at once when there is nothing new, else after the moment. The call always comes, whatever view or place goes meanwhile.</summary>
    public static void Then(Action next)
    {
        if (IsOver)
            next();
        else
            Tween.After(Math.Min(end - Clock.Time, AskEvery), () => Then(next));
    }
}
