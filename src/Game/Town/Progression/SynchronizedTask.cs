/// <summary>Fits the player's tasks to a new list of tasks while the game loads. There has been only one list so far.</summary>
[StandIn]
public sealed class SynchronizedTask : LoadingStateBase
{
    public override void OnEnter() => ExitState();
    public override void OnExit() => SendStep("100");
}
