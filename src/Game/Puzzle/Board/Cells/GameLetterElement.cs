/*
 * Shows an item's picture on a cell and animates it. SetData comes first, since the picture, its
 * size and the hop all depend on Data; it calls UpdateView to load and fit the picture. Running
 * tweens are kept in fields so that a new animation or Recovery can stop them before the item is
 * used again. OnFrame measures idle time in challenge levels and starts the hop.
 */
using QTK;

/// <summary>An item on a cell, to be had by finding its letter.</summary>
public sealed class GameLetterElement : ResBase
{
    const string BubbleClip = "ExchangeIconView_scale_2_ani";
    /// <summary>Recipes are drawn large.</summary>
    const float DishScale = 0.52f;
    const float PulseSeconds = 0.5f;
    /// <summary>What fits on a cell.</summary>
    const float Largest = 68;

    [NotCopied] public ElementInfoVo Data;
    /// <summary>The player's already, while the letter is still on its way here.</summary>
    [NotCopied] public OwedItemVO Owed;
    /// <summary>The level's main board.</summary>
    [NotCopied] public GameCsvData Config;
    /// <summary>Challenge items hop when nobody has touched anything for so many seconds.</summary>
    public float bubbleCDTime = 10;
    /// <summary>
    /// Scene time of the last touch or the last hop, whichever came later.
    /// </summary>
    [NotCopied] public float lastTouchUITime;

    Image picture;
    /// <summary>
    /// First the pop, then the endless breathing that follows it.
    /// </summary>
    Tween animSeq;
    Sequence moveAnimSeq;
    Sequence scaleAnimSeq;

    bool IsDish => Data.Type == (int)EItemID.ChallengeDishes;

    public override void initView()
    {
        picture = GetComponent<Image>();
        GetComponent<SwitchImageTools>().Enabled = false;
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>
    /// Clears Owed, so an owed item has to be assigned after this call.
    /// </summary>
    public void SetData(ElementInfoVo data)
    {
        (Data, Owed) = (data, null);
        Config = GameViewLogicData.Instance.StageData.m_mainStage;
        UpdateView();
    }

    public void UpdateView()
    {
        string icon = Data.getIconFile().Trim();
        picture.Sprite = icon == "" ? null : resLoader.LoadSprite(icon);
        picture.Enabled = picture.Sprite is not null;
        picture.SetNativeSize();
        // Shrinks but never enlarges, keeping the proportions: 136 × 100 becomes 68 × 50, while 40
        // × 30 stays. Relies on the native size set just before, or repeated calls would not start
        // from the picture's own size.
        if (!IsDish)
            RectTransform.SizeDelta *= MathF.Min(1, Largest / MathF.Max(RectTransform.Width, RectTransform.Height));
        Transform.KillTweens();
        Transform.LocalScale = IsDish ? new(DishScale, DishScale, 1) : Vector3.One;
    }

    /// <summary>Pops up, and breathes from then on.</summary>
    public void PlayScaleAnimation(float delay)
    {
        animSeq?.Kill();
        // On completion the field takes over the loop, which runs between 1 and 0.8 until killed;
        // without that, a later Kill would miss it.
        animSeq = Transform.ScaleTo(1, 0.3).SetDelay(delay).SetEase(Ease.OutBack)
            .OnComplete(() => animSeq = Transform.ScaleTo(0.8f, PulseSeconds).SetLoops(-1, Loop.Yoyo));
    }

    /// <summary>Jumps to another cell, over all letters.</summary>
    public void PlayMoveAnimation(Vector3 targetPos)
    {
        // Killing a jump midway skips its closing callback, so the canvas may still be there;
        // GetOrAdd then takes it up again.
        moveAnimSeq?.Kill();
        scaleAnimSeq?.Kill();
        var above = GameObject.GetOrAdd<Canvas>();
        (above.OverrideSorting, above.SortingOrder) = (true, 100);
        // Swells to 0.624 and returns to 0.52 within the half second of the flight.
        scaleAnimSeq = new Sequence().Append(Transform.ScaleTo(DishScale * 1.2f, 0.25)).Append(Transform.ScaleTo(DishScale, 0.25));
        moveAnimSeq = new Sequence().Append(Transform.MoveTo(targetPos, 0.5)).Join(scaleAnimSeq).AppendCallback(() =>
        {
            // Counts from the parent's anchor, so by landing the item should hang under the cell
            // it flew to.
            RectTransform.AnchoredPosition = new(0, 2);
            Destroy(above);
        });
    }

    public void ShowChallengeBubbleAnim()
    {
        if (Data.GPT != GamePlayType.GPT_CHALLENGE_COLLECTION)
            return;
        var animation = GameObject.GetOrAdd<Animation>();
        animation.PlayAutomatically = false;
        // The clip is added once and found again at later hops.
        if (animation[BubbleClip] is null && resLoader.LoadSync<AnimationClip>(BubbleClip) is { } clip)
            animation.AddClip(clip, BubbleClip);
        animation.Play(BubbleClip);
    }

    /// <summary>The next letter finds the item lying still, among the others.</summary>
    public override void Recovery()
    {
        base.Recovery();
        animSeq?.Kill();
        moveAnimSeq?.Kill();
        scaleAnimSeq?.Kill();
        Transform.KillTweens();
        GetComponent<SwitchImageTools>().Enabled = false;
        // Left behind by a jump that was cut short, it would keep the item drawn above all
        // letters.
        Destroy(GetComponent<Canvas>());
        GetComponent<Animation>()?.Rest();
        ParticlePlayHelper.RecycleOn(GameObject);
        Transform.ResetLocal();
    }

    protected override void OnFrame()
    {
        if (GameViewLogicData.Instance.GameCsvType != GameCSVType.Challenge || Config?.challengeGamePlayConfig is null)
            return;
        if (Input.TouchCount > 0)
            lastTouchUITime = Clock.SinceScene;
        // With 10 seconds and a last touch at 20, the hop comes in the first frame after 30.
        if (Clock.SinceScene - lastTouchUITime <= bubbleCDTime)
            return;
        // A hop restarts the wait; otherwise it would begin anew in every frame until a touch.
        lastTouchUITime = Clock.SinceScene;
        ShowChallengeBubbleAnim();
    }
}
