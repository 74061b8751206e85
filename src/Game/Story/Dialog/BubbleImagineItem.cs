/*
 * Shows a thought cloud with its picture and moves it through three clips: in, waiting and out.
 * SetImage chooses the picture. PlayIn shows the object, and PlayWait follows when its clip ends;
 * PlayOut leads to PlayHideWait, which hides the object again. OnFrame counts DownTime down and
 * then calls PlayOut.
 */
using QTK;

/// <summary>A thought that floats over somebody in the town.</summary>
[PrefabPath("BubbleImagineItem")]
public sealed class BubbleImagineItem : BaseViewLogic
{
    const string PLAY_IN_ANI = "ani_ui_qipao01";
    const string PLAY_OUT_ANI = "ani_ui_qipao02";
    const string PLAY_WAIT_ANI = "ani_ui_qipao03";

    public Animation QipaoAni;
    [NotCopied] public bool isOuting;
    /// <summary>Seconds until it leaves by itself; 0 for never.</summary>
    [NotCopied] public float DownTime;

    Image _imagineImage;

    public override void OnEnter()
    {
        _imagineImage = QipaoAni.Transform.FindChildRecursion("dengpao").GetComponent<Image>();
        QipaoAni.PlayAutomatically = false;
        PlayHideWait(null);
    }

    /// <param name="isLeft">Mirrors the cloud, but not its picture.</param>
    public void SetImage(int imagineId, bool isLeft)
    {
        if (StoryDataManager.Instance.GetImagineById(imagineId) is { } thought)
            SetImageSprite(_imagineImage, thought.resName, AtlasPath.ui_imagine_iconatlas, true);
        // Both turns are local, so with isLeft the picture gets 180 + 180 = 360 degrees and is not
        // mirrored.
        Transform.LocalEulerAngles = _imagineImage.Transform.LocalEulerAngles = new(0, isLeft ? 180 : 0, 0);
    }

    public void PlayIn(float time)
    {
        (isOuting, DownTime) = (false, time);
        GameObject.SetActive(true);
        QipaoAni.Stop();
        UserAnimationHelper.Play(QipaoAni, PLAY_IN_ANI, PlayWait);
    }

    public void PlayWait(string ani) => QipaoAni.Play(PLAY_WAIT_ANI);

    public void PlayOut()
    {
        // A second call while it leaves would start the clip over. PlayHideWait clears the flag.
        if (isOuting)
            return;
        isOuting = true;
        QipaoAni.Stop();
        UserAnimationHelper.Play(QipaoAni, PLAY_OUT_ANI, PlayHideWait);
    }

    public void PlayHideWait(string ani)
    {
        isOuting = false;
        GameObject.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (DownTime <= 0)
            return;
        DownTime -= Clock.Delta;
        // Passed once per PlayIn: 0.01 left minus a frame of 0.02 gives -0.01, and the check above
        // ends later frames.
        if (DownTime <= 0)
            PlayOut();
    }
}
