/// <summary>Items and cooked food.</summary>
public sealed class GoodsRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().itemDataModel.SyncServerData(data, true);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().itemDataModel.DataConflictChange(data);
    public object Toobtain() => ObjectManager.GetInstance().itemDataModel.GetItemDataToServer();
}
