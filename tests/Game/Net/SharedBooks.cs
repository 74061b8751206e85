/*
 * Keeps the expected state of a game that several computers play, and compares the real one with
 * it. Begin notes the counts at the start; Do carries out a deed, books the difference under a
 * name, and stores in the game itself how many deeds of that computer it contains. When a game is
 * replaced by another, those marks travel with it, so Compare can tell which deeds it should hold.
 * It adds up their changes once per name, compares the sum with Counts, and asks Stands whether
 * each lasting deed can still be seen.
 */
using QTK;

namespace Tests;

/// <summary>The books of a game that several computers share: each deed once by its name, with what it really gave and took on the spot.</summary>
sealed class SharedBooks
{
    /// <summary>In the archive, for each computer: how many of its deeds the game at hand knows.</summary>
    const string Mark = "BOOKS_";
    /// <summary>
    /// Names in Counts for what isn't an item, and the name that Counts gives to item 1002.
    /// </summary>
    const string Steps = "steps of the pass", DayProps = "props for a day", CardDays = "days of the month card", Star = "item 1002";

    /// <summary>Whoever does one of these again does another one.</summary>
    static readonly string[] repeated = ["win", "foods", "step", "prop", "coins", "stars", "card", "purchase", "spending"];

    /// <summary>
    /// By computer, in the order they were done. The order matters, because a mark of 3 means the
    /// first three.
    /// </summary>
    readonly Dictionary<string, List<string>> done = [];
    /// <summary>
    /// By deed, how much of what it gave or took. The same deed done on two computers has one
    /// entry, that of whoever was first.
    /// </summary>
    readonly Dictionary<string, Dictionary<string, int>> changes = [];
    Dictionary<string, int> start;
    List<int> firstDishes;

    static ObjectManager Models => ObjectManager.GetInstance();
    static ItemDataModel Items => Models.itemDataModel;
    static PuzzlePassModel Pass => Models.puzzlePassModel;

    /// <summary>
    /// Has to come before the first Compare, which needs both values.
    /// </summary>
    internal void Begin() => (start, firstDishes) = (Counts(), Dishes());

    /// <param name="deed">Such as "task 25".</param>
    internal void Do(string computer, string deed)
    {
        var before = Counts();
        Act(deed.Split(' '));
        // Cooking isn't booked here, because the town also does it unasked. Compare finds the
        // dishes by looking at what has been learned.
        if (deed.StartsWith("dish "))
            return;
        if (!done.TryGetValue(computer, out var deeds))
            done[computer] = deeds = [];
        // The position in the list makes the name unique, so a repeated deed is counted each time.
        string own = $"{deed}, the {computer}'s deed {deeds.Count + 1}";
        var change = Counts().ToDictionary(static one => one.Key, one => one.Value - before.GetValueOrDefault(one.Key));
        // A level brings its star once, but coins and whatever else lies there, hidden stars too, to each who plays it.
        if (deed.StartsWith("win "))
        {
            // The star is moved from the win to a deed of its own. If two computers win level 12,
            // there are two wins with their coins but one "level 12" with one star.
            change[Star]--;
            deeds.Add($"level {deed.Split(' ')[1]}");
            changes.TryAdd(deeds[^1], new() { [Star] = 1 });
        }
        // The comparison is by beginning, so "prop" also covers "props" and "step" covers "steps".
        // Other deeds keep their bare name, and done twice they count once.
        deeds.Add(Array.Exists(repeated, deed.StartsWith) ? own : deed);
        changes.TryAdd(deeds[^1], change);
        // Stored after the deed, as part of the game. A win adds two entries, so the mark can grow
        // by two.
        ServerManager.Instance.SaveServerItem(Mark + computer, $"{deeds.Count}");
    }

