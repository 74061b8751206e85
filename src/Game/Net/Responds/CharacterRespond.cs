/// <summary>The people whom the player has met.</summary>
public sealed class CharacterRespond : IRespond
{
    /// <summary>
    /// The album model keeps the photos too, under another key, so this call has to stay with the
    /// people.
    /// </summary>
    public void Process(object data) => Player.albumCollectionModel.SyncServerCharacterData(data);
    public void SpecialProcess(object data) => Player.albumCollectionModel.DataConflictChangeCharacter(data);
    public object Toobtain() => Player.albumCollectionModel.GetCharacterDataToServer();
}
