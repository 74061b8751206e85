/// <summary>Opens a conversation.</summary>
public sealed class QZStartDialogEvent : RegisteredEvent
{
    public override void Trigger()
    {
        // A skip opens no conversation.
        if (!Manager.isSkip)
            Manager.Dialog?.StartDialog(null);
    }
}
