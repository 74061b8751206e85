/// <summary>Lets somebody do an action some times.</summary>
public sealed class PlayAnimationCmd : DirectorCmd<PlayAnimationData>
{
    protected override void Run()
    {
        // The actor gets Done as its callback along with isWait. With no actor nothing would call
        // it, so the command finishes itself.
        if (ActorOf(data.chaId) is { } actor)
            actor.PlayAni(Tables.GetCharacterActionById(data.actionId), data.times, data.delayTime, Done, data.isWait, WrapMode.Loop);
        else
            Done();
    }
}
