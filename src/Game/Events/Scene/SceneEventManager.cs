/// <summary>Stages the events of the town.</summary>
[StandIn]
public sealed class SceneEventManager : QTK.Singleton<SceneEventManager>
{
    SceneEventManager() { }

    public void SetEventBubbleActive(bool isShow) { }
}
