/// <summary>Goes with the notices that a story has started or ended.</summary>
public sealed class EndStoryParams
{
    public int storyId = -1;
    public bool isForceEnd;
}
