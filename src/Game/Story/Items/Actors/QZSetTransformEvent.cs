/*
 * Puts the group's character at a fixed point and angle in one step, without a walk or a turn
 * between. If nobody is found, nothing happens.
 */
using Newtonsoft.Json.Linq;

/// <summary>Stands somewhere at once.</summary>
public sealed class QZSetTransformEvent : CinemaActorEvent
{
    public Vector3 TargetTransform;
    public float TargetAngle;

    public override void Init(JObject data, TrackGroup group)
    {
        TakeDoorMappedCharacterOf(group);
        Register();
    }

    public override void Trigger(GameObject actor)
    {
        // A skip has placed everybody already.
        if (Manager.isSkip || CastMember is not { } member)
            return;
        member.SetPosition(TargetTransform);
        member.SetAngle(TargetAngle);
    }
}
