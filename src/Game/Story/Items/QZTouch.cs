/// <summary>Follows a single finger that does not touch the interface.</summary>
public static class QZTouch
{
    /// <summary>
    /// The id of the finger that last passed TouchBegin, and 0 again after a reset.
    /// </summary>
    public static int curTouch;

    static QZTouch() => Frame.Resetting += static () => curTouch = 0;

    /// <summary>
    /// Looks at the first touch alone, and is true only while that touch is in its Began phase.
    /// </summary>
    public static bool CheckGuiRaycastObjects() => Input.Touches is [{ Phase: TouchPhase.Began } first, ..] && Pointers.IsOverInterface(first.FingerId);

    public static bool TouchBegin()
    {
        // The pattern asks for exactly one touch: a second finger starts nothing and leaves
        // curTouch as it was.
        if (CheckGuiRaycastObjects() || Input.Touches is not [{ Phase: TouchPhase.Began } only])
            return false;
        curTouch = only.FingerId;
        return true;
    }

    public static bool TouchIng() => Input.Touches is [{ Phase: TouchPhase.Moved } first, ..] && first.FingerId == curTouch;
    public static bool TouchEnd() => Input.Touches is [{ Phase: TouchPhase.Ended } first, ..] && first.FingerId == curTouch;
    public static Vector2 getTouchPosition() => curTouch < Input.TouchCount ? Input.Touches[curTouch].Position : Vector2.Zero;
}
