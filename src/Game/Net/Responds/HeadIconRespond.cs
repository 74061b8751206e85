/// <summary>The player's picture.</summary>
public sealed class HeadIconRespond : IRespond
{
    public void Process(object data) => Player.userDataModel.SyncHeadServerData(data);
    /// <summary>
    /// Picture and name share one model but have separate keys, so each needs its own conflict
    /// method there.
    /// </summary>
    public void SpecialProcess(object data) => Player.userDataModel.DataConflictChangeHead(data);
    public object Toobtain() => Player.userDataModel.GetHeadIdDataToServer();
}
