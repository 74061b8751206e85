using QTK;

/// <summary>Where stars come from, and what they are for.</summary>
[PrefabPath("StarObtainView")]
public sealed class StarObtainViewLogic : HelpViewLogic
{
    public override void OnEnter() => AudioManager.Instance.PlayEffect("sound_main_xingxingyindao");
}
