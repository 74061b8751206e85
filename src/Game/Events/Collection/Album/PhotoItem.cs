/*
 * Shows one album entry as a photo or a character, depending on the owner's currentPhotoType.
 * UpdateData fills the cell and keeps owner and entry; a tap hands the cell to the owner's Open,
 * which reads albumVO and takes the New tag off.
 */
using QTK;

/// <summary>A photo or a character on a page of the album. Somebody whom the player has yet to meet is a silhouette.</summary>
public sealed class PhotoItem : Component
{
    public GameObject story, character, newObj, unlockbg;
    public Image albumImg, characterImg, silhouetteImg;
    public GameObject silhouetteBg;
    public Text nameTxt_alb, nameTxt_cha;

    [NotCopied] public AlbumCollectionVO albumVO;

    AlbumCollectionLogic album;

    public void UpdateData(AlbumCollectionLogic owner, AlbumCollectionVO entry)
    {
        (album, albumVO) = (owner, entry);
        bool isOpen = entry.state != PhotoState.NotOpen;
        story.SetActive(owner.currentPhotoType == PhotoType.Album);
        character.SetActive(owner.currentPhotoType == PhotoType.Character);
        SetNewTag(entry.state == PhotoState.New);
        // Relies on story having been switched just above. A locked photo still shows its name,
        // whereas a locked character shows the NotOpen text.
        if (story.ActiveSelf)
        {
            unlockbg.SetActive(!isOpen);
            albumImg.SetSelfActive(isOpen);
            // Null clears the picture that a reused cell had before.
            albumImg.Sprite = isOpen ? owner.resLoader.LoadSprite(entry.photoVO.PicName) : null;
            nameTxt_alb.Value = AlbumCharacterDetails.TextOf(entry.photoVO.EnName);
            return;
        }
        var row = entry.characterVO;
        silhouetteBg.SetActive(!isOpen);
        characterImg.SetSelfActive(isOpen);
        (isOpen ? characterImg : silhouetteImg).Sprite = owner.resLoader.LoadSprite(isOpen ? row.PicPortrait + "_bg" : row.PicPortrait);
        nameTxt_cha.Value = isOpen ? AlbumCharacterDetails.TextOf(row.EnName) : LocalizedLang.GetUIValueByKey(LangTypeKey.NotOpen);
    }

    public void SetNewTag(bool active) => newObj.SetActive(active);
    /// <summary>
    /// Needs an earlier UpdateData, which sets album.
    /// </summary>
    public void ClickAlbum() => album.Open(this);
}
