/// <summary>The looks that the player owns.</summary>
public sealed class UnlockSlotRespond : IRespond
{
    /// <summary>
    /// SyncServerDataToLocal applies owned looks while the game goes on, but skips the shown ones
    /// that SkinsRespond handles.
    /// </summary>
    public void Process(object data) => Player.cosplayDataModel.SyncCosplayServerData(data);
    public void SpecialProcess(object data) => Player.cosplayDataModel.DataConflictChangeSlot(data);
    public object Toobtain() => Player.cosplayDataModel.GetCosplayDataToServer();
}
