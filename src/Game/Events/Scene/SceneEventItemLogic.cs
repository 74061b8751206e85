using QTK;

/// <summary>A town event in a list. The task list makes it from the view "SceneEventItem", 516 by 190.</summary>
[StandIn]
public sealed class SceneEventItemLogic : Component
{
    public void init(ISceneEventVO eventVO, BaseViewLogic logic, float buff_time, float buff_prosperity, int eventlevel) { }
}
