/// <summary>What a guest still has to offer when a chat closes.</summary>
public sealed class NpcBubbleData
{
    public int npcID = 1;
    public NpcBubbleType bubbleType;
}
