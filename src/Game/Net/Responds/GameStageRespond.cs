/// <summary>The main line's stage.</summary>
public sealed class GameStageRespond : IRespond
{
    /// <summary>
    /// SyncServerDataToLocal reads the value only when this step runs, so a stage reached since the
    /// login counts.
    /// </summary>
    public void Process(object data) => Player.gameDataModel.SyncGameStageServerData(data);
    public void SpecialProcess(object data) => Player.gameDataModel.DataConflictChange(data);
    public object Toobtain() => Player.gameDataModel.GetGameStageDataToServer();
}
