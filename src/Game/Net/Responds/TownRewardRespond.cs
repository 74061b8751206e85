/// <summary>That area's chests that have been opened.</summary>
public sealed class TownRewardRespond : IRespond
{
    /// <summary>
    /// Whether the area's id is applied before this follows the order of the archive's entries, not
    /// that of RespondDic.
    /// </summary>
    public void Process(object data) => Player.cosplayDataModel.SyncTownRewardServerData(data);
    public void SpecialProcess(object data) => Player.cosplayDataModel.DataConflictChangeTownReward(data);
    public object Toobtain() => Player.cosplayDataModel.GetTownRewardDataToServer();
}
