/// <summary>
/// With a slotId below StorySlots.FirstId, PlayBuildActionCmd builds nothing.
/// </summary>
public sealed class PlayBuildActionData
{
    public int slotId = -1;
    public bool isWait;
    public int slotActionId = -1;
    public string buildAnimCmd = "";
    public string preAnimCmd = "";
    public int taskID;
}
