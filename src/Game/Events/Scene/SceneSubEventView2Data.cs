public sealed class SceneSubEventView2Data
{
    /// <summary>What to show first; 0 for what pays best.</summary>
    public int subEventID;
}
