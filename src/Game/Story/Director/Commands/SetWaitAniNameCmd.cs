/// <summary>Changes how somebody stands.</summary>
public sealed class SetWaitAniNameCmd : DirectorCmd<SetWaitAniNameData>
{
    protected override void Run()
    {
        Finish();
        ActorOf(data.chaId)?.SetWaitAni(data.waitId, data.atOnce);
        Done();
    }

    /// <summary>Finished from outside, it only stores what it would have left.</summary>
    public override void Finish() => Records.SetChaWaitId(data.chaId, data.waitId);
}
