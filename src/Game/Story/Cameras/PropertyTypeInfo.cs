/// <summary>
/// Kinds of curve value; CurveData keeps the number, so order matters.
/// </summary>
public enum PropertyTypeInfo { Color, Double, Float, Int, Long, None, Quaternion, Vector2, Vector3, Vector4 }
