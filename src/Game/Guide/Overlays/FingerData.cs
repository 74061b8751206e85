/// <summary>How a pointer stands at its target.</summary>
public sealed class FingerData
{
    /// <summary>Degrees, clockwise. At 0 the pointer is <see cref="Distance"/> below its target.</summary>
    public float Angle;
    public float Distance;
    public FingerType Type;
    public Vector3 offset;
    /// <summary>It is out of the way while the player swipes.</summary>
    public bool AutoHide;
    /// <summary>It draws <see cref="PathWord"/> over the wheel.</summary>
    public bool IsPlayMoveAnim;
    public string PathWord = "";
}
