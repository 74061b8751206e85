/*
 * Keeps a tally of a player's possessions in two kinds: marks, where the highest value counts, and
 * items, where gains are added up. Now takes a snapshot of the running game, the Add methods work
 * snapshots or other tallies into this one, and MissingIn lists where a snapshot falls short of
 * it.
 */
using QTK;

namespace Tests;

/// <summary>What a player has bought or won, as numbers that never fall.</summary>
sealed class Belongings
{
    static readonly int[] goods = [(int)EItemID.Coin, (int)EItemID.Money, (int)EItemID.Hint, (int)EItemID.Finger, (int)EItemID.Lightning];

    /// <summary>Levels, looks, photos and times: the furthest counts.</summary>
    readonly Dictionary<string, long> reached = [];
    /// <summary>Items that were bought or given: each gain counts.</summary>
    readonly Dictionary<int, long> gained = [];

    static ObjectManager Models => ObjectManager.GetInstance();

    /// <summary>
    /// In a snapshot the item numbers are what the player holds at this moment; they become gains
    /// only when Add subtracts an earlier snapshot.
    /// </summary>
    internal static Belongings Now()
    {
        var now = new Belongings();
        now.reached["level"] = Models.gameDataModel.gameDataVO.level_id;
        now.reached["no postcards until"] = Models.userADDataModel.GetRemovedTimestamp();
        foreach (var (slot, looks) in Models.cosplayDataModel.cosplayMap)
            foreach (string look in looks.Split(';', StringSplitOptions.RemoveEmptyEntries))
                now.reached[$"look {look} of slot {slot}"] = 1;
        foreach (int photo in Models.albumCollectionModel.GetPhotoDataToServer())
            now.reached[$"photo {photo}"] = 1;
        foreach (int task in Models.townTaskModel.TownTaskCompleteList)
            now.reached[$"task {task}"] = 1;
        for (int i = 0; i < Models.monthCardModel.monthCardDataList.Count; i++)
            now.reached[$"month card {i} until"] = Models.monthCardModel.monthCardDataList[i].finishTime;
        foreach (int item in goods)
            now.gained[item] = Models.itemDataModel.GetItemNum(item);
        return now;
    }

    /// <param name="before">The items that are more than here were gained; null if none count.</param>
    internal void Add(Belongings now, Belongings before)
    {
        Reach(now);
        // With 500 coins before and 650 now, 150 are added. Without an earlier snapshot the items
        // stay untouched and only the marks are raised.
        foreach (int item in before is null ? [] : goods)
            gained[item] = gained.GetValueOrDefault(item) + now.gained[item] - before.gained[item];
    }

    internal void Add(Belongings more)
    {
        Reach(more);
        foreach (var (item, count) in more.gained)
            gained[item] = gained.GetValueOrDefault(item) + count;
    }

    internal Belongings With(Belongings more)
    {
        var both = new Belongings();
        both.Add(this);
        both.Add(more);
        return both;
    }

    /// <summary>
    /// Having more than the tally is fine; only less is reported. A mark unknown to the snapshot
    /// reads as 0, but items are looked up directly, so the argument has to come from Now.
    /// </summary>
    internal List<string> MissingIn(Belongings now) =>
    [
        .. reached.Where(one => now.reached.GetValueOrDefault(one.Key) < one.Value).Select(one => $"{one.Key}: {now.reached.GetValueOrDefault(one.Key)}, not {one.Value}"),
        .. gained.Where(one => now.gained[one.Key] < one.Value).Select(one => $"item {one.Key}: {now.gained[one.Key]}, not {one.Value}"),
    ];

    void Reach(Belongings other)
    {
        // Taking the maximum makes the order of merging irrelevant, and merging the same mark
        // twice changes nothing.
        foreach (var (name, value) in other.reached)
            reached[name] = Math.Max(reached.GetValueOrDefault(name), value);
    }
}
