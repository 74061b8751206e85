namespace QTK;

/// <summary>A pop-up that waits for its turn.</summary>
public sealed class MainPopData
{
    public MainPopId popId;
    public int param;
    public MainPopCheckData popData;
    /// <summary>How often it may still show in this visit.</summary>
    public int showNum = 1;
    public MainPopType stateMark;
}
