using QTK;

/// <summary>A photo or a character in the album.</summary>
public sealed class AlbumCollectionVO : BaseVO
{
    public int ID;
    public PhotoState state;
    public IAlbumPhotoVO photoVO;
    public IAlbumCharacterVO characterVO;
}
