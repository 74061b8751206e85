/// <summary>Ends the story in this very step.</summary>
public sealed class QZEndStoryEvent : RegisteredEvent
{
    public override void Trigger()
    {
        Manager.Dialog?.skipBtn.SetActive(false);
        Playback.StopDuration(fireTime);
    }
}
