/// <summary>How the camera's place or its zoom changes over the story's time.</summary>
public sealed class CurveData
{
    public const string Position = "Transform";
    public const string Zoom = "CameraSettingBehavior";

    public string PropertyName = "";
    public bool IsProperty;
    /// <summary>A <see cref="PropertyTypeInfo"/>.</summary>
    public int PropertyType;
    /// <summary>The zoom, or x.</summary>
    [NonSerialized] public AnimationCurve Curve1;
    /// <summary>y.</summary>
    [NonSerialized] public AnimationCurve Curve2;
    public string Type = "";
}
