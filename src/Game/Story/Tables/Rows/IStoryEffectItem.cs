/// <summary>An effect that a story can show.</summary>
public sealed class IStoryEffectItem : IStoryBaseData
{
    public string effectPath = "";
}
