/// <summary>Goes round with the broom.</summary>
public sealed class NpcPurifierAi : NpcAiBase
{
    public override CharacterAiType ChaAiType => CharacterAiType.Purifier;

    /// <summary>
    /// Besides birth he only stands or walks about; no state for work is registered.
    /// </summary>
    protected override IEnumerable<NpcState> States() => [new NpcBirthState(FSM), new NpcIdleState(FSM), new NpcIdleAboutState(FSM)];
}
