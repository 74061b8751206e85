public sealed class ChristmasGiftViewData
{
    /// <summary>How it was opened, for the reports.</summary>
    public int state;
}
