/// <summary>The older blend to an action, which a skip leaves out.</summary>
public sealed class QZLegecyCrossFadeEvent : CrossFadeAction
{
    protected override int FirstDoorLook => 1;

    public override void Trigger(float startTimer, GameObject actor)
    {
        if (animationId >= 0 && Manager.isSkip && duration < Playback.runningTime)
            Actor?.PlayWait(false);
        else
            CrossFade(PlayMode.StopSameLayer);
    }
}
