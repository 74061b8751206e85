/// <summary>How an edited word turns.</summary>
public sealed class RotateParam : EditParam
{
    public int Angle;
    /// <summary>Clockwise.</summary>
    public bool IsClick;
}
