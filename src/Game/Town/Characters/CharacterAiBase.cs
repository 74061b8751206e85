/// <summary>What drives a story character between stories.</summary>
[StandIn]
public class CharacterAiBase : Component
{
    public ChaAiState mState;
}
