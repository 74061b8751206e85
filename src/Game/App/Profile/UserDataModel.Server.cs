using System.Globalization;

/// <summary>The player's name and picture, and the dog's name, as the game's server keeps them.</summary>
public sealed partial class UserDataModel
{
    public void SyncHeadServerData(object data) => Change(ref userDataVo.characterID, Convert.ToInt32(data, CultureInfo.InvariantCulture));
    public void SyncNickNameServerData(object data) => Change(ref userDataVo.userName, Convert.ToString(data, CultureInfo.InvariantCulture));
    public void SyncPetNameByServer() => Change(ref userDataVo.petName, ServerManager.Instance.GetServerItem(ServerKey.PetName) ?? PetName);

    /// <summary>The player's own choice replaces the server's.</summary>
    public void DataConflictChangeHead(object data) => SaveHeadToServer(CharacterID);
    public void DataConflictChangeNick(object data) => SaveNickNameToServer(UserName);

    public object GetHeadIdDataToServer() => CharacterID;
    public object GetNickNameDataToServer() => UserName;
    public void SaveHeadToServer(int id) => ServerManager.Instance.UpdateDataToServer(ServerKey.HeadIconID, id);
    public void SaveNickNameToServer(string name) => ServerManager.Instance.UpdateDataToServer(ServerKey.NickName, name);
}
