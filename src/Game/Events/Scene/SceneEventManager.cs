/// <summary>Stages the events of the town.</summary>
[StandIn]
public sealed class SceneEventManager : QTK.Singleton<SceneEventManager>
{
    SceneEventManager() { }

    public void InitEvent() { }
    public bool IsInFrustum(Vector3 worldPosition) => TownCamera.Current?.m_camera.Sees(new Rect(worldPosition.X, worldPosition.Y, 0, 0)) ?? false;
    public void SetEventBubbleActive(bool isShow) { }
}
