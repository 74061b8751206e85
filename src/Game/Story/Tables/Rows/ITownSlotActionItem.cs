/// <summary>The clip, or the end of a template's name, that belongs to a slot command.</summary>
public sealed class ITownSlotActionItem : IStoryBaseData
{
    public string action = "";
    public SlotAtionCmd actionCmd;
}