    /// <param name="knowsAll">Nothing waits on another computer any more.</param>
    /// <returns>What is wrong with the game at hand; empty if it has all that it knows of, once.</returns>
    internal List<string> Compare(string computer, bool knowsAll)
    {
        List<string> known = [], faults = [];
        foreach (var (who, deeds) in done)
        {
            // A game that has never heard of a computer has no mark for it, which means none of
            // its deeds.
            int count = ServerManager.Instance.GetServerItem(Mark + who).ToInt(0);
            known = [.. known.Union(deeds.Take(count))];
            // A computer must know all of its own deeds at any time. Those of others may be
            // missing until everything has been exchanged.
            if (count < deeds.Count && (knowsAll || who == computer))
                faults.Add($"knows only {count} of the {who}'s {deeds.Count} deeds");
        }
        // The town cooks by itself as soon as it has the foods.
        foreach (int dish in Dishes().Except(firstDishes))
        {
            // The change is worked out from the recipe: its foods are taken and its prosperity
            // points given. With this the dish is a known deed like the others.
            var row = Models.cookBookModel.GetICookBookVOById(dish);
            changes[$"dish {dish}"] = row.GetFoodList().Select(static food => (food.id, -food.num)).Append(((int)EItemID.ProsperousNums, row.ProsperityReward))
                .ToDictionary(static item => $"item {item.Item1}", static item => item.Item2);
            known.Add($"dish {dish}");
        }
        // Once everything is exchanged, each booked deed must be visible, whatever the marks say.
        // Before that it is asked of the known ones.
        faults.AddRange((knowsAll ? changes.Keys.Union(known) : known).Where(deed => !Stands(deed.Split(' '), known)).Select(static deed => $"lost: {deed}"));
        // Somebody may have been hired for two places.
        known = [.. known.DistinctBy(static deed => deed.Split(' ') is ["hire", var person, _] ? person : deed)];
        var counts = Counts();
        foreach (string what in counts.Keys.Union(start.Keys))
        {
            // The sum stops at zero, since two computers can each spend what was there once: 1
            // hint and two deeds of -1 leave 0, not -1.
            int expected = Math.Max(0, start.GetValueOrDefault(what) + known.Sum(deed => changes[deed].GetValueOrDefault(what)));
            // Steps from several computers can add up to more than the pass has, and the level
            // ends there.
            if (what == Steps)
                expected = Math.Min(expected, Pass.GetPuzzlePassVOList().Count);
            if (counts.GetValueOrDefault(what) != expected)
                faults.Add($"{what}: {counts.GetValueOrDefault(what)}, not {expected}, after "
                    + string.Join("; ", known.Where(deed => changes[deed].GetValueOrDefault(what) != 0).Select(deed => $"{deed} {changes[deed][what]:+0;-0}")));
        }
        return faults;
    }

    static List<int> Dishes() => CookBookManager.Instance.currentLearnedList.ConvertAll(static dish => dish.CookBookId);

    static Dictionary<string, int> Counts()
    {
        // Energy is left out, so Compare says nothing about it.
        var counts = ((Dictionary<int, int>)Items.GetItemDataToServer()).Where(static item => item.Key != (int)EItemID.Energy)
            .ToDictionary(static item => $"item {item.Key}", static item => item.Value);
        // What a win brings with a full chest is owed until the chest is opened, or the game begins again.
        if (Store.Get("OWED_ITEM_DATA") is { Length: > 0 } owed)
            foreach (var item in Items.ListFromJson<OwedItemVO>(owed))
                counts[$"item {item.id}"] = counts.GetValueOrDefault($"item {item.id}") + item.num;
        counts[Steps] = Pass.GetUserCurPuzzlePassLevel();
        // All stacks together, whatever their kind or time left.
        counts[DayProps] = Items.limitItemMap.Values.Sum(static stacks => stacks.Sum(static stack => stack.num));
        counts[CardDays] = Models.monthCardModel.GetMonthCardRemainDays(Models.monthCardModel.monthCardLowItemData);
        return counts;
    }

