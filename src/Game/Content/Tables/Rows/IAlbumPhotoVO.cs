/// <summary>A photo to collect.</summary>
public sealed class IAlbumPhotoVO
{
    public int PhotoID;
    [TextKey] public string EnName = "";
    [Picture] public string PicName = "";
    public int Type;
}
