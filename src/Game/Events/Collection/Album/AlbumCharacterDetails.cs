using QTK;

/// <summary>The card of somebody whom the player has met.</summary>
public sealed class AlbumCharacterDetails : Component
{
    public Image characterImg;
    public Text characterNameTxt, signatureTxt, occupationTxt, archivesTxt;

    /// <summary>With the names that the player gave to the heroine and the dog.</summary>
    public static string TextOf(string key) => key.IsNullOrEmpty() ? "" : StoryTools.WithNames(LocalizedLang.GetUIValueByKey(key));

    public void UpdateData(ResLoader resLoader, IAlbumCharacterVO row)
    {
        characterImg.Sprite = resLoader.LoadSprite(row.PicPortrait + "_bg");
        (characterNameTxt.Value, signatureTxt.Value) = (TextOf(row.EnName), TextOf(row.Signature));
        (occupationTxt.Value, archivesTxt.Value) = (TextOf(row.Profession), TextOf(row.File));
    }
}
