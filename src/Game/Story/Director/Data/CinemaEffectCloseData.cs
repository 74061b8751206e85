/// <summary>
/// Empty, since closing the bars takes no settings from the script.
/// </summary>
public sealed class CinemaEffectCloseData;
