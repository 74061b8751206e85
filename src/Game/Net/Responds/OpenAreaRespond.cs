/// <summary>The parts of the maps that are open.</summary>
public sealed class OpenAreaRespond : IRespond
{
    public void Process(object data) => Player.townModel.SyncOpenAreaServerData(data);
    public void SpecialProcess(object data) => Player.townModel.DataConflictChange(data);
    public object Toobtain() => Player.townModel.GetOpenAreaData();
}
