/*
 * Judges the table of tasks and yields its faults without reporting them itself. FaultsOf drops
 * the disabled tasks first, then checks each row by itself and against its stories, and lastly the
 * whole table by days and by order. Those last two rely on the order in which the tasks stand:
 * days must count up from 1, and a task may wait only for tasks above it. The checks are
 * iterators, so they run as the caller walks through the faults.
 */
using Newtonsoft.Json.Linq;
using Fault = (ITownTaskVO Task, string Column, string Text);

namespace AssetBuilder.Tables;

/// <summary>What a table of tasks must keep to, beyond naming rows, texts and pictures that exist.</summary>
static class TaskRules
{
    /// <param name="Maps">The slots of each map.</param>
    /// <param name="Stories">The timelines of the screenplays, by id.</param>
    internal sealed record Known(Dictionary<string, HashSet<int>> Maps, Dictionary<int, JObject> Stories, HashSet<int> Items, HashSet<string> Pictures);

    internal static IEnumerable<Fault> FaultsOf(List<ITownTaskVO> table, List<ITaskGiftItem> gifts, Known known)
    {
        // From here on a disabled task counts for nothing: not towards its day's number of tasks,
        // nor as one that another may wait for.
        var tasks = table.FindAll(task => !task.Disabled);
        return tasks.SelectMany(task => OfRow(task, known).Concat(OfStories(task, known))).Concat(OfDays(tasks, gifts)).Concat(OfOrder(tasks));
    }

    static IEnumerable<Fault> OfRow(ITownTaskVO task, Known known)
    {
        var type = (TownTaskType)task.TaskType;
        if (type is < TownTaskType.NORMAL or > TownTaskType.PROP_TIMER)
            yield return (task, nameof(task.TaskType), "only types 1 to 4 can be started");
        if ((EItemID)task.Props is not (EItemID.Star or EItemID.AD_Star))
            yield return (task, nameof(task.Props), "a task is paid with 1002 or 1050");
        // The "or" belongs to the pattern, so the test for 0 holds for both types.
        if (type is TownTaskType.BUILD or TownTaskType.PROP_TIMER && task.BuildID == 0)
            yield return (task, nameof(task.BuildID), "a task of this type needs its slot");
        if (type == TownTaskType.Timer && task.Timer < 1)
            yield return (task, nameof(task.Timer), "a task of this type needs its seconds");
        // Empty means no progress to show. Otherwise there must be exactly two pieces: "1/4"
        // passes, "1/4/2" and "1" don't.
        if (task.TaskProgress != "" && !(task.TaskProgress.Split('/') is [var done, var all] && int.TryParse(done, out _) && int.TryParse(all, out _)))
            yield return (task, nameof(task.TaskProgress), "should be two numbers, such as 1/4");
        if (!known.Pictures.Contains(ITownTaskVO.PictureOf(task.EngineerPath)))
            yield return (task, nameof(task.EngineerPath), $"there is no picture '{ITownTaskVO.PictureOf(task.EngineerPath)}'");
        // An empty list is a column not used; else it must hold just an item and a count above 0.
        // The index counts from 0, the columns from 1.
        foreach (var (food, i) in new[] { task.FoodData1, task.FoodData2, task.FoodData3 }.Select((food, i) => (food, i)))
            if (food is not [] && !(food is [var item, > 0] && known.Items.Contains(item)))
                yield return (task, $"FoodData{i + 1}", "should be an item that exists and its count");
        if (!known.Maps.TryGetValue(task.Map, out var slots))
        {
            // Without the map's slots the columns below can't be judged, so the row ends here.
            yield return (task, nameof(task.Map), $"there is no map '{task.Map}'");
            yield break;
        }
        (string, int)[] named = [(nameof(task.BuildID), task.BuildID), (nameof(task.MoveToSlotID), task.MoveToSlotID),
            (nameof(task.ToTaskSlotID), task.ToTaskSlotID)];
        // 0 stands for no slot. That BuildID can't be 0 for some types was seen to above.
        foreach (var (column, slot) in named)
            if (slot != 0 && !slots.Contains(slot))
                yield return (task, column, $"{task.Map} has no slot {slot}");
    }

