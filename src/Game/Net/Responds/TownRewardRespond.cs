/// <summary>That area's chests that have been opened.</summary>
public sealed class TownRewardRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().cosplayDataModel.SyncTownRewardServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().cosplayDataModel.DataConflictChangeTownReward(data);
    public object Toobtain() => ObjectManager.GetInstance().cosplayDataModel.GetTownRewardDataToServer();
}
