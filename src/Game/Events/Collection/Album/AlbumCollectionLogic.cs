using QTK;

/// <summary>The album's pages, nine entries on each, and the large photo or the card that a tap on one opens.</summary>
public sealed class AlbumCollectionLogic : Component
{
    public const int PageSize = 9;

    const string PhotoTemplate = "AlbumPhotoShow";
    const float PhotoSeconds = 0.3f;
    const float LongestSide = 500;

    public FlipPageListView Pages;
    public Transform tipCanvans;
    public GameObject Tip;
    /// <summary>Lies behind the detail and closes it.</summary>
    public GameObject albumBigPicParent;
    public GameObject photoBigPicImg;
    public Text photoName;
    public AlbumCharacterDetails albumCharacterDetails;

    [NotCopied] public PhotoType currentPhotoType;
    /// <summary>A detail is on its way in or out.</summary>
    [NotCopied] public bool isOpening;

    internal ResLoader resLoader;
    Action<Action> closePhotoAction;

    static AlbumCollectionModel Album => Player.albumCollectionModel;
    CanvasGroup Detail => albumBigPicParent.GetOrAdd<CanvasGroup>();

    /// <summary>Puts up a photo that develops before the player's eyes.</summary>
    /// <returns>What takes it down and then calls back; null when there is none.</returns>
    public static Action<Action> CreaePhotoShowBonix(GameObject parent, string picName, ResLoader resLoader)
    {
        if (!parent.Exists() || picName.IsNullOrEmpty() || resLoader is null)
            return null;
        if (resLoader.LoadSync<GameObject>(PhotoTemplate) is not { } template)
        {
            Log.E("[Album] there is no view " + PhotoTemplate);
            return null;
        }
        var shown = Instantiate(template, parent.Transform);
        var photo = shown.Transform.FindChildRecursion("Photo").GetComponent<Image>();
        photo.Sprite = resLoader.LoadSprite(picName);
        var size = photo.PreferredSize;
        ((RectTransform)photo.Transform.Parent).SizeDelta = size * LongestSide / MathF.Max(1, MathF.Max(size.X, size.Y)) - photo.RectTransform.SizeDelta;
        var puppet = shown.GetComponent<Puppet>();
        puppet.SetAnimation(0, "begin", false);
        return done =>
        {
            if (puppet.Exists())
                puppet.SetAnimation(0, "over_1", false);
            Tween.After(PhotoSeconds, () =>
            {
                Destroy(shown);
                resLoader.ReleaseRes(PhotoTemplate);
                done?.Invoke();
            });
        };
    }

    /// <summary>What has been looked at comes first, then what is new. Entries that the tables don't know are left out.</summary>
    /// <param name="index">The page to open at.</param>
    public void UpdateData(int index, PhotoType type)
    {
        resLoader ??= new();
        currentPhotoType = type;
        var entries = type == PhotoType.Character
            ? Album.GetAlbumCharacterList().Where(static entry => entry.characterVO is { CharacterID: > 0 })
            : Album.GetAlbumPhotoList().Where(static entry => entry.photoVO is { PhotoID: > 0 });
        Pages.UpdateList(entries.OrderByDescending(static entry => entry.state).ThenBy(static entry => entry.ID).Chunk(PageSize).ToList(), this, index);
    }

    /// <returns>Whether the back key may close the view around it; otherwise it has closed the detail.</returns>
    public bool CanBackPress()
    {
        bool isPlain = !albumBigPicParent.ActiveSelf;
        CloseCharacterDetails();
        return isPlain;
    }

    /// <summary>Closes the card, or the large photo.</summary>
    public void CloseCharacterDetails()
    {
        if (isOpening || !albumBigPicParent.ActiveSelf)
            return;
        isOpening = true;
        Detail.FadeTo(0, PhotoSeconds).SetEase(Ease.InQuad);
        if (currentPhotoType == PhotoType.Character)
        {
            MotionUITools.DoExitPopUI(albumCharacterDetails.Transform, CloseDetailAtOnce);
            return;
        }
        EventManager.Instance.DispatchEvent(UserEventType.ALBUM_PHOTO_SHOWBIGPIC, false);
        photoName.Value = "";
        if (closePhotoAction is null)
            CloseDetailAtOnce();
        else
            closePhotoAction(CloseDetailAtOnce);
    }

    public void CloseDetailAtOnce()
    {
        if (!this.Exists())
            return;
        (isOpening, closePhotoAction) = (false, null);
        photoBigPicImg.Transform.DestroyAllChild();
        Detail.KillTweens();
        Detail.Alpha = 1;
        albumBigPicParent.SetActive(false);
    }

    /// <summary>A cell has been tapped: it opens, or says why it doesn't.</summary>
    internal void Open(PhotoItem cell)
    {
        bool isCharacter = currentPhotoType == PhotoType.Character;
        if (cell.albumVO.state == PhotoState.NotOpen)
        {
            AddTip(isCharacter ? LangTypeKey.RolesNotAvailable : LangTypeKey.PhotosNotAvailable);
            return;
        }
        if (albumBigPicParent.ActiveSelf)
            return;
        isOpening = true;
        AudioManager.Instance.PlayEffect("sound_photo_generate");
        albumBigPicParent.SetActive(true);
        albumCharacterDetails.SetSelfActive(isCharacter);
        Album.ChangeState(cell.albumVO.ID, currentPhotoType, PhotoState.Checked);
        cell.SetNewTag(false);
        photoName.Value = isCharacter ? "" : AlbumCharacterDetails.TextOf(cell.albumVO.photoVO.EnName);
        if (isCharacter)
        {
            albumCharacterDetails.UpdateData(resLoader, cell.albumVO.characterVO);
            MotionUITools.DoEnterPopUI(albumCharacterDetails.Transform, () => isOpening = false);
            return;
        }
        closePhotoAction = CreaePhotoShowBonix(photoBigPicImg, cell.albumVO.photoVO.PicName, resLoader);
        this.After(PhotoSeconds, () => isOpening = false);
    }

    protected override void OnDestroy() => resLoader?.Dispose();

    void AddTip(LangTypeKey text)
    {
        var tip = Instantiate(Tip, tipCanvans);
        tip.GetComponentInChildren<Text>().Value = LocalizedLang.GetUIValueByKey(text);
        tip.Transform.LocalMoveYTo(200, 1).SetRelative().OnComplete(() => Destroy(tip));
    }
}
