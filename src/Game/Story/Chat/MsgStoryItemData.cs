/// <summary>
/// A bubble's row and kind; apart from WAIT, the row decides.
/// </summary>
public sealed class MsgStoryItemData
{
    public MsgStoryType msgType;
    public MsgStoryVO msgData;
}
