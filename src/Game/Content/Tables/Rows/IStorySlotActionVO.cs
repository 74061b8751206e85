/// <summary>What a cutscene builds or takes away.</summary>
public sealed class IStorySlotActionVO
{
    public int id;
    public string StoryName = "";
    public int SlotID;
    public int SlotActionType;
    public string Parms = "";
}
