public sealed class AwaitObjectData : GuideObjectData
{
    /// <summary>Seconds until the guide gives up.</summary>
    public float time = 4;
}
