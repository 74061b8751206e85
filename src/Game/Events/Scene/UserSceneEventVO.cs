[StandIn]
public class UserSceneEventVO : QTK.BaseVO
{
    public int CurSceneEventRestID;
    public long EventTime_Duration;
}
