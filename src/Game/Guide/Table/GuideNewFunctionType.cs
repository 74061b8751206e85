/// <summary>What a feature says when it is ready to be shown. The numbers stand in the table.</summary>
public enum GuideNewFunctionType
{
    Shuffle = 1, Cookbook,
    Extra = 5, ComboRecover, Cosplay, Mail, CosplayView, Move, Rotate, NpcStory, NpcEmploy, Hallown, Map, ProsperityReward, Christmas, SelectViewHome,
    SceneEvent, NewExchange, MoneyForSkin, Ranking, EasterRanking, TakeawayActivity, ChallengeType, ChallengeStage, ChallengeFinish, ChallengeFinishNew,
    Richman, Easter,
    Lightning = 2001, Hint, Finger,
}
