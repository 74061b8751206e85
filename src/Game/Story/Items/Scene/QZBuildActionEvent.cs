/// <summary>A build after which a skip goes on.</summary>
public sealed class QZBuildActionEvent : BuildEvent
{
    public int slotId = -1;

    public override void Trigger() => Build(slotId);
}
