using QTK;

/// <summary>A cell of the board: where it is, whose letter it holds, and the small things that it can do to be noticed.</summary>
public abstract class LetterBase : ResBase
{
    /// <summary>Seconds of an effect that stays until the cell ends it.</summary>
    protected const float ForGood = int.MaxValue;

    const float PulseSeconds = 0.3f;
    const float MoveSeconds = 0.5f;

    /// <summary>The cell's number: column + row × the board's width.</summary>
    [NotCopied] public int ID;
    [NotCopied] public int Index;
    [NotCopied] public LetterConfigData ConfigData;
    /// <summary>The letter has been found, whether it can be seen already or not.</summary>
    [NotCopied] public bool IsFill;
    public Image letterImg;
    /// <summary>A question mark that covers the cell.</summary>
    public Image WenhaoImg;
    public GameObject Content;
    public Image BackImage;
    public Image Glare_Effect;
    /// <summary>Items on this cell. The list is the board's.</summary>
    [NotCopied] public List<GameLetterElement> Elements = [];
    [NotCopied] public GameObject CubeFlyingFx;
    [NotCopied] public GameObject TileFx;
    [NotCopied] public GameObject LockFx;
    [NotCopied] public GameObject LitterKey;
    /// <summary>Marks the cell as one of the last that are open.</summary>
    [NotCopied] public GameObject lastFx;
    /// <summary>No found word passes through the cell.</summary>
    [NotCopied] public bool m_isHalf;

    Action<RotatingItem> OnRotateOverDel;

    public override void initView()
    {
        Transform.LocalRotation = Quaternion.Identity;
        BackImage.Sprite = Picture("fang_empty");
        WenhaoImg.Sprite = Picture("wenhao");
        letterImg.Transform.LocalScale = Vector3.One;
        letterImg.SetSelfActive(false);
        WenhaoImg.SetSelfActive(false);
    }

    /// <param name="isHide">The letter counts as found but stays covered.</param>
    /// <param name="needTileFill">A tile that lies here shines.</param>
    /// <param name="showCreamFx">The letter may be one that an event collects.</param>
    public virtual void SetLetter(bool isHide, bool needTileFill, bool showCreamFx) { }

    /// <summary>Back to an empty cell.</summary>
    public virtual void ResetLetter() { }

    public virtual void FilledMoveAnimation(LetterConfigData animationData, Vector3 targetLocalPos, Action<MovingItem> OnOver)
        => MoveToTarget(targetLocalPos, true, OnOver);

    public virtual void FilledRotateAnimation(LetterConfigData animationData, GameObject centerTarget, Action<RotatingItem> OnOver)
    {
        if (animationData is RotateLetterConfigData turn)
            RotateAroundTarget(centerTarget, turn.Angle, turn.IsClock, OnOver);
    }

    public GameObject GetContent() => Content;

    /// <summary>On a cube a letter must not be seen from behind.</summary>
    public void InitMaterial() => BackImage.Material = letterImg.Material = resLoader.LoadSync<Material>("cull");

    public void RemoveMaterial() => BackImage.Material = letterImg.Material = null;

    /// <summary>Fades the cell while no found word passes through it.</summary>
    public void SetHalfAlpha(bool isHalf)
    {
        if (m_isHalf == isHalf || !BackImage.Exists())
            return;
        m_isHalf = isHalf;
        RefreshSquare();
    }

    /// <summary>Sends a star to a cell that is about to appear.</summary>
    public void PlayTriggerCoinWordStarFx(Vector3 targetPos) => Play("effect_jinbici_tuowei", 2.5f)?.Transform.MoveTo(targetPos, 1);

    public void PlayItemsScaleAnim(float delay)
    {
        foreach (var element in Elements)
        {
            element.Transform.LocalScale = Vector3.Zero;
            element.PlayScaleAnimation(delay);
        }
    }

    public void PlayLetterBgScaleAnim(float delay)
    {
        BackImage.Transform.LocalScale = Vector3.Zero;
        BackImage.Transform.ScaleTo(1, PulseSeconds).SetDelay(delay).SetEase(Ease.OutBack);
    }

