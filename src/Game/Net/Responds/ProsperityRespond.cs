/// <summary>The level of prosperity.</summary>
public sealed class ProsperityRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().prosperityLevelModel.SyncProsperityLevelServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().prosperityLevelModel.SaveProsperityLevelToServer();
    public object Toobtain() => ObjectManager.GetInstance().prosperityLevelModel.GetProsperityLevelDataToServer();
}
