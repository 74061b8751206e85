namespace QTK;

/// <summary>Which family of managers the game is built for. On a computer our own phone stands behind them.</summary>
public static class Platform
{
    public static readonly bool IsAndroid = true, IsEditor, IsiOS, IsStandardAlone;
}
