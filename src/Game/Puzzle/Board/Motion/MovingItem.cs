/// <summary>Takes an object to a point, or to wherever another object is by then.</summary>
public sealed class MovingItem : Component
{
    const float DefaultSeconds = 0.5f;

    public MovingType Type;
    /// <summary>Positions are the parent's, not the world's.</summary>
    public bool IsLocal;

    /// <summary>
    /// Counts the delay first and then, from zero again, the move itself.
    /// </summary>
    float mCurTime;
    float mTotalTime;
    float mDelay;
    bool mDelayRefreshPos;
    bool mEnable;
    Vector3 mOriginPosition;
    Vector3 mTargetPosition;
    GameObject mTarget;
    Action<MovingItem> mCallback;

    Vector3 Place
    {
        get => IsLocal ? Transform.LocalPosition : Transform.Position;
        set
        {
            if (IsLocal)
                Transform.LocalPosition = value;
            else
                Transform.Position = value;
        }
    }

    /// <param name="delayRefreshPos">It starts from where it is after the delay.</param>
    public void Move2Target(Vector3 position, bool isLocal, Action<MovingItem> onOver, float time = DefaultSeconds, float delay = 0,
        bool delayRefreshPos = false)
    {
        // An earlier target would otherwise take precedence over the position in OnFrame.
        mTarget = null;
        mTargetPosition = position;
        SetMoveInfo(isLocal, onOver, time, delay, delayRefreshPos);
    }

    public void Move2Target(GameObject target, bool isLocal, Action<MovingItem> onOver, float time = DefaultSeconds, float delay = 0)
    {
        mTarget = target;
        SetMoveInfo(isLocal, onOver, time, delay, false);
    }

    void SetMoveInfo(bool isLocal, Action<MovingItem> onOver, float time, float delay, bool delayRefreshPos)
    {
        (mEnable, mCurTime, mTotalTime, mDelay, mDelayRefreshPos) = (true, 0, time, delay, delayRefreshPos);
        (IsLocal, mCallback) = (isLocal, onOver);
        // Taken at the call, after IsLocal is set, because Place depends on it.
        mOriginPosition = Place;
    }

    protected override void OnFrame()
    {
        if (!mEnable)
            return;
        if (mDelay > 0)
        {
            Wait();
            return;
        }
        // Checked before time advances, so the callback comes one frame after the object has
        // arrived. A time of zero ends here too, before the division below.
        if (mCurTime >= mTotalTime)
        {
            // Switched off before the callback, so that the callback may start a new move on this
            // same component.
            mEnable = false;
            mTarget = null;
            mCallback?.Invoke(this);
            return;
        }
        mCurTime += Clock.Delta;
        // The cap at 1 makes the last step land exactly on the goal. A chased object is approached
        // from the current place, not the origin: shares of 0.1 and then 0.2 cover 0.28 of the way
        // to a target at rest.
        float way = MathF.Min(mCurTime / mTotalTime, 1);
        if (mTarget.Exists())
            Place = Vector3.Lerp(Place, IsLocal ? mTarget.Transform.LocalPosition : mTarget.Transform.Position, way);
        else
            Place = Vector3.Lerp(mOriginPosition, mTargetPosition, Eased(way));
    }

    void Wait()
    {
        // Time beyond the delay is dropped, not added to the move.
        mCurTime += Clock.Delta;
        if (mCurTime < mDelay)
            return;
        if (mDelayRefreshPos)
            mOriginPosition = Place;
        (mDelay, mCurTime) = (0, 0);
    }

    /// <summary>
    /// Halfway through the time, SpeedUp has covered 0.25 of the way and SlowDown 0.75. Chasing a
    /// target ignores this.
    /// </summary>
    float Eased(float way) => Type switch
    {
        MovingType.SpeedUp => way * way,
        MovingType.SlowDown => way * (2 - way),
        _ => way,
    };
}
