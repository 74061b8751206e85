/// <summary>Turns the short way.</summary>
public sealed class QZRotateAction : RegisteredActorAction
{
    public float endAngle;
    /// <summary>Only skipping reads it.</summary>
    public float endTime;
    public float initAngle;

    /// <summary>
    /// Turns from the angle he has now; the old initAngle stays only if nobody is found.
    /// </summary>
    public override void Trigger(float startTimer, GameObject actor) => initAngle = Actor?.GetAngle() ?? initAngle;

    public override void UpdateTime(float time, float deltaTime, GameObject actor)
        => Actor?.SetAngle(QZStoryManager._normalizeAngle(initAngle) + Angles.Shortest(initAngle, endAngle) * time / duration);

    public override void SetTime(GameObject actor, float time, float deltaTime)
    {
        // Needs an actor and a time inside the action. At 0 or beyond duration the angle is left
        // as it is.
        if (actor is not null && time > 0 && time <= duration)
            UpdateTime(time, deltaTime, actor);
    }
}
