using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using QTK;
using static ServerKey;
using static TownTaskState;

/// <summary>What a game has won and paid once and for all, as its archive's marks and the tables tell. So two games know what both of them have done.</summary>
static class Deeds
{
    const int Star = (int)EItemID.Star, Points = (int)EItemID.ProsperousNums;

    static StaticDataManager Tables => StaticDataManager.instance;

    /// <param name="find">The value of a key in the game's archive.</param>
    /// <returns>An entry for each item that a deed brings, or costs.</returns>
    internal static IEnumerable<(string Deed, int Item, long Count)> Of(Func<string, JToken> find)
    {
        for (long level = Text(LevelId).FirstOrDefault() - 1; level > 0; level--)
            yield return ($"level {level}", Star, 1);

        var states = find(BuildingTask);
        int today = DayOf(states);
        foreach (var row in TownTaskModel.Rows.list.Where(static row => !row.Disabled))
        {
            var state = StateOf(row, states, today);
            if (state != STOP)
                yield return ($"task {row.TaskID}", Star, -row.PropNum);
            foreach (int[] food in state is COMPLETE or END ? row.GetFoodDataList() : [])
                yield return ($"task {row.TaskID}", food[0], food[1]);
        }
        long claimedDay = Text(ClaimedDay).FirstOrDefault(today - 1);
        foreach (var gift in Tables.TaskGiftMap.list.Where(gift => gift.TheXDay <= claimedDay))
            foreach (var prize in gift.GetAwardList())
                yield return ($"gift {gift.TheXDay}", prize.id, prize.num);

        List<long> letters = [.. Text(ClaimedLetters)];
        foreach (var letter in Tables.MailVOList.list.Where(letter => letters.Contains(letter.MailID)))
            foreach (var prize in letter.getRewardList().Where(static prize => prize.reward_Type == EMoreRewardType.Item))
                yield return ($"letter {letter.MailID}", prize.reward_id, prize.reward_num);

        long prosperity = NumbersIn(find(ProsperityLevel)).FirstOrDefault();
        foreach (var row in Tables.ProsperityList.list.Where(row => row.ProsperityLevel <= prosperity))
            yield return ($"prosperity {row.ProsperityLevel}", Points, -row.ProsperityNums);
        foreach (var (row, mark) in Tables.ProsperityList.list.Zip(Text(prosItemRewardGetStatusKey)))
            foreach (var prize in mark > 0 ? row.getItemRewardsList() : [])
                yield return ($"prize of prosperity {row.ProsperityLevel}", prize.id, prize.num);

        // Dishes and looks bring points only once prosperity has opened, which credits all that came before.
        foreach (var (id, status) in find(RecipeData) as JObject ?? [])
            if ((int)status > (int)CookBookStatus.OWN_NOT_LEARN && Player.cookBookModel.GetICookBookVOById(id.ToInt()) is { } row)
            {
                foreach (var food in row.GetFoodList())
                    yield return ($"dish {id}", food.id, -food.num);
                if (prosperity > 0)
                    yield return ($"dish {id}", Points, row.ProsperityReward);
            }
        foreach (var (slot, looks) in find(UnlockSlotData) as JObject ?? [])
            // The first look's points come with the building, whichever is chosen then.
            foreach (int look in NumbersIn(looks).Append(1))
                if (StoryDataManager.Instance.GetCosplayItemByCoplayId(slot.ToInt(), look) is { } row)
                {
                    yield return ($"look {slot}, {look}", (int)CurrencyOf(row.consumeType), -row.consumeNum);
                    if (prosperity > 0)
                        yield return ($"look {slot}, {look}", Points, row.prosperityReward);
                }
        long area = NumbersIn(find(CurrentTownID)).FirstOrDefault();
        foreach (var row in Player.cosplayDataModel.cosplayRewardDataVO.curCosplayRewardList?.Where(row => row.areaID <= area) ?? [])
            foreach (int box in row.areaID < area ? [1, 2] : NumbersIn(find(CurrentTownReward)))
                foreach (var prize in row.GetItemList(box))
                    yield return ($"box {row.areaID}, {box}", prize.id, prize.num);
        List<long> people = [.. Text(NPC_UNLOCK_LIST)];
        foreach (var offer in Tables.NPCEmployShopList.list.Where(offer => people.Contains(offer.NpcID)))
            yield return ($"hiring {offer.NpcID}", offer.ConsumeType, -offer.ConsumeNum);

        foreach (bool golden in (bool[])[false, true])
            foreach (var (row, mark) in Player.puzzlePassModel.GetPuzzlePassVOList()
                .Zip(Text(golden ? puzzlePassGoldenRewardGetStatusKey : puzzlePassFreeRewardGetStatusKey)))
                if (mark > 0 && row.GetItemReward(golden) is { } prize)
                    yield return ($"season {Text(puzzlePassStartTimeKey).FirstOrDefault()}, step {row.level}, {golden}", prize.id, prize.num);

        IEnumerable<long> Text(string name) => NumbersIn((find(ServerPrefs) as JObject)?[name]);
    }

    /// <summary>The latest day of which a task has been received.</summary>
    internal static int DayOf(JToken tasks)
        => (tasks as JObject ?? []).Properties().Select(static task => TownTaskModel.Rows.GetItem(task.Name.ToInt())?.Day ?? 0).DefaultIfEmpty().Max();

    /// <summary>How many tasks are done: of two that wait side by side either may come first.</summary>
    internal static int TasksDoneIn(JToken tasks)
    {
        int today = DayOf(tasks);
        return TownTaskModel.Rows.list.Count(row => StateOf(row, tasks, today) is COMPLETE or END);
    }

    /// <summary>Of a number, a list, or a text that holds some.</summary>
    internal static IEnumerable<long> NumbersIn(JToken value)
        => Regex.Matches($"{value}", @"\d+").Select(static number => long.TryParse(number.Value, out long one) ? one : 0);

    static TownTaskState StateOf(ITownTaskVO row, JToken tasks, int today)
        => row.Day < today ? END : (TownTaskState)NumbersIn(tasks?[$"{row.TaskID}"]).FirstOrDefault();

    static EItemID CurrencyOf(CosplayConsumeType type) => type switch
    {
        CosplayConsumeType.CCT_COIN => EItemID.Coin,
        CosplayConsumeType.CCT_MONEY => EItemID.Money,
        CosplayConsumeType.CCT_Star => EItemID.Star,
        _ => EItemID.None,
    };
}
