namespace AssetBuilder.Sound;

/// <summary>A short sound as it is written: layers that sound together.</summary>
sealed class Effect
{
    public string Name;
    /// <summary>Decibels against other effects.</summary>
    public double Level;
    public readonly List<Layer> Layers = [];
}
