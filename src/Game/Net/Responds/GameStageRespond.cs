/// <summary>The main line's stage.</summary>
public sealed class GameStageRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().gameDataModel.SyncGameStageServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().gameDataModel.DataConflictChange(data);
    public object Toobtain() => ObjectManager.GetInstance().gameDataModel.GetGameStageDataToServer();
}
