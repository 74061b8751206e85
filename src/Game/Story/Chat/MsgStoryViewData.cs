/// <summary>
/// Carries the task whose chat rows are to be played.
/// </summary>
public sealed class MsgStoryViewData
{
    public int TaskID;
}
