/// <summary>
/// Holds the prop and the amount that AddPrpoCmd gives; both start at 0.
/// </summary>
public sealed class AddPrpoData
{
    public int PrpoId, Count;
}