    /// <summary>
    /// The words are the kind of deed, an id and a second number, as in "look 1001 2". Words that
    /// are missing become 0. Do measures what changes here, so a deed has to pay its price as well
    /// as bring its gain.
    /// </summary>
    static void Act(string[] deed)
    {
        int id = deed.ElementAtOrDefault(1).ToInt(0), second = deed.ElementAtOrDefault(2).ToInt(0);
        var (tasks, prosperity) = (Models.townTaskModel, ProsperityLevelManager.Instance);
        switch (deed[0])
        {
            case "level":
                LevelOptions.JumpTo(id);
                Items.Give((int)EItemID.Star, 1);
                break;
            case "win":
                SharedGameWorld.WinLevel();
                break;
            case "task":
                // The task's price in stars is paid first. Without a second number the first look
                // is built.
                Items.Spend((int)EItemID.Star, tasks.GetTownTaskVO(id).PropNum);
                FinishTask(id, Math.Max(1, second));
                break;
            case "gift":
                tasks.ReceiveAward(id, true);
                // The prizes are handed over here, apart from marking the gift as received.
                tasks.GetGigftDataDay(id).GetAwardList().ForEach(static prize => Items.Give(prize.id, prize.num));
                break;
            case "look":
                var look = StoryDataManager.Instance.GetCosplayItemByCoplayId(id, second);
                // Looks that cost something other than coins or money are given without payment.
                if (look.consumeType is CosplayConsumeType.CCT_COIN or CosplayConsumeType.CCT_MONEY)
                    Items.Spend((int)(look.consumeType == CosplayConsumeType.CCT_COIN ? EItemID.Coin : EItemID.Money), look.consumeNum);
                Models.cosplayDataModel.Give(id, second);
                break;
            case "box":
                Models.cosplayDataModel.judgeCosplayRewardComplete(id, second, null, null);
                break;
            case "hire":
                var offer = StaticDataManager.instance.NPCEmployShopList.list.Find(row => row.NpcID == id);
                Items.Spend(offer.ConsumeType, offer.ConsumeNum);
                Models.npcModel.UnlockNpc(id);
                Models.npcEmployModel.SetNpcSlotUnlock(second, true, id);
                break;
            case "prosperity":
                // The level's points are taken off before the level is set, so the deed books
                // their loss.
                prosperity.ChangeProsperityNums(-prosperity.prosperityVOList[id].ProsperityNums, false, 0);
                prosperity.ChangeProsperityPBData(new() { userProsperityLevel = id });
                break;
            case "honour":
                // Brings the status up to date with the level reached, which the claim depends on.
                prosperity.UpdateItemRewardGetStatus();
                prosperity.Claim(prosperity.prosperityVOList[id]);
                break;
            case "foods":
                foreach (var food in Models.cookBookModel.GetICookBookVOById(id).GetFoodList())
                    Items.Give(food.id, food.num);
                break;
            case "dish":
                CookBookManager.Instance.MakeCookBookById(id);
                break;
            case "step":
                Pass.ChangePuzzlePassLevel(Pass.GetUserCurPuzzlePassLevel() + 1);
                break;
            case "steps":
                Pass.VerifyOrderCallback(Models.shopDataModel.GetShopVOById(PuzzlePassModel.buyAllLevelProductID));
                break;
            case "prize":
                // Prizes are counted from 1 in the deed and from 0 in the list.
                Pass.Claim(Pass.GetPuzzlePassVOList()[id - 1], false);
                break;
            case "challenge":
                // All levels up to the given one get the same number of stars.
                for (int level = 1; level <= id; level++)
                    Models.challengeLevelModel.SetChallengeStar(level, second);
                break;
            case "props":
                Items.Give(2102, 2);
                break;
            case "prop":
                Items.Spend((int)EItemID.Hint, 1);
                break;
            case "coins":
                Items.Give((int)EItemID.Coin, 500);
                break;
            case "stars":
                Items.Give((int)EItemID.Star, 10);
                break;
            case "purchase":
                SharedGameWorld.Buy(SharedGameWorld.Coins500);
                break;
            case "card":
                SharedGameWorld.Buy(SharedGameWorld.LowCard);
                break;
            case "letter":
                MailViewLogic.Show([SharedGameWorld.Letters.Find(letter => letter.MailID == id)]);
                // The one before may still be closing.
                ViewManager.viewLogicList.OfType<MailViewLogic>().Last().onClickClaim();
                break;
            case "spending":
                Items.Spend((int)EItemID.Coin, 70);
                break;
            default:
                // A misspelt deed fails at once instead of being booked as one that changes
                // nothing.
                Assert.Fail("What is " + deed[0] + "?");
                break;
        }
    }

