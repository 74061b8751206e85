using QTK;

/// <summary>Something that stands on a map of the challenge. What it schedules ends with it.</summary>
public abstract class ChallengeCellLogic : EventTarget
{
    public Animation Anim;
    /// <summary>Its clip in the ripple of a page that turns.</summary>
    public string refreshClip = "";

    protected static ChallengeLevelModel Challenge => Player.challengeLevelModel;
    protected static int LastWon => Challenge.challengeLevelVo.maxChallengeLevelId;

    public void PlayRefreshAnim(float duration) => this.After(duration, () => Play(refreshClip));

    protected void Play(string clip)
    {
        Anim.Stop();
        Anim.Play(clip);
    }
}
