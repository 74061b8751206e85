/// <summary>The level of prosperity.</summary>
public sealed class ProsperityRespond : IRespond
{
    public void Process(object data) => Player.prosperityLevelModel.SyncProsperityLevelServerData(data);
    /// <summary>
    /// The argument is not used: the model saves the level it holds, so the server's value has no
    /// say here.
    /// </summary>
    public void SpecialProcess(object data) => Player.prosperityLevelModel.SaveProsperityLevelToServer();
    public object Toobtain() => Player.prosperityLevelModel.GetProsperityLevelDataToServer();
}
