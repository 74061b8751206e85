using QTK;

/// <summary>Says that the download at the start has failed. Its data is told whether the player wants another try. No texts are loaded yet.</summary>
[PrefabPath("UpdateFailedView")]
public sealed class UpdateFailedViewLogic : DialogLogic
{
    public override bool ClosesWithPlace => false;

    public void OnClickAnswer(bool triesAgain)
    {
        var answer = viewData as Action<bool>;
        viewData = null;
        CloseViewAin();
        answer?.Invoke(triesAgain);
    }

    public override bool OnBackPressed() => true;
}
