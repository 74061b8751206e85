public sealed class BanOperationData
{
    /// <summary>Fifths of a second.</summary>
    public int count;
}
