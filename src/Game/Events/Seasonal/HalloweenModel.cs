/// <summary>The Halloween event.</summary>
[StandIn]
public class HalloweenModel : ActivityBaseDataModel
{
    [StandIn] public int GetHalloweenProgressNum() => 0;
    [StandIn] public void SetHalloweenProgressNum(int num, int dotType, int oldProgress, int addValue) { }
}
