namespace QTK;

public static partial class Display
{
    /// <summary>Turns on what only a developer wants to read.</summary>
    public static bool isDebug;
}
