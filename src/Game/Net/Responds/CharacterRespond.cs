/// <summary>The people whom the player has met.</summary>
public sealed class CharacterRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().albumCollectionModel.SyncServerCharacterData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().albumCollectionModel.DataConflictChangeCharacter(data);
    public object Toobtain() => ObjectManager.GetInstance().albumCollectionModel.GetCharacterDataToServer();
}
