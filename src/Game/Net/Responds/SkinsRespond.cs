/// <summary>The look that each slot shows.</summary>
public sealed class SkinsRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().cosplayDataModel.SyncSlotCosplayServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().townModel.DataConflictChangeSkin(data);
    public object Toobtain() => ObjectManager.GetInstance().townModel.GetSlotCosplayDataToServer();
}
