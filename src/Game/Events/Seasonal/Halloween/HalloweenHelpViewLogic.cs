/*
 * Shows the event's help with a sound, and reports its opening and closing as screen 2. An
 * openType of 1 is reported as way 2, any other as way 1.
 */
using QTK;

[PrefabPath("HalloweenHelpView")]
public sealed class HalloweenHelpViewLogic : HelpViewLogic
{
    const int Screen = 2;

    public override void OnEnter()
    {
        AudioManager.Instance.PlayEffect("sound_main_xingxingyindao");
        Player.halloweenModel.EventDotHalloweenMethon(0, Screen, DataOrNew<HalloweenHelpViewData>().openType == 1 ? 2 : 1, 0);
    }

    public override void OnExit()
    {
        base.OnExit();
        Player.halloweenModel.EventDotHalloweenMethon(1, Screen, 2, 0);
    }
}
