/// <summary>Closes the conversation.</summary>
public sealed class QZEndDialogEvent : RegisteredEvent
{
    /// <summary>
    /// Runs in a skip too, and does nothing without a dialog.
    /// </summary>
    public override void Trigger() => Manager.Dialog?.FinishDialog(null);
}
