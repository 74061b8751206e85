/// <summary>Who wins the most levels.</summary>
[StandIn]
public class RankingModel : RankingTypeBaseModel;
