/// <summary>
/// MoveCameraCmd takes X and Y of Points and casts the number in Ease.
/// </summary>
public sealed class MoveCameraData
{
    public Vector3 Points;
    public float Scale = 1;
    public float Time = 1;
    public int Ease;
}
