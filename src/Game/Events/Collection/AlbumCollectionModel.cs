using QTK;

/// <summary>The album of photographs.</summary>
[StandIn]
public class AlbumCollectionModel : BaseModel
{
    /// <summary>Everybody whom the player has met.</summary>
    public List<IAlbumCharacterVO> GetAllCollectionCharacter() => [.. StaticDataManager.instance.AlbumCharacterMap.list];
}
