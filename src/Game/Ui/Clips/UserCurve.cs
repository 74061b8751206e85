/// <summary>A curve that a template brings along, found by the name of its object.</summary>
public sealed class UserCurve : Component
{
    public string curveName = "curve";
    public AnimationCurve curve;
}
