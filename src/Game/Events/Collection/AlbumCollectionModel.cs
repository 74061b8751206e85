/*
 * Lists each row of the character table as met, in a new list, whatever the player has done; the
 * server's data is taken without effect, and null is handed out for it.
 */
using QTK;

/// <summary>The album of photographs.</summary>
[StandIn]
public class AlbumCollectionModel : BaseModel
{
    /// <summary>Everybody whom the player has met.</summary>
    public List<IAlbumCharacterVO> GetAllCollectionCharacter() => [.. StaticDataManager.instance.AlbumCharacterMap.list];
    public void SyncServerPhotoData(object data) { }
    public void SyncServerCharacterData(object data) { }
    public void DataConflictChangePhoto(object data) { }
    public void DataConflictChangeCharacter(object data) { }
    public object GetPhotoDataToServer() => null;
    public object GetCharacterDataToServer() => null;
}
