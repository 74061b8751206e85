public sealed class HalloweenHelpViewData : HelpViewData
{
    /// <summary>1 when it has opened by itself.</summary>
    public int openType;
}
