/// <summary>Loads files that the game left out when it was installed. This one came whole.</summary>
public sealed class CheckUpdate : LoadingStateBase
{
    public override void OnEnter() => ExitState();
    public override void OnExit() => SendStep("0");
    public override float PartTotalPro() => 0;
}
