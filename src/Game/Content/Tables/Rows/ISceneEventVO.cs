/// <summary>A timed event in a part of the town.</summary>
public sealed class ISceneEventVO
{
    public int id = 1;
    [TextKey] public string eventsName = "SceneEvents";
    public int rangeID = 101;
    [RowOf("Task")] public int taskID = 20;
    public int prosperityLevel = 2;
    public int duration = 3600;
    [Items('|', ',')] public string rewards = "1004,20|1011,200";
    public int starNums = 1;
    public string subEventType = "1;2";
    public int subEventNums;
    public string proportion = "1;1;1";

    public List<ItemVO> GetReward() => RewardText.Items(rewards, '|', ',');
    public int RewardOf(EItemID item) => GetReward().Sum(reward => reward.id == (int)item ? reward.num : 0);
    public int[] GetSuEventTypes() => Numbers(subEventType);
    /// <summary>The shares of plain dishes, of fine ones, and of all else.</summary>
    public int[] GetProportions() => Numbers(proportion);

    static int[] Numbers(string text) => [.. RewardText.Numbers(text, ';', ',').Select(static entry => entry[0])];
}
