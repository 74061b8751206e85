namespace QTK;

/// <summary>What an entry of the asset tables stands for.</summary>
public static class ResType
{
    public const short AssetBundle = 0;
    public const short ABAsset = 1;
    public const short ABScene = 2;
    /// <summary>Comes with the game, under the path of the entry.</summary>
    public const short Internal = 3;
    /// <summary>A picture in the atlas or texture that the entry depends on.</summary>
    public const short Sprite = 4;
}
