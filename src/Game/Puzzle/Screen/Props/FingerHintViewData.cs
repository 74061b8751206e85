public sealed class FingerHintViewData
{
    /// <summary>The open cells to choose from.</summary>
    public List<GeneralLetter> letters = [];
    /// <summary>A video has paid for it.</summary>
    public bool isAd;
}
