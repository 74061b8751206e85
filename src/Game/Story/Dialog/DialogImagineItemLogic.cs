/*
 * Animates the clouds through the phases in State: PlayIn swells them up, PLayWait lets them pulse
 * until stopped, PlayOut fades them and PlayHide resets them. PotraitImageLogic calls SetImagine
 * before PlayIn, and checks State before PlayOut. _seqList holds the tweens of the present phase;
 * PlayIn, PLayWait and PlayOut stop them first, so that two phases do not pull at one cloud.
 */
using QTK;

/// <summary>Three clouds beside a portrait, the largest with a picture of what he thinks of.</summary>
[PrefabPath("DialogImagineItem")]
public sealed class DialogImagineItemLogic : BaseViewLogic
{
    /// <summary>
    /// An index into CloundList. This cloud must also be the last one there, since PlayAll returns
    /// the last movement.
    /// </summary>
    const int Largest = 2;

    public List<Image> CloundList = [];
    public Image ImagineSprite;

    readonly List<Tween> _seqList = [];

    public DialogImagineState State { get; private set; } = DialogImagineState.HIDE;

    public override void OnEnter() => PlayHide();

    public void SetImagine(string image) => SetImageSprite(ImagineSprite, image, AtlasPath.ui_imagine_iconatlas, true);

    public void PlayIn()
    {
        StopAllAction();
        PlayHide();
        State = DialogImagineState.PLAY_IN;
        // The largest ends last, after 0.05 + 0.3 + 0.3 = 0.65 s against 0.5 and 0.55, so its end
        // can start the waiting.
        var last = PlayAll((cloud, k) => new Sequence().AppendInterval(k == 0 ? 0 : 0.05)
            .Append(cloud.Transform.ScaleTo(Swell(k), k == Largest ? 0.3 : 0.2).SetEase(Ease.InOutSine))
            .Append(cloud.Transform.ScaleTo(1, 0.3).SetEase(Ease.InOutSine)));
        last.OnComplete(PLayWait);
        _seqList.Add(CloundList[Largest].FadeTo(1, 0.15));
    }

    public void PLayWait()
    {
        StopAllAction();
        State = DialogImagineState.WAIT;
        PlayAll((cloud, k) => new Sequence().Append(cloud.Transform.ScaleTo(Swell(k), 0.45)).Append(cloud.Transform.ScaleTo(1, 0.45)).SetLoops(-1));
    }

    public void PlayOut()
    {
        StopAllAction();
        State = DialogImagineState.PLAY_OUT;
        _seqList.Add(ImagineSprite.FadeTo(0, 0.3));
        // The clouds are gone at 0.12, 0.24 and 0.36 s. The picture is gone at 0.3, before
        // PlayHide makes it opaque again.
        PlayAll((cloud, k) => new Sequence().AppendInterval(k * 0.12).Append(cloud.FadeTo(0, 0.12))).OnComplete(PlayHide);
    }

    public void PlayHide()
    {
        State = DialogImagineState.HIDE;
        // Scale zero hides them; white also undoes the fade of PlayOut.
        foreach (var cloud in CloundList)
            (cloud.Transform.LocalScale, cloud.Color) = (Vector3.Zero, Color.White);
        (CloundList[Largest].Alpha, ImagineSprite.Alpha) = (0, 1);
    }

    public void StopAllAction()
    {
        _seqList.ForEach(static tween => tween.Kill());
        _seqList.Clear();
    }

    static float Swell(int cloud) => cloud == Largest ? 1.1f : 1.2f;

    /// <returns>The largest cloud's movement.</returns>
    Tween PlayAll(Func<Image, int, Sequence> movement)
    {
        _seqList.AddRange(CloundList.Select((cloud, k) => movement(cloud, k).SetTarget(this)));
        return _seqList[^1];
    }
}
