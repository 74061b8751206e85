/// <summary>Takes the orders.</summary>
public sealed class NpcReceptionistAi : NpcAiBase
{
    public override CharacterAiType ChaAiType => CharacterAiType.Receptionist;

    /// <summary>
    /// The waiter's list includes NpcOrderState too, but only when no receptionist is found for his
    /// ServerIdList.
    /// </summary>
    protected override IEnumerable<NpcState> States() => [new NpcBirthState(FSM), new NpcIdleState(FSM), new NpcIdleAboutState(FSM), new NpcOrderState(FSM)];
}