    /// <summary>Light shines from behind the cell.</summary>
    public void PlayLightBtnFx() => PlayInFront("effect_ui_daoju_tishi_1", 1)?.Transform.SetAsFirstSibling();

    public void GlareLetter()
    {
        Glare_Effect.SetSelfActive(true);
        this.After(PulseSeconds, () => Glare_Effect.SetSelfActive(false));
    }

    /// <summary>Points at the last words: open cells get a frame, and all give a little hop.</summary>
    public void PlayLastWordAnim(float delay)
    {
        if (!IsFill)
            this.After(delay, () => ShowLastFx());
        Transform.ScaleTo(1.1f, PulseSeconds).SetDelay(delay).OnComplete(() => Transform.ScaleTo(IsFill ? 1 : 0.96f, PulseSeconds));
    }

    public void MoveToTarget(Vector3 targetPos, bool isLocal, Action<MovingItem> onOver)
        => GameObject.GetOrAdd<MovingItem>().Move2Target(targetPos, isLocal, onOver, MoveSeconds);

    /// <summary>Swings around another cell with the letter upright.</summary>
    public void RotateAroundTarget(GameObject target, float angle, bool isClock, Action<RotatingItem> onOver)
    {
        OnRotateOverDel = onOver;
        Transform.Rotation = Quaternion.Identity;
        Content.GetOrAdd<StaticItem>().EnableRotate = false;
        GameObject.GetOrAdd<RotatingItem>().RotateAroundTarget(target, angle, isClock, OnRotateOver);
    }

    public void OnRotateOver(RotatingItem item)
    {
        Log.I("=======OnRotateOver===");
        Destroy(Content.GetComponent<StaticItem>());
        Content.Transform.LocalRotation = Quaternion.Identity;
        OnRotateOverDel?.Invoke(item);
    }

    /// <summary>The solved board's letters leave for the next one.</summary>
    public virtual void FlyToPosition(float time, Vector3 target)
    {
        if (!IsFill)
            return;
        Transform.MoveTo(target, time).SetEase(Ease.InSine);
        Transform.ScaleTo(0, time).SetEase(Ease.InQuad);
    }

    /// <summary>Hides the effect that has flown from this cell, and puts it back into the cell's middle.</summary>
    public void ResetCubeFlying(MovingItem item)
    {
        if (!CubeFlyingFx.Exists())
            return;
        CubeFlyingFx.Transform.Position = Transform.Position;
        CubeFlyingFx.SetActive(false);
    }

    /// <summary>The name of one of the level's pictures in its colours and language.</summary>
    protected static string PictureName(string name) => $"{CrossTools.GetColor()}_{name}_{GameConst.GetLanguage(false)}";

    protected Sprite Picture(string name) => resLoader.LoadSprite(PictureName(name));

    /// <summary>Shows the square as the cell stands now.</summary>
    protected virtual void RefreshSquare() { }

    protected GameObject Play(string effect, float seconds) => FxEffectManager.Instance.PlayFxAtTarget(effect, Transform, seconds, FxEffectType.InGame);

    /// <summary>No other cell covers what is larger than this one.</summary>
    protected GameObject PlayInFront(string effect, float seconds)
    {
        Transform.SetAsLastSibling();
        return Play(effect, seconds);
    }

    /// <summary>Ends an effect that would stay for good.</summary>
    protected static void End(ref GameObject effect)
    {
        if (effect.Exists())
            effect.GetComponent<ParticlePlayHelper>()?.RecycleFx();
        effect = null;
    }

    void ShowLastFx()
    {
        if (IsFill)
            return;
        if (lastFx.Exists())
        {
            ParticleSystem.PlayAll(lastFx);
            return;
        }
        lastFx = Play("Effect_ui_huancifangkuan_b", ForGood);
        if (lastFx?.RectTransform is { } place)
            place.AnchoredPosition = new(0, 3);
    }
}
