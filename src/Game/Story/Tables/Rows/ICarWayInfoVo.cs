/// <summary>A lane that cars drive along. Points are written "x;y;z".</summary>
public sealed class ICarWayInfoVo : IStoryBaseData
{
    public int ID;
    public string WayName = "";
    public string RejectWay = "";
    public string BornPoint = "";
    public string ToPoint = "";
    public float MoveTime;
    public string AniName = "";
}
