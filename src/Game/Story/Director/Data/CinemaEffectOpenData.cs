/// <summary>
/// Carries nothing; the command alone is enough to slide the bars in.
/// </summary>
public sealed class CinemaEffectOpenData;
