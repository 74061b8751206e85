/// <summary>Closes the conversation, unless the player has skipped it already.</summary>
public sealed class SayDialogEndCmd : DirectorCmd<SayDialogEndData>
{
    protected override void Run() => Run(Director.Dialog.GetProgress() != DialogProgress.FINISHED, Director.Dialog.FinishDialog);
}
