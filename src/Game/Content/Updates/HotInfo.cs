namespace QTK;

/// <summary>The notices of several updates. For tools: the game reads one at a time.</summary>
public sealed class HotInfo
{
    public List<HotData> list = [];
}
