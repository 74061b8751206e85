/// <summary>A cutscene and what it does to the town.</summary>
public sealed class IStoryItem
{
    public int id;
    public string filePath = "";
    [RowOf("StorySlotAction")] public int[] SlotActionId = [];
}
