/// <summary>What has taken the player to the other town, for the reports.</summary>
public enum SwitchMapSource
{
    None, OnClick, Task, Cookbook, Exchang, Common_Activity, Ranking, Wheel, Prosperity, NPCEmploy, SceneEvent, Star, PuzzlePass, ChallengeLevel,
}
