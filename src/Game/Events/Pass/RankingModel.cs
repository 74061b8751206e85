/// <summary>Who wins the most levels. Closed for now.</summary>
public class RankingModel : RankingTypeBaseModel;
