/*
 * Changes the player's progress in the challenge and the group of its A/B test. Both take two
 * steps: the options only hold what was typed, and SetChallengeLevel or SetChallengeAB then
 * applies it.
 */
using System.Globalization;
using QTK;

[OptionCategory("挑战关数据修改", "Challenge")]
public sealed class ChallengeOptions : DeveloperOptions
{
    const string Test = "挑战关AB测试";

    /// <summary>
    /// Typed numbers land here while ChallengeAb goes on showing the manager's group. It starts at
    /// 0, so pressing the button without typing sets group "0".
    /// </summary>
    int chanllengeAb;

    [Option("挑战关关卡数", "Levels won")] public int ChallengeLevel { get; set; }
    [Option("挑战关星星数", "Medals in each")] public int ChallengeStar { get; set; }
    [Option("设置挑战关", "Set")] public void SetChallengeLevel() => Player.challengeLevelModel.SetChallengeGM(ChallengeLevel, ChallengeStar);

    [OptionCategory(Test, "The challenge's test"), Option("AB测试分组", "Group")]
    public int ChallengeAb { get => ABTestManager.Instance.ChallengeABTestTag; set => chanllengeAb = value; }

    [OptionCategory(Test), Option("设置分组", "Set the group")]
    public void SetChallengeAB()
    {
        var group = ABTestManager.Groups.Challenge;
        // The server's value and the one in use get the same text, so that they don't disagree.
        group.OnServer = group.Value = chanllengeAb.ToString(CultureInfo.InvariantCulture);
        Log.I($"<color=#ff0000>重置挑战关AB测试的分组为：{group.Value}</color> (group of the challenge's test)");
    }

    [OptionCategory(Test), Option("当前关卡", "Level file")] public string ChallengeStage => Player.gameDataModel.ChallengeFileName;
}
