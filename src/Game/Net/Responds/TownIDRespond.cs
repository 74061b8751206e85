/// <summary>The area whose looks are being collected.</summary>
public sealed class TownIDRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().cosplayDataModel.SyncTownIDServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().cosplayDataModel.DataConflictChangeTownID(data);
    public object Toobtain() => ObjectManager.GetInstance().cosplayDataModel.GetTownIDDataToServer();
}
