/// <summary>Changes how somebody walks.</summary>
public sealed class SetWalkAniNameCmd : DirectorCmd<SetWalkAniNameData>
{
    protected override void Run()
    {
        Finish();
        ActorOf(data.chaId)?.SetWalkAni(data.walkId);
        Done();
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish() => Records.SetChaWalkId(data.chaId, data.walkId);
}
