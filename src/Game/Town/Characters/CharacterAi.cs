/// <summary>Lets a story character stroll about. It stays where it is so far.</summary>
[StandIn]
public sealed class CharacterAi : CharacterAiBase
{
    public void Init(CharacterActionVo vo) => Move();
    public void Move() => mState = ChaAiState.Move;
    public void Stop() => mState = ChaAiState.Stop;
}
