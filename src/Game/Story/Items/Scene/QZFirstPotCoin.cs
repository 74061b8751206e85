/// <summary>The restaurant's first takings.</summary>
public sealed class QZFirstPotCoin : ScreenAnimationAction
{
    protected override string Template => "wanchengquyuchangjing_1";
}
