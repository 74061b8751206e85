/// <summary>The combo's number needs to be told nothing.</summary>
public sealed class ComboTipData;
