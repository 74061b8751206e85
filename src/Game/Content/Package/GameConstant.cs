public static class GameConstant
{
    /// <summary>How dark it is behind a dialog.</summary>
    public const float BlackMaskDefaultAlpha = 0.6f;
}
