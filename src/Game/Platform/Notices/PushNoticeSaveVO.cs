using QTK;

public class PushNoticeSaveVO : BaseVO
{
    /// <summary>How often the question has popped up by itself.</summary>
    public int popNum;
    /// <summary>Wins that count towards the next time.</summary>
    public int popIdx;
    public bool isShowNotice;
}
