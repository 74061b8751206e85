public sealed class ChristmasGiftMainViewData
{
    /// <summary>How it was opened, for the reports.</summary>
    public int state;
}
