/// <summary>Stays behind the bar.</summary>
public sealed class NpcBartenderAi : NpcAiBase
{
    public override CharacterAiType ChaAiType => CharacterAiType.Bartender;

    /// <summary>
    /// Init sets FSM before it asks for these, and starts this role in Birth.
    /// </summary>
    protected override IEnumerable<NpcState> States() => [new NpcBirthState(FSM), new NpcIdleState(FSM)];
}
