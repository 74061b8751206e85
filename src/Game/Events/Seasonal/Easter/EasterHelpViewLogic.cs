/*
 * Plays a sound when Easter's help opens; HelpViewLogic does the rest.
 */
using QTK;

[PrefabPath("EasterHelpView")]
public sealed class EasterHelpViewLogic : HelpViewLogic
{
    public override void OnEnter() => AudioManager.Instance.PlayEffect("sound_main_xingxingyindao");
}
