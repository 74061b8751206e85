/// <summary>The same with a single effect that comes and goes.</summary>
public sealed class AniPlayeA2B2 : AniPlayeA2B
{
    protected override void ShowEffect() => EffectObj.SetActive(true);
    protected override void HideEffect() => EffectObj.SetActive(false);
}
