/// <summary>
/// Offers one debug button that makes sceneEventModel clear its event data.
/// </summary>
[OptionCategory("<color=#00ff00>事件系统</color>", "Town events")]
public sealed class SceneEventOptions : DeveloperOptions
{
    [Option("清数据", "Forget the event")] public void ClearSceneEvent() => Player.sceneEventModel.ClearSceneEvent_Debug();
}
