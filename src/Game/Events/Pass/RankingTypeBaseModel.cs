/// <summary>A race among players for some days.</summary>
public class RankingTypeBaseModel : ActivityBaseDataModel;