    /// <param name="look">Chosen for what it builds. The first one's points come with any.</param>
    internal static void FinishTask(int id, int look = 1)
    {
        var (tasks, slots) = (Models.townTaskModel, TownSlotManager.Instance);
        tasks.TaskItemComplete(id);
        tasks.SetTaskVoStatus(id, TownTaskState.END);
        // Nothing is built if the task has no building or its slot already wears a look. The task
        // itself is done in either case.
        if (tasks.GetTownTaskVO(id).BuildID is not (> 0 and var slot) || Models.townModel.GetCurCosplayIdBySlotId(slot) > 0)
            return;
        slots.CreateCmdAndSaveStatuSaveCosplay(slot, look, id, true);
        // A look brings its own points and those of the ones before it: look 3 adds the points of
        // 1, 2 and 3.
        foreach (int worth in Enumerable.Range(1, look))
            slots.ChangeProsperityNums(slot, worth, false);
    }

    /// <summary>
    /// Looks for the trace a deed leaves in the game, apart from any counts. Level, prosperity and
    /// challenge accept more than was asked, since another computer may have gone further. A box
    /// also counts as opened once its area lies behind. Deeds that leave only counts stand by
    /// default.
    /// </summary>
    static bool Stands(string[] deed, List<string> known)
    {
        int id = deed.ElementAtOrDefault(1).ToInt(0), second = deed.ElementAtOrDefault(2).ToInt(0);
        return deed[0] switch
        {
            "level" => Models.gameDataModel.gameDataVO.level_id >= id,
            "task" => Models.townTaskModel.IsTaskCompleteById(id),
            "gift" => Models.townTaskModel.TownReceiveAwardList.Contains(id),
            "look" => !Models.cosplayDataModel.isCosplayLock(id, second),
            "box" => Models.cosplayDataModel.cosplayRewardDataVO is var boxes && (boxes.cAreaID > id || boxes.IsGotted(second)),
            "hire" => Models.npcModel.IsUnlock(id) && IsStaffed(id, second, known),
            "prosperity" => ProsperityLevelManager.Instance.GetCurProsperityLevel() >= id,
            "honour" => ProsperityLevelManager.Instance.GetProsItemRewardGetStatus()[id] == 1,
            "dish" => CookBookManager.Instance.IsLearned(id),
            "prize" => Pass.IsClaimed(Pass.GetPuzzlePassVOList()[id - 1], false),
            "challenge" => Models.challengeLevelModel.challengeLevelVo.maxChallengeLevelId >= id && Models.challengeLevelModel.GetStageStar(id) >= second,
            _ => true,
        };
    }

    /// <summary>Somebody who was hired for the place works there, unless all of them have another one.</summary>
    static bool IsStaffed(int person, int place, List<string> known)
    {
        // Nobody may work in two places. Beyond that, it is enough that the place has somebody who
        // was hired for it, or that this person has work elsewhere. If persons 5 and 6 were both
        // hired for place 2 and 6 works there, both deeds stand; if the place is empty, each of
        // them needs another one.
        var states = Models.npcEmployModel.userNPCEmployVO.NpcSlotStatusVODic;
        int worker = Models.npcEmployModel.GetOneNpcSlotStateVO(place).npcID;
        return states.Values.Count(state => state.npcID == person) <= 1
            && (known.Contains($"hire {worker} {place}") || states.Values.Any(state => state.npcID == person));
    }
}
