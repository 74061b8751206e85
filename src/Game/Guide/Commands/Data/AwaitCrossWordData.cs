public sealed class AwaitCrossWordData
{
    /// <summary>Empty for any word.</summary>
    public string Crossword;
}
