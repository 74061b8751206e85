/// <summary>A target and the hole around it.</summary>
public sealed class SpotlightData : GuideObjectData
{
    public SpotlightType SpotType;
    /// <summary>A circle's radius beyond the target, if <see cref="IsSetRatio"/>; the width of a closing rectangle divided by its height.</summary>
    public float Ratio;
    public Vector3 offset;
    public bool IsSetRatio;
}
