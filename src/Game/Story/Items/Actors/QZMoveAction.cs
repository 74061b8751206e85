using Newtonsoft.Json.Linq;

/// <summary>The walk of older story files. It is read and moves nobody.</summary>
public sealed class QZMoveAction : CinemaActorAction
{
    public string moveAni = "";
    public float moveAniSpeed;
    public string endAni = "";
    public List<Vector3> path = [];
    public float endTime;

    public override void Init(JObject data, TrackGroup group)
    {
        TakeIdOf(group);
        Register();
    }

    public override void Trigger(float startTimer, GameObject actor) { }
    public override void End(float startTimer, GameObject actor) { }
}
