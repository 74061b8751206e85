using QTK;

/// <summary>A photo over a story. Whoever showed it is called back exactly once, when the player has seen it.</summary>
public sealed class StoryPhoto : Component
{
    /// <summary>A photo of this type is shown without the album's animation, above the dialog's box.</summary>
    public const int PlainType = 2;
    const int ScaledType = 1;
    const float LongestSide = 500, LeaveSeconds = 0.2f;

    public Image Photo;
    /// <summary>The white print around the picture.</summary>
    public RectTransform photoBoder;
    public Graphic Flash, photoBg;
    /// <summary>Says that the story waits for a tap, as the arrow of a line does.</summary>
    public GameObject photo_arrow;

    /// <summary>It stays when it is tapped or the next line starts.</summary>
    [NotCopied] public bool IsResident;
    /// <summary>Hears when it comes and goes.</summary>
    public Action Changed;

    CanvasGroup veil;
    Action _showPhotoEndAction;
    Action<Action> closePhotoAction;
    Sequence flashing;
    ResLoader loader;
    string photoName;

    /// <summary>From when it is shown until it begins to fade.</summary>
    public bool IsUp { get; private set; }

    /// <param name="alpha">How dark it gets behind it.</param>
    /// <param name="photoType">The album's type of the photo.</param>
    public void Show(ResLoader resLoader, string name, float alpha, int photoType, float scale, bool isResident, bool isFlash, Action callback)
    {
        IsResident = false;
        Remove();
        Clear();
        (loader, photoName, IsResident, _showPhotoEndAction, IsUp) = (resLoader, name, isResident, callback, true);
        (veil ??= GameObject.GetOrAdd<CanvasGroup>()).Alpha = 1;
        GameObject.SetActive(true);
        Changed?.Invoke();
        photoBoder.SetSelfActive(false);
        photoBg.SetSelfActive(false);
        photo_arrow.SetActive(false);
        Photo.Sprite = loader.LoadSprite(name);
        var size = Photo.PreferredSize;
        photoBoder.SizeDelta = size * MathF.Min(1, LongestSide / MathF.Max(1, MathF.Max(size.X, size.Y))) - Photo.RectTransform.SizeDelta;
        photoBoder.LocalPosition = new(0, photoType == PlainType ? 200 : 0, 0);
        photoBoder.LocalScale = new(photoType == ScaledType ? scale : 1);
        Flash.Alpha = 0;
        if (!isFlash)
        {
            Reveal(alpha, photoType);
            AskForTap();
            return;
        }
        ViewManager.Instance.HoldTouchMask(this);
        AudioManager.Instance.PlayEffect("sound_photo_generate");
        flashing = new Sequence().Append(Flash.FadeTo(0.5f, 0.25)).Append(Flash.FadeTo(0, 0.25)).AppendCallback(() => Reveal(alpha, photoType))
            .AppendInterval(1).SetTarget(this).OnComplete(() =>
            {
                EndFlash();
                AskForTap();
            });
    }

    public void Remove()
    {
        var (seen, close) = (_showPhotoEndAction, IsResident ? null : closePhotoAction);
        _showPhotoEndAction = null;
        if (!IsResident)
            TakeDown();
        if (close is null)
            seen?.Invoke();
        else
            close(() => seen?.Invoke());
    }

    protected override void OnDestroy() => EndFlash();

    void Reveal(float alpha, int photoType)
    {
        photoBg.SetSelfActive(true);
        photoBg.Alpha = alpha;
        if (photoType != PlainType)
            closePhotoAction = AlbumCollectionLogic.CreaePhotoShowBonix(GameObject, photoName, loader);
        photoBoder.SetSelfActive(closePhotoAction is null && Photo.Sprite is not null);
        // Taps belong to the dialog.
        foreach (var graphic in GameObject.GetComponentsInChildren<Graphic>())
            graphic.RaycastTarget = false;
    }

    void TakeDown()
    {
        EndFlash();
        closePhotoAction = null;
        photo_arrow.SetActive(false);
        if (IsUp)
            veil.FadeTo(0, LeaveSeconds).OnComplete(Clear);
        IsUp = false;
        Changed?.Invoke();
    }

    void Clear()
    {
        veil?.KillTweens();
        if (photoName is not null)
            loader.ReleaseRes(photoName);
        (photoName, Photo.Sprite) = (null, null);
        GameObject.SetActive(false);
    }

    void EndFlash()
    {
        if (flashing is null)
            return;
        flashing.Kill();
        flashing = null;
        ViewManager.Instance.ReleaseTouchMask(this);
    }

    void AskForTap()
    {
        photo_arrow.SetActive(!IsResident);
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.CLICK_PHOTO, Remove);
    }
}
