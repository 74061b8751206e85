namespace QTK;

/// <summary>Moves a full panel's upper and lower edge away from notches and round corners, and keeps room for what lies below the game.</summary>
public sealed class FitScreen : Component, INeedsRect
{
    const int Top = 0;
    const int Bottom = 2;
    const float DefaultBannerHeight = 40;

    /// <summary>What the device keeps for itself: top, second, bottom, fourth edge. A window has no notch; who has one fills it in.</summary>
    public static List<float> safeList = [0, 0, 0, 0];

    public EFitType FitType;
    public bool DoUp;
    public bool DoBottom;
    public float BannerHeight = DefaultBannerHeight;

    public static List<float> GetSafeAreaList() => safeList;
    public static float GetTopSafeArea() => safeList[Top];
    public static float GetBottomSafeArea() => safeList[Bottom] + DefaultBannerHeight;

    protected override void OnStart()
    {
        float sign = FitType == EFitType.OUT ? 1 : -1;
        if (DoUp)
            RectTransform.OffsetMax += new Vector2(0, sign * safeList[Top]);
        if (DoBottom)
            RectTransform.OffsetMin -= new Vector2(0, sign * (safeList[Bottom] + BannerHeight));
    }
}
