/// <summary>The combo bar needs to be told nothing.</summary>
public sealed class ComboViewData;
