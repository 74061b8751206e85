/// <summary>What drives a story character between stories.</summary>
public class CharacterAiBase : Component
{
    public CharacterAiType ChaAiType;
    public ChaAiState mState;

    protected virtual void OnBeforeDestroy() { }
    protected override void OnDestroy() => OnBeforeDestroy();
}
