/// <summary>What a challenge level shows around its board. <see cref="ChallengeDisplay"/> fills it.</summary>
public sealed class ChallengeUI : Component
{
    public Animation Anim;
    public ChallengeWaiters Waiters;
    /// <summary>The clocks that are still to come: their frame, their row, and the model of one.</summary>
    public GameObject ChallengeCollectObj, ChallengeCollectParent, ChallengeCollectItem;
    public UIAutoScrollNumber ScoreText;
    public Slider MedalBar;
    public GameObject MedalBarEffect, MedalItem;
    public Transform MedalParent;
    public Animation StepLimitObj, TimeLimitObj;
    public UIAutoScrollNumber StepScroller, TimeScroller;
}
