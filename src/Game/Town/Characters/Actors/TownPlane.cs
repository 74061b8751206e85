/// <summary>The tilted ground that actors stand on. What lies further up the screen lies deeper, so a way up takes longer than it looks.</summary>
public static class TownPlane
{
    /// <summary>The tilt in degrees.</summary>
    public const float X_ROTATE = -30;

    static readonly float depth = MathF.Tan(float.DegreesToRadians(X_ROTATE + 90));
    static readonly float squeeze = MathF.Cos(float.DegreesToRadians(X_ROTATE));

    public static Vector3 At(float x, float y) => new(x, y, y * depth);

    /// <summary>The facing, from 0 to 360, of somebody who has turned so many degrees about the plane's own axis.</summary>
    public static float FacingOf(float turn)
    {
        var (sin, cos) = double.SinCosPi(turn / 180.0);
        return FacingTowards(new((float)sin, (float)cos * squeeze));
    }

    /// <summary>Degrees clockwise from up the screen.</summary>
    public static float FacingTowards(Vector2 direction) => (float)(Math.Atan2(direction.X, direction.Y) * 180 / Math.PI + 360) % 360;
}
