namespace AssetBuilder.Sound;

/// <summary>Something in a score that cannot be played.</summary>
sealed class ScoreFault(int row, string text) : Exception(text)
{
    public int Row => row;
}
