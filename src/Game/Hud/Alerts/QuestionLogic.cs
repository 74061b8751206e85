/// <summary>A dialog that closes with its answer. Only the first press counts.</summary>
public abstract class QuestionLogic : DialogLogic
{
    [NotCopied] public bool isClick;

    protected void Answer(Action callback)
    {
        if (isClick)
            return;
        isClick = true;
        CloseViewAin();
        callback?.Invoke();
    }
}
