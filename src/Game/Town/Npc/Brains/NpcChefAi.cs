/// <summary>Cooks for all the restaurants that his row names, and puts the dishes on the pass.</summary>
public sealed class NpcChefAi : NpcAiBase
{
    public override CharacterAiType ChaAiType => CharacterAiType.Chef;

    protected override IEnumerable<NpcState> States() =>
    [
        new NpcBirthState(FSM), new NpcIdleState(FSM), new NpcIdleAboutState(FSM), new NpcCookState(FSM), new NpcCookTakefoodState(FSM),
        new NpcCookSendState(FSM),
    ];
}
