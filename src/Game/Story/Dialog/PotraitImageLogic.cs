/*
 * Shows one character, taken from viewData, and animates him. OnEnter puts him outside in the
 * listener's look; PotraitContainer then drives SetIsCurrent, PlayIn, PlayAnimation and
 * PLayImagine with each line, and PlayOut at the end, which closes the view. isCur and isOuted
 * remember the last state asked for, so repeated calls change nothing. His thought is a separate
 * DialogImagineItemLogic, made when first needed.
 */
using QTK;

/// <summary>Somebody in a conversation: bright while he speaks, smaller and dusky while he listens.</summary>
[PrefabPath("PotraitImage")]
public sealed class PotraitImageLogic : BaseViewLogic
{
    const float AnimalSize = 0.8f;

    public Image potraitImage;
    public float outOffX = -800;
    public Color listenerTint = Color.Grey;
    /// <summary>Where his thoughts rise from.</summary>
    public Vector3 thoughtPlace;
    /// <summary>
    /// Starts true so that SetIsCurrent(false) in OnEnter passes its guard and gives him the
    /// listener's look.
    /// </summary>
    [NotCopied] public bool isCur = true;
    /// <summary>
    /// Starts true so that the first PlayIn is obeyed.
    /// </summary>
    [NotCopied] public bool isOuted = true;

    DialogImagineItemLogic _imagineItemLogic;
    Tween tinting, sliding;

    /// <summary>False once he was asked to leave.</summary>
    public bool Active { get; set; } = true;
    public int ChaId => (viewData as ICharacterItem)?.id ?? -1;

    public override void OnEnter()
    {
        if (viewData is not ICharacterItem character)
            return;
        Transform.LocalPosition = Transform.LocalPosition with { X = outOffX };
        SetIsCurrent(false, -1, PortraitLocation.LEFT, -1);
        SetCharacter(character.potraitName);
        // Drawn as large as people, the dog would fill half of the screen.
        if (character.chaType == CharacterType.Animal)
            potraitImage.Transform.Parent.LocalScale *= AnimalSize;
    }

    /// <param name="index">His place on his side.</param>
    /// <param name="num">How many stand on that side.</param>
    public void SetIsCurrent(bool isCur, int index, PortraitLocation location, int num)
    {
        if (this.isCur == isCur)
            return;
        this.isCur = isCur;
        float size = isCur ? 0.82f : 0.68f;
        tinting?.Kill();
        tinting = potraitImage.ColorTo(isCur ? Color.White : listenerTint, 0.4).SetEase(Ease.OutSine);
        // AnimalSize is on the parent, so this scale does not overwrite it: a speaking dog gets
        // 0.8 * 0.82 = 0.656.
        potraitImage.Transform.ScaleTo(new Vector3(size, size, 1), 0.25).SetEase(Ease.OutSine);
        // Only a speaker among the first two of a shared side shifts. OnEnter passes -1 for both
        // numbers and so moves nothing.
        if (isCur && num >= 2 && index < 2)
            potraitImage.Transform.LocalMoveXTo(index == 0 ? -103 : -95, 0.25).SetEase(Ease.OutSine);
    }

    public void PlayIn(float delayTime)
    {
        if (!isOuted)
            return;
        isOuted = false;
        // Overshoots to 30 and settles at 0, which takes 0.53 s after the delay.
        Slide(delayTime).Append(Transform.LocalMoveXTo(30, 0.3).SetEase(Ease.OutSine)).Append(Transform.LocalMoveXTo(0, 0.23).SetEase(Ease.InOutSine));
    }

    public void PlayOut(float delayTime)
    {
        if (isOuted)
            return;
        isOuted = true;
        // Leans inwards to 28 before he leaves. Without a delay the view closes after 0.01 + 0.25
        // + 0.267 = 0.527 s.
        Slide(delayTime + 0.01f).Append(Transform.LocalMoveXTo(28, 0.25).SetEase(Ease.InOutSine))
            .Append(Transform.LocalMoveXTo(outOffX, 0.267).SetEase(Ease.OutSine)).OnComplete(() => CloseView(false));
    }

    public void SetCharacter(string name) => SetExpress(name);

    public void SetExpress(string name)
    {
        potraitImage.Sprite = name.IsNullOrEmpty() ? null : resLoader.LoadSprite(name);
        potraitImage.Enabled = potraitImage.Sprite is not null;
        // Comes after the sprite is set, because the size is taken from it.
        potraitImage.SetNativeSize();
    }

    public void PlayAnimation(IPotraitItem item)
    {
        if (item is not null)
            SetExpress(item.aniName);
    }

    public void ClearPotraitImage() => SetExpress(null);

    /// <summary>Shows what he thinks of; an id below 1 sends the thought away.</summary>
    public void PLayImagine(int imagineId)
    {
        if (imagineId < 1 || StoryDataManager.Instance.GetImagineById(imagineId) is not { } thought)
        {
            PlayImagineOut();
            return;
        }
        // Made for his first thought and kept; later thoughts reuse it, and PlayIn starts it from
        // the beginning.
        _imagineItemLogic ??= ViewManager.Instance.ShowItem<DialogImagineItemLogic>(null, GameObject, this).GetComponent<DialogImagineItemLogic>();
        _imagineItemLogic.SetImagine(thought.resName);
        _imagineItemLogic.PlayIn();
        _imagineItemLogic.Transform.LocalPosition = thoughtPlace;
        // On the mirrored side the picture still reads from left to right.
        _imagineItemLogic.ImagineSprite.Transform.LocalScale = new(Transform.Parent.LocalScale.X, 1, 1);
    }

    public void PlayImagineOut()
    {
        // Null before his first thought. One that is leaving or hidden is left alone, or each new
        // line would restart its fade.
        if (_imagineItemLogic is { State: DialogImagineState.PLAY_IN or DialogImagineState.WAIT })
            _imagineItemLogic.PlayOut();
    }

    Sequence Slide(float delay)
    {
        // Both slides move the same x, so the earlier one must stop before the next begins.
        sliding?.Kill();
        var steps = new Sequence().AppendInterval(delay).SetTarget(this);
        sliding = steps;
        return steps;
    }
}
