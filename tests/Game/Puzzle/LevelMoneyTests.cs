/*
 * Weighs what the level tables pay against what the game sells, without playing a level. The coin
 * test adds up levels, result chests and bonus chests and compares the sum with the price of hints
 * and looks. The other tests walk the same numbered table files for foods, combo stars and theme
 * chips. Files and Rules find and load these tables, so a change in how they are split is made
 * there.
 */
using QTK;

namespace Tests;

/// <summary>What the levels bring in, against what there is to spend it on.</summary>
public sealed class LevelMoneyTests : PlayerWorld
{
    const int StoryLevels = 332, BonusWordsALevel = 3;
    const double CombosWon = 0.6;

    static StaticDataManager Tables => StaticDataManager.instance;

    [Fact]
    public void The_story_pays_for_a_hint_every_second_level_and_a_third_of_the_second_looks()
    {
        double earned = FromLevels() + FromResultChests() + FromBonusChests();
        StoryDataManager.Instance.LoadSlotCosplayData(1);
        StoryDataManager.Instance.LoadSlotCosplayData(2);
        // The query runs only when Sum reads it, after both slots have been loaded.
        var looks = StoryDataManager.Instance.GetAllCosplayList().Where(look => look is { id: 2, consumeType: CosplayConsumeType.CCT_COIN });
        // 332 levels make 166 hints, and dividing by 3.0 keeps the fractions of the looks' price.
        double spent = StoryLevels / 2 * Tables.GetPriceByGameItem(EItemID.Hint) + looks.Sum(look => look.consumeNum) / 3.0;
        Assert.InRange(earned, 0.9 * spent, 1.15 * spent);
    }

    [Fact]
    public void The_levels_hide_every_food()
    {
        var hidden = Files().SelectMany(file => Rules(file).Values).SelectMany(rule => rule.GetCollectItems()).Select(item => item.Type);
        // Except leaves the foods that no rule hides, so a failure lists the missing ids.
        Assert.Empty(Tables.ItemMap.list.Select(item => item.id).Where(id => ItemVO.GetItemType(id) == EItemType.CookFood).Except(hidden));
    }

    /// <summary>The package without a town fills boxes with stars and themes with chips, up to the last level.</summary>
    [Fact]
    public void Stars_and_chips_are_worth_something_in_every_level()
    {
        // Must come before the rules are loaded: the game type decides whether their analysis
        // reads the combo stars.
        GameConst.GAME_TYPE = GameConstType.SUB;
        int stars = 0, chips = 0;
        foreach (int file in Files())
        {
            var rules = CsvDataCached.LoadCsvData<GamePlayCsvData>($"gameplay_sub_{file}_en");
            foreach (var level in CsvDataCached.LoadCsvData<GameCsvData>($"stage_{file}_en").Values.Where(static row => row.stage > 0).GroupBy(row => row.level_id))
            {
                // Only the first board of a level is asked, and each matching entry counts as one
                // star whatever its num says.
                stars += level.First().getGameplayIdList().Sum(id => rules[id].ComboStarTab.Values.Count(static star => star.id == (int)EItemID.ComboStar));
                // Boards of one level may name the same rule, and Distinct keeps its chips from
                // being counted twice.
                chips += level.SelectMany(static board => board.getGameplayIdList()).Distinct().SelectMany(id => rules[id].GetCollectItems())
                    .Where(static item => item.Type == (int)EItemID.ThemeChip).Sum(static item => item.Count);
            }
        }
        int most = Tables.StarBoxMap.list.Sum(static box => box.Count);
        Assert.True(stars > 0 && stars <= most, $"The levels give {stars} stars for combos, and the chests of CoinBox.json take {most}.");
        int asked = Tables.UIStyleMap.list.Sum(static theme => theme.chipCount);
        // Too few chips leave a theme out of reach, and more than 10 to spare are worth nothing.
        Assert.True(chips >= asked && chips <= asked + 10, $"The levels give {chips} chips, and the themes of UIStyle.json take {asked}.");
    }

    static IEnumerable<int> Files() => Enumerable.Range(1, CsvDataCached.FileNumber(GameDataModel.GetMaxStage()));
    static Dictionary<int, GamePlayCsvData> Rules(int file) => CsvDataCached.LoadCsvData<GamePlayCsvData>($"gameplay_{file}_en");

    static double FromLevels()
    {
        double coins = 0;
        foreach (int file in Files())
        {
            var rules = Rules(file);
            var boards = CsvDataCached.LoadCsvData<GameCsvData>($"stage_{file}_en").Values.Where(row => row.stage > 0 && row.level_id <= StoryLevels);
            // A level with several boards has several rows but pays once, by its first row. A
            // combo rule of 20 coins adds 0.6 * 20 = 12, or 36 with a gold letter; other rules add
            // the coins on their cells.
            coins += boards.DistinctBy(row => row.level_id).Sum(row => row.RewardList[0].num + row.getGameplayIdList().Sum(id => Pay(rules[id])));
        }
        return coins;

        // A gold letter is in about three of the words that follow.
        static double Pay(GamePlayCsvData rule) => rule.judgeComboPlayType()
            ? CombosWon * rule.GetComboReward().Count * (rule.judgePlayType(GamePlayType.GPT_COMBO_LETTER) ? 3 : 1)
            : rule.GetCollectItems().Where(item => item.Type == (int)EItemID.Coin).Sum(item => item.Count);
    }

    static int FromResultChests()
    {
        int wins = 0;
        // The running sum is raised inside the condition, so a chest counts only if the wins reach
        // it. With chests of 100 wins each the sums are 100, 200, 300 and 400, and the fourth is
        // left out.
        return Tables.StarBoxMap.list.TakeWhile(box => (wins += box.Count) <= StoryLevels).Sum(box => box.GetRewardList()[0].num);
    }

    static int FromBonusChests()
    {
        int coins = 0, words = StoryLevels * BonusWordsALevel;
        // Each turn takes the chest's price, the second field of its config, from the 996 bonus
        // words. At a price of 400 that leaves 596, 196 and -204, so two chests pay. The loop ends
        // only because prices use the words up.
        for (int chest = 0; (words -= Tables.GetExtraWordConfig(chest).Split(',')[1].ToInt()) >= 0; chest++)
            coins += Tables.GetExtraWordReward(chest)[0].num;
        return coins;
    }
}
