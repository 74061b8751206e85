/// <summary>The player's name.</summary>
public sealed class NickNameRespond : IRespond
{
    /// <summary>
    /// It goes to the same model as HeadIconRespond, yet either key can arrive in an archive
    /// without the other.
    /// </summary>
    public void Process(object data) => Player.userDataModel.SyncNickNameServerData(data);
    public void SpecialProcess(object data) => Player.userDataModel.DataConflictChangeNick(data);
    public object Toobtain() => Player.userDataModel.GetNickNameDataToServer();
}