    /// <summary>A build is seen only when a story shows it, and a story waits for ever for a slot that nobody has built.</summary>
    static IEnumerable<Fault> OfStories(ITownTaskVO task, Known known)
    {
        // The one column whose story must show the build. A BUILD task with a Timer of 30 shows it
        // in FinishStory, one with 0 in StoryID; for other types this is null and matches no
        // column.
        string revealing = task.TaskType != (int)TownTaskType.BUILD ? null : task.Timer > 0 ? nameof(task.FinishStory) : nameof(task.StoryID);
        (string, int)[] played = [(nameof(task.StoryID), task.StoryID), (nameof(task.FinishStory), task.FinishStory),
            (nameof(task.RestStoryID), task.RestStoryID)];
        foreach (var (column, id) in played)
        {
            var story = known.Stories.GetValueOrDefault(id);
            // Looks at every depth of the timeline. An id without a story gives an empty list, so
            // a revealing column that names none is reported just below.
            var builds = story?.Descendants().OfType<JObject>().Where(item => (string)item["Type"] == nameof(QZPlayBuildActionEvent))
                .Select(item => (int)item[nameof(QZPlayBuildActionEvent.slotID)]).ToList() ?? [];
            if (column == revealing && !builds.Contains(task.BuildID))
                yield return (task, column, $"should be a story that builds slot {task.BuildID}");
            // With BuildID 5, a story that builds 5 and 7 is faulted for 7 alone in the revealing
            // column, but for both in any other.
            foreach (int slot in builds.Where(slot => column != revealing || slot != task.BuildID))
                yield return (task, column, $"story {id} builds slot {slot}, which the task has not built by then");
            if (story is not null && column != nameof(task.RestStoryID) && (string)story["mapName"] != task.Map)
                yield return (task, column, $"story {id} plays on {story["mapName"]}, the task on {task.Map}");
        }
    }

    static IEnumerable<Fault> OfDays(List<ITownTaskVO> tasks, List<ITaskGiftItem> gifts)
    {
        // 0, so that the first day has to be 1. Days 1, 2, 4, 5 give one fault, at 4, because the
        // count goes on from the day that was found.
        int before = 0;
        // Groups come in the order in which each day first appears, and hold all of its rows even
        // if others stand between them.
        foreach (var day in tasks.GroupBy(task => task.Day))
        {
            var first = day.First();
            if (day.Key != before + 1)
                yield return (first, nameof(first.Day), $"day {before + 1} should come next");
            if (gifts.Find(gift => gift.TheXDay == day.Key) is not { } gift)
                yield return (first, nameof(first.Day), $"day {day.Key} can't be finished: TaskGiftList has no row for it");
            else if (gift.TheXDayFinishTaskNumber != day.Count())
                yield return (first, nameof(first.Day),
                    $"day {day.Key} can't be finished: it has {day.Count()} tasks, its gift asks for {gift.TheXDayFinishTaskNumber}");
            before = day.Key;
        }
    }

    /// <summary>A task comes when the last of those that it waits for ends, which can be any of them.</summary>
    static IEnumerable<Fault> OfOrder(List<ITownTaskVO> tasks)
    {
        var doneBefore = new Dictionary<int, HashSet<int>>();
        foreach (var task in tasks)
        {
            const string Column = nameof(task.PreposeTaskList);
            // All that must have ended before this task, directly or through others. One pass is
            // enough, as a task above has its full set by now: if 2 waits for 1 and 3 for 2, then
            // 3 gets 2 and 1.
            var done = doneBefore[task.TaskID] = [.. task.PreposeTaskList, .. task.PreposeTaskList.SelectMany(id => doneBefore.GetValueOrDefault(id) ?? [])];
            // Looks only at the rows above; for an id that isn't among them Row is null.
            var earlier = task.PreposeTaskList.Select(id => (Id: id, Row: tasks.Take(tasks.IndexOf(task)).FirstOrDefault(other => other.TaskID == id)))
                .ToList();
            if (earlier.Count == 0 && task != tasks[0])
                yield return (task, Column, $"task {task.TaskID} waits for no other, so it is never its turn");
            // The link must be written at both ends: the later task names the earlier, and the
            // earlier names it as successor.
            foreach (var (id, row) in earlier)
                if (row is null)
                    yield return (task, Column, $"task {id} is switched off, or doesn't stand above this one");
                else if (!row.SuccessorTaskList.Contains(task.TaskID))
                    yield return (task, Column, $"task {id} should name {task.TaskID} as its successor");
            // A save that comes back from the server has only today's tasks.
            if (earlier.Select(other => other.Row?.Day).OfType<int>().Distinct().Count() > 1)
                yield return (task, Column, "should be tasks of one day");
            // Matters only for a task that opens its day, one that waits for something outside it.
            // If day 1 has tasks 1, 2 and 3, and task 4 of day 2 waits only for 2, which waits for
            // 1, then 3 may still be open when day 2 begins.
            if (earlier.Count > 0 && tasks.Find(other => other.Day == task.Day - 1 && !done.Contains(other.TaskID)) is { } open
                && earlier.Exists(other => other.Row?.Day != task.Day))
                yield return (task, Column, $"day {open.Day} can't be finished: the next would begin while task {open.TaskID} is open");
        }
    }
}
