/// <summary>One message of a story that is told on the phone.</summary>
public sealed class MsgStoryVO
{
    public int TaskID;
    public int TalkID;
    public int DialogPlayer;
    public int DialogType;
    public string ContentKey = "";
    public float DialogTime;
}
