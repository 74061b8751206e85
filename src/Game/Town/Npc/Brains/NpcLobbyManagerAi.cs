/*
 * Answers the welcome and farewell events that guests dispatch when they reach a hello point. Both
 * handlers end in Greet, which hands the payload to the matching state and switches the machine to
 * it. The listeners are added and removed in pairs with the same handlers.
 */
using QTK;

/// <summary>Stands by the door and greets who comes and goes, one at a time.</summary>
public sealed class NpcLobbyManagerAi : NpcAiBase
{
    public override CharacterAiType ChaAiType => CharacterAiType.LobbyManager;

    protected override IEnumerable<NpcState> States() => [new NpcBirthState(FSM), new NpcIdleState(FSM), new NpcFarewellState(FSM), new NpcWelcomeState(FSM)];

    public override void AddEventListener()
    {
        EventManager.Instance.AddEventListener(UserEventType.NPC_AI_LOBBY_MANAGER_WELCOME, OnWelcome);
        EventManager.Instance.AddEventListener(UserEventType.NPC_AI_LOBBY_MANAGER_FAREWELL, OnFarewell);
    }

    public override void RemoveEventListener()
    {
        EventManager.Instance.RemoveEventListener(UserEventType.NPC_AI_LOBBY_MANAGER_WELCOME, OnWelcome);
        EventManager.Instance.RemoveEventListener(UserEventType.NPC_AI_LOBBY_MANAGER_FAREWELL, OnFarewell);
    }

    public void OnWelcome(int EventType, object _Info) => Greet(NpcStateType.Welcome, _Info);
    public void OnFarewell(int EventType, object _Info) => Greet(NpcStateType.Farewell, _Info);

    void Greet(NpcStateType how, object greeting)
    {
        // Greetings are not queued: one that comes while he is busy with another is dropped.
        if (greeting is null || StateType != NpcStateType.Idle)
            return;
        // The parameter goes in before the switch, so that the state has it from its start.
        FSM.GetState(how).SetParameter(greeting);
        ChangeState(how);
    }
}
