/// <summary>Opens a conversation.</summary>
public sealed class SayDialogBeginCmd : DirectorCmd<SayDialogBeginData>
{
    /// <summary>
    /// StartDialog gets Done as its callback, so the next command waits for it.
    /// </summary>
    protected override void Run() => Director.Dialog.StartDialog(Done);
}
