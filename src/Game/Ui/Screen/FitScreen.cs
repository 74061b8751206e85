namespace QTK;

/// <summary>Moves a full panel's upper and lower edge away from notches and round corners, and keeps room for what lies below the game.</summary>
public sealed class FitScreen : Component, INeedsRect
{
    /// <summary>The room that the views' layers keep for a banner: none lies below the game on a computer.</summary>
    public const float LayerBannerHeight = 0;

    const int Top = 0;
    const int Bottom = 2;

    /// <summary>What the device keeps for itself: top, second, bottom, fourth edge. Null until it is first asked for.</summary>
    public static List<float> safeList;

    public EFitType FitType;
    public bool DoUp;
    public bool DoBottom;
    public float BannerHeight = 40;

    static FitScreen() => Frame.Resetting += static () => safeList = null;

    public static List<float> GetSafeAreaList() => safeList ??= FeatureHooks.SafeArea();
    public static float GetTopSafeArea() => GetSafeAreaList()[Top];
    /// <summary>How far the fitted layers end above the stage's lower edge.</summary>
    public static float GetBottomSafeArea() => GetSafeAreaList()[Bottom] + LayerBannerHeight;

    protected override void OnStart()
    {
        float sign = FitType == EFitType.OUT ? 1 : -1;
        if (DoUp)
            RectTransform.OffsetMax += new Vector2(0, sign * GetTopSafeArea());
        if (DoBottom)
            RectTransform.OffsetMin -= new Vector2(0, sign * (GetSafeAreaList()[Bottom] + BannerHeight));
    }
}
