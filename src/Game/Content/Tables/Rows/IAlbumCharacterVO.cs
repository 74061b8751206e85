/// <summary>Somebody to know.</summary>
public sealed class IAlbumCharacterVO
{
    public int CharacterID;
    [TextKey] public string EnName = "";
    /// <summary>Its background is called the same with "_bg" at the end.</summary>
    [Picture] public string PicPortrait = "";
    [TextKey] public string Signature = "";
    [TextKey] public string Profession = "";
    [TextKey] public string File = "";
}
