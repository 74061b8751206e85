/// <summary>Older story files set the bars with it. They now come with every story.</summary>
public sealed class QZSetStoryBackBlock : RegisteredEvent
{
    public bool isResident = true;

    public override void Trigger() { }
}
