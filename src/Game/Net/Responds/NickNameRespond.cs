/// <summary>The player's name.</summary>
public sealed class NickNameRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().userDataModel.SyncNickNameServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().userDataModel.DataConflictChangeNick(data);
    public object Toobtain() => ObjectManager.GetInstance().userDataModel.GetNickNameDataToServer();
}
