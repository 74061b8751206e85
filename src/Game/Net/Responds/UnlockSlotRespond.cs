/// <summary>The looks that the player owns.</summary>
public sealed class UnlockSlotRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().cosplayDataModel.SyncCosplayServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().cosplayDataModel.DataConflictChangeSlot(data);
    public object Toobtain() => ObjectManager.GetInstance().cosplayDataModel.GetCosplayDataToServer();
}
