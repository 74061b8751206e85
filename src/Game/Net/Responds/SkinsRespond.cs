/// <summary>The look that each slot shows.</summary>
public sealed class SkinsRespond : IRespond
{
    public void Process(object data) => Player.cosplayDataModel.SyncSlotCosplayServerData(data);
    /// <summary>
    /// Process writes to cosplayDataModel, but this and Toobtain use townModel, so both models must
    /// agree on the value's form.
    /// </summary>
    public void SpecialProcess(object data) => Player.townModel.DataConflictChangeSkin(data);
    public object Toobtain() => Player.townModel.GetSlotCosplayDataToServer();
}
