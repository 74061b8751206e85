/// <summary>Walks from wherever he stands along a path, at the pace that brings him to its end in time.</summary>
public sealed class QZLegecyMoveAction : RegisteredActorAction
{
    const float Blend = 0.2f;

    /// <summary>An action instead of his own walk.</summary>
    public int moveAniId = -1;
    public float moveAniSpeed = 1;
    /// <summary>An action instead of standing at the end.</summary>
    public int endAniId = -1;
    public List<Vector3> path = [];
    /// <summary>Only skipping reads it.</summary>
    public float endTime;
    public Vector3 initPos;
    public float curAngle;
    public float TurnSpeed = 5;

    /// <summary>
    /// Set once Trigger has read the starting point, so that UpdateTime never walks him from an
    /// initPos that was not taken from him.
    /// </summary>
    bool hasStarted;

    /// <summary>0 when walking up, 90 to the right.</summary>
    public static float Heading(Vector3 from, Vector3 to) => QZStoryManager._normalizeAngle(float.RadiansToDegrees(MathF.Atan2(to.X - from.X, to.Y - from.Y)));

    public override void Trigger(float startTimer, GameObject actor)
    {
        if (Actor is not { } walker)
            return;
        (initPos, curAngle, hasStarted) = (walker.GetPosition(), walker.GetAngle(), true);
        // Length starts at initPos, which therefore has to be read first. A path of 6 units in 3
        // seconds gives 2 * 0.01 = 0.02, and an empty path gives 0.01.
        if (moveAniId < 0)
            walker.PlayWalk((path.Count == 0 ? 1 : Length() / duration) * 0.01f);
        else
            walker.CrossFadeAnimation(moveAniId, moveAniSpeed, Blend, PlayMode.StopSameLayer, WrapMode.Loop, duration, null);
    }

    public override void UpdateTime(float time, float deltaTime, GameObject actor)
    {
        if (Manager.isSkip || ChaId < 1 || !hasStarted || Actor is not { } walker)
            return;
        // The distance due by now is worked out anew from the time, not added up, so uneven steps
        // cause no drift.
        float left = time / duration * Length();
        var from = initPos;
        foreach (var to in path)
        {
            float leg = Distance(from, to);
            // Finds the leg that he is on. With legs of 3 and 4 and 5 units due, the first leg
            // takes off 3 and the remaining 2 put him halfway along the second. Legs of no length
            // are passed over, which also avoids dividing by zero.
            if (leg > 0 && leg >= left)
            {
                walker.SetPosition(Vector3.Lerp(from, to, left / leg));
                Turn(walker, Heading(from, to));
                return;
            }
            left -= leg;
            from = to;
        }
    }

    public override void End(float startTimer, GameObject actor)
    {
        if (Actor is not { } walker)
            return;
        // During a skip UpdateTime moves nobody, so this is what brings him to the end of the
        // path.
        if (path.Count > 0)
            walker.SetPosition(path[^1]);
        if (endAniId < 0)
            walker.PlayWait(false);
        else
            walker.CrossFadeAnimation(endAniId, 1, Blend, PlayMode.StopSameLayer, WrapMode.Loop, duration, null);
    }

    void Turn(Character walker, float heading)
    {
        // curAngle is the heading last asked for, not the one he has reached. A turn is thus
        // started once when the heading changes and not again at each update.
        if (heading == curAngle)
            return;
        walker.AngleTo_Speed(heading, moveAniSpeed * TurnSpeed, null, Character2DState.ROTATING_MOVEING);
        curAngle = heading;
    }

    float Length()
    {
        float length = 0;
        for (int i = 0; i < path.Count; i++)
            length += Distance(i == 0 ? initPos : path[i - 1], path[i]);
        return length;
    }

    /// <summary>
    /// Z does not count towards the length of a leg.
    /// </summary>
    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Y - from.Y).Length();
}
