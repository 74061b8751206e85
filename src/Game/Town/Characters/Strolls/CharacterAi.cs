/*
 * Keeps an actor in a loop of walking, acting and waiting. Init checks the points and calls Move,
 * which walks leg by leg through WalkOn and MoveEnd; the last leg leads to PlayAction, and
 * ActionEnd begins the wait that OnFrame times before it calls Move again. A tap enters the same
 * loop at PlayAction. The actor is shared with stories, so isSteering must be set around each walk
 * or turn begun here and cleared when it ends.
 */
using QTK;

/// <summary>Lets a story character stroll from spot to spot, do something there, and answer a tap.</summary>
public sealed class CharacterAi : CharacterAiBase
{
    const float ActionSeconds = 2, AwaitSeconds = 3, BubbleSeconds = 3, FacingViewer = 180;

    CharacterActionVo vo;
    CharacterBase actor;
    StrollMap map;
    EventTriggerListener eventTriggerListener;
    /// <summary>The destinations that are left in this round.</summary>
    List<int> mUnknownPoints = [];
    /// <summary>The destination first, the next point last.</summary>
    List<int> mPath = [];
    int mTargetID;
    float mTime;
    /// <summary>The actor's walk or turn is this brain's, not a story's.</summary>
    bool isSteering;

    public void Init(CharacterActionVo vo)
    {
        (this.vo, actor) = (vo, GetComponent<CharacterBase>());
        var ways = new StrollMap(vo.Points);
        if (ways.Fault() is { } fault)
        {
            Log.E($"[Stroll] character {vo.ChaID} stays where it is: {fault}");
            return;
        }
        // Set only after the check, so a null map is what keeps Move and OnClick idle for a faulty
        // stroll.
        map = ways;
        Move();
    }

    protected override void OnStart()
    {
        eventTriggerListener = EventTriggerListener.Add(GameObject);
        eventTriggerListener.onClick += OnClick;
        eventTriggerListener.Enabled = true;
    }

    protected override void OnFrame()
    {
        // Time adds up only while awaiting, from the zero that ActionEnd sets.
        if (mState == ChaAiState.Await && (mTime += Clock.Delta) >= AwaitSeconds)
            Move();
    }

    protected override void OnDestroy()
    {
        // The actor is null if Init was never called, and may be gone before this component.
        if (!actor.Exists())
            return;
        Halt();
        if (!eventTriggerListener.Exists())
            return;
        eventTriggerListener.onClick -= OnClick;
        eventTriggerListener.Enabled = false;
    }

    /// <summary>
    /// Only keeps OnFrame from starting a walk; one that is under way goes on.
    /// </summary>
    public void Stop() => mState = ChaAiState.Stop;

    public void Move()
    {
        if (map == null)
            return;
        Halt();
        // An actor that a story still moves would drop the order.
        if (actor.Character2D?.GetChaState() != Character2DState.WAIT)
        {
            ActionEnd();
            return;
        }
        // A path that was broken off is kept, so the walk resumes towards the same destination. A
        // new one begins at the point nearest to the actor.
        if (mPath.Count == 0)
            mPath = map.GetPath(end: mTargetID = GetNextMoveID(), begin: map.GetBorderPointID(Transform.LocalPosition));
        mState = ChaAiState.Move;
        WalkOn();
    }

    /// <summary>Each destination once in a round, and none twice running.</summary>
    int GetNextMoveID()
    {
        // With destinations 0, 2 and 5 and 5 just visited, the new round holds 0 and 2. A sole
        // destination has to be repeated.
        if (mUnknownPoints.Count == 0)
            mUnknownPoints = map.Destinations.FindAll(id => id != mTargetID || map.Destinations.Count == 1);
        int next = mUnknownPoints.GetRandomItem();
        mUnknownPoints.Remove(next);
        return next;
    }

    void WalkOn()
    {
        isSteering = true;
        actor.MoveTo(vo.Points[mPath[^1]].Point, vo.moveSpeed, MoveEnd);
    }

    void MoveEnd()
    {
        isSteering = false;
        // A point leaves the path only once it is reached, which lets a broken leg be walked
        // again.
        mPath.RemoveAt(mPath.Count - 1);
        if (mPath.Count > 0)
        {
            WalkOn();
            return;
        }
        actor.PlayWait();
        PlayAction(ChaAiActType.Arrive);
    }

    void Halt()
    {
        // Without this test a walk that a story ordered would be stopped too.
        if (!isSteering)
            return;
        isSteering = false;
        actor.StopMove();
        actor.PlayWait();
    }

    public void OnClick()
    {
        // A tap during an action is ignored, so the action isn't started over.
        if (mState != ChaAiState.Action && map != null)
            PlayAction(ChaAiActType.Click);
    }

    /// <summary>A walk is broken off for it, and taken up again afterwards.</summary>
    public void PlayAction(ChaAiActType type)
    {
        Halt();
        var ids = GetActionIds(type);
        // Nothing to do, an unknown action or a busy actor all lead straight to the wait, so the
        // loop never stalls here.
        if (ids.Count == 0 || StoryDataManager.Instance.GetChaAiActionByID(ids.GetRandomItem()) is not { } action
            || actor.Character2D.GetChaState() != Character2DState.WAIT)
        {
            ActionEnd();
            return;
        }
        (mState, isSteering) = (ChaAiState.Action, true);
        actor.AngleTo(FacingViewer, () =>
        {
            isSteering = false;
            this.After(ActionSeconds, ActionEnd);
            if (action.TextKey.Length > 0 && actor.CanBeRead)
                actor.SayBubble(action.TextKey, actor.HasRoomToLeft, BubbleSeconds);
            if (StoryDataManager.Instance.GetCharacterActionById(action.AniID) is { } clip)
                actor.PlayAni(clip, 1, 0, null, false, WrapMode.Loop);
        });
    }

    /// <summary>
    /// The target can index the points because Fault made sure that ids equal places. Other
    /// occasions are looked up by number, such as 4 for Win.
    /// </summary>
    List<int> GetActionIds(ChaAiActType type) => type switch
    {
        ChaAiActType.Welcome => vo.WelcomeAction,
        ChaAiActType.Click => vo.ClickAction,
        ChaAiActType.Arrive => vo.Points[mTargetID].ActionID,
        _ => StoryDataManager.Instance.GetChaAiActionByChaId(vo.ChaID, (int)type).ConvertAll(static row => row.id),
    };

    void ActionEnd() => (mState, mTime) = (ChaAiState.Await, 0);
}
