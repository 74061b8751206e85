/// <summary>A line that somebody says in a bubble.</summary>
public sealed class SayBubbleData
{
    public int chaId = -1;
    /// <summary>The text's key, and the text itself once it was looked up.</summary>
    public string dialogId = "";
    public int dir;
    public float time;
}
