/// <summary>A line of a conversation. The story waits until the player has read it.</summary>
public abstract class SayEvent : CinemaGlobalEvent
{
    /// <summary>The text's key.</summary>
    public string dialogId = "";
    /// <summary>The first of each list is a task: cards show the tasks, recipes or ingredients that it brings.</summary>
    public List<int> taskIdList = [], foodRecipeIdList = [], foodMaterialIdList = [];
    public bool isPhotoResident;
    /// <summary>The line is typed, not shown at once.</summary>
    public bool isPlaySayAnimation;

    /// <summary>Pauses the story.</summary>
    /// <returns>What lets it go on.</returns>
    protected static Action HoldFor(CharacterBase speaker)
    {
        var resume = Playback.Hold();
        return () =>
        {
            if (speaker.Exists())
                speaker.HideBubble();
            resume();
        };
    }
}
