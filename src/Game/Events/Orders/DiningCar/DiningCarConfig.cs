/*
 * Reads the text parameters of a run once and keeps them as typed lists. DiningCarModel builds a
 * new one when the run or the language changes, since letters and costs depend on both.
 */
using QTK;

/// <summary>The settings of one run.</summary>
sealed class DiningCarConfig
{
    const int Chests = 3, UsualOrderCoins = 2;

    internal readonly ActivityDataVO Run;
    internal readonly LANGUAGE_ENUM Language = GameConst.GetLanguage(false);
    internal readonly List<int> Thresholds;
    internal readonly List<List<ItemVO>> ChestRewards;
    internal readonly ItemVO OrderReward;
    internal readonly int LevelLimit;
    internal readonly List<string> LetterIds = [];
    /// <summary>The letters that each kind costs, from a stage on or between two stages.</summary>
    internal readonly List<(int[] Costs, int[] Stages)> Bands = [];

    internal DiningCarConfig(DiningCarModel model)
    {
        Run = model.activityDataVo;
        Thresholds = [.. model.NumbersOf("FoodConfig").Take(Chests)];
        ChestRewards = model.PrizesOf("FoodReward");
        LevelLimit = Math.Max(1, model.GetParametersProperty("levellimit").ToInt(0));
        // Without at least two parts OrderReward stays null, and a finished order then pays no
        // items.
        if (model.GetParametersProperty("OrderReward").Split('|') is [var id, var count, ..])
            OrderReward = new() { id = id.ToInt((int)EItemID.Coin), num = count.ToInt(UsualOrderCoins) };

        // Each group is a language, a comma and its letter ids, which are parted by bars; only the
        // group for the current language is kept.
        foreach (string group in model.GetParametersProperty("WordLetter").Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (group.Split(',') is not [var language, var ids])
                QTK.Log.E("餐车收集字母配置错误 (the letters that the ice cream van collects can't be read)");
            else if (language == Language.ToString())
                LetterIds = [.. ids.Split('|')];

        // Costs set for the language win over the common ones, which serve when its own setting is
        // missing or empty.
        string bands = model.GetParametersProperty($"StageConfig_{Language}") is { Length: > 0 } own ? own : model.GetParametersProperty("StageConfig");
        // A band such as "2|1|1|2|2,1|50" gives the costs by kind and then the stages 1 to 50; one
        // without exactly two groups is dropped.
        foreach (string band in bands.Split(';'))
            if (RewardText.Numbers(band, ',', '|') is [var costs, var stages])
                Bands.Add((costs, stages));
    }
}
