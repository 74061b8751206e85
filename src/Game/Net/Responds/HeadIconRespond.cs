/// <summary>The player's picture.</summary>
public sealed class HeadIconRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().userDataModel.SyncHeadServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().userDataModel.DataConflictChangeHead(data);
    public object Toobtain() => ObjectManager.GetInstance().userDataModel.GetHeadIdDataToServer();
}
