/// <summary>The race before Easter.</summary>
[StandIn]
public class EasterPreHeatModel : RankingTypeBaseModel;
