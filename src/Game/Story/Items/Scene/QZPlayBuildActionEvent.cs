/// <summary>A build that ends a skip, and that the town makes up for when the story was cut off.</summary>
public sealed class QZPlayBuildActionEvent : BuildEvent
{
    public int slotID = -1;

    public override void Trigger()
    {
        if (slotID < StorySlots.FirstId)
            OnBuilt();
        else
            Build(slotID);
    }

    protected override void OnBuilt() => Manager.SetIsSkipStroy(false);
}
