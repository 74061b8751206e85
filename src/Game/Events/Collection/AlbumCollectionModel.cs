using QTK;

/// <summary>The album of photographs. Closed for now.</summary>
public class AlbumCollectionModel : BaseModel
{
    /// <summary>Everybody whom the player has met.</summary>
    public List<IAlbumCharacterVO> GetAllCollectionCharacter() => [];
}
