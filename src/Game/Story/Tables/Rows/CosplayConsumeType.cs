/// <summary>How a costume is come by.</summary>
public enum CosplayConsumeType
{
    CCT_NONE, CCT_COIN, CCT_MONEY, CCT_ADVIDEO, CCT_EXCHANGE, CCT_PROSPEROUSLEVEL, CCT_Halloween, CCT_LEVEL, CCT_TASK, CCT_Star, CCT_CHRISTMAS,
    CCT_HANKSGIVING_Day, CCT_PuzzlePass, CCT_Easter,
}
