/// <summary>
/// Carries to the help screen which race it explains.
/// </summary>
public sealed class RankingHelpViewData
{
    public RankingTypeBaseModel dataModel;
}
