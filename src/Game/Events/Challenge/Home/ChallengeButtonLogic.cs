using QTK;

/// <summary>An icon that leads to a map of the challenge. Every five levels an arrow reminds the player of it.</summary>
public abstract class ChallengeButtonLogic : MainUIButtonLogic
{
    const int LevelsBetweenHints = 5;
    /// <summary>A hint counts down in seconds; the arrow is seen for the last of them.</summary>
    const int HintSeconds = 5, ArrowSeconds = 3;

    public AniButton Button;
    public GameObject RedPoint;
    /// <summary>Where the arrow stands, and how it is turned.</summary>
    public Transform ArrowPlace;

    [NotCopied] public bool isShowArrow;
    [NotCopied] public GameObject ArrowEffect;

    int ArrowShowTime = HintSeconds;
    bool isInSight;

    protected static ChallengeLevelModel Challenge => Player.challengeLevelModel;
    protected abstract bool HasNews { get; }

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);

    public override void init()
    {
        Button.EnableClickSound = false;
        UpdateCountTimeShow();
        RedPoint.SetActive(HasNews);
    }

    public override void PlayAim(bool show)
    {
        base.PlayAim(show);
        isInSight = show;
        // The arrow goes with its icon, and comes back with it.
        if (!show && ArrowEffect.Exists())
            ArrowEffect.SetActive(false);
        int level = Player.gameDataModel.GetStageId(GameCSVType.MainLine);
        if (!show || isShowArrow || !HasNews || level < Challenge.LastOpenStageId + LevelsBetweenHints || !MainPopManager.Instance.IsShowPopOver())
            return;
        (Challenge.LastOpenStageId, isShowArrow) = (level, true);
        ArrowEffect ??= ComponentUtil.CreateGameObject((loader ??= new()).LoadSync<GameObject>("effect_xinshouyindao_jiantou_wu"), ArrowPlace);
        ArrowEffect.SetActive(false);
    }

    public void OnClickChallenge()
    {
        if (!IsMutipleTouch())
            Challenge.OpenChallengeView(true);
    }

    /// <returns>Whether its map is open.</returns>
    protected abstract bool UpdateCountTimeShow();

    void OnUpdateTime(int tag, object data)
    {
        if (!UpdateCountTimeShow() || !isShowArrow || !isInSight)
            return;
        // A guide may point at a task.
        if (GuideManager.Instance.IsPlayGuide())
        {
            ArrowEffect.SetActive(false);
            return;
        }
        isShowArrow = --ArrowShowTime > 0;
        ArrowEffect.SetActive(isShowArrow && ArrowShowTime <= ArrowSeconds);
        if (!isShowArrow)
            ArrowShowTime = HintSeconds;
    }
}
