/// <summary>Waits until any countdown of the town runs out.</summary>
public sealed class AwaitTimeOverCmd : GuideCmd
{
    protected override bool Waits => true;

    protected override void Run() => Hear(UserEventType.AWAIT_SLOT_BUILDOVER, _ => Done());
}
