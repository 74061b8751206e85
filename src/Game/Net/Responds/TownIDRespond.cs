/// <summary>The area whose looks are being collected.</summary>
public sealed class TownIDRespond : IRespond
{
    /// <summary>
    /// The opened chests under CurrentTownReward belong to this area, so a change to one key must
    /// keep the other fitting.
    /// </summary>
    public void Process(object data) => Player.cosplayDataModel.SyncTownIDServerData(data);
    public void SpecialProcess(object data) => Player.cosplayDataModel.DataConflictChangeTownID(data);
    public object Toobtain() => Player.cosplayDataModel.GetTownIDDataToServer();
}
