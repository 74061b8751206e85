/// <summary>
/// Hides the dialogue and is done when the view calls back.
/// </summary>
public sealed class CloseChaSpeakCmd : GuideCmd
{
    protected override bool Waits => true;

    protected override void Run() => Guides.DialogueView.HideDialogue(Done);
}
