/// <summary>The parts of the maps that are open.</summary>
public sealed class OpenAreaRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().townModel.SyncOpenAreaServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().townModel.DataConflictChange(data);
    public object Toobtain() => ObjectManager.GetInstance().townModel.GetOpenAreaData();
}
