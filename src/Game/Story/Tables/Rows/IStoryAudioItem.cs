/// <summary>A sound that a story can play.</summary>
public sealed class IStoryAudioItem : IStoryBaseData
{
    public string audioPath = "";
}
