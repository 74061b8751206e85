/// <summary>A story that has begun and not ended.</summary>
public sealed class QZStoryVO : QTK.BaseVO
{
    public int InterruptStoryID = -1;
    public int InterruptTaskID = -1;
}
