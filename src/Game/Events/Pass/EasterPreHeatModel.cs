/// <summary>The race before Easter. Closed for now.</summary>
public class EasterPreHeatModel : RankingTypeBaseModel;
