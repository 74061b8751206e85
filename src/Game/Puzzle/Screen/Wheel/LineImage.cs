/// <summary>The bar between two chosen letters, or between the last one and the finger.</summary>
public sealed class LineImage : Component
{
    const float Thickness = 25;
    /// <summary>What lies below the letters' discs. The picture itself reaches over it at both ends.</summary>
    const float Hidden = 38;

    public Image ImageLine;

    /// <summary>Lays the bar from one rectangle to another with the same parent.</summary>
    public void DrawLine(RectTransform pa, RectTransform pb)
    {
        var way = pb.AnchoredPosition - pa.AnchoredPosition;
        var t = RectTransform;
        t.LocalPosition = pa.LocalPosition;
        t.LocalEulerAngles = new(0, 0, -GetAngle(pa, pb));
        t.SizeDelta = new(Thickness, MathF.Max(1, way.Length() - Hidden));
        t.AnchoredPosition += way / 2;
    }

    /// <summary>Degrees from the way between them to straight down, to the left.</summary>
    public float GetAngle(RectTransform pa, RectTransform pb)
    {
        var way = pb.Position - pa.Position;
        return MathF.Atan2(-way.X, -way.Y) * 180 / MathF.PI;
    }
}
