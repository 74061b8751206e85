/// <summary>The heroine says a sentence. It is done when that can be read.</summary>
public sealed class ChaSpeakCmd : GuideDataCmd<ChaSpeakData>
{
    protected override bool Waits => true;

    protected override void Run() => Guides.DialogueView.ShowDialogue(data.ChaType, data.vex, data.TextKey, data.IsShowArrow, data.IsChangeLayer, Done);
}
