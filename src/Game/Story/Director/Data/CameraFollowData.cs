/// <summary>
/// isWait and moveTime count only when FollowType is 0.
/// </summary>
public sealed class CameraFollowData
{
    public int chaId = -1;
    public bool isWait = true;
    public float moveTime = 2;
    public int FollowType;
}
