/// <summary>What was last entered in the window for writing guides.</summary>
public sealed class GuideDebugCacheData
{
    public string guideName = "";
    public string guideLevel = "";
}
