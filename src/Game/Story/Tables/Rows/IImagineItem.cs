/// <summary>A picture that somebody thinks of.</summary>
public sealed class IImagineItem : IStoryBaseData
{
    public string resName = "";
}
