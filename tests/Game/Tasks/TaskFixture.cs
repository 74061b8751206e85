/*
 * Lays a small set of tables and stories over the built assets for the task tests. `Open` links
 * the built folders, compiles `Plays` into story files, writes the task, gift and album tables
 * beside them, and then opens the folder through `Assets`. `Rows` completes the short entries of
 * `Tasks`; a caller may change its result and pass it to `Open`. The texts depend on one another:
 * stories named by tasks are defined in `Plays`, and tasks name each other in both directions as
 * predecessor and successor.
 */
using AssetBuilder;
using Newtonsoft.Json.Linq;

namespace Tests;

/// <summary>Two short days with every type of task, laid over the built assets in place of the real ones.</summary>
static class TaskFixture
{
    /// <summary>
    /// Table, sign and pier repeat `BuildID` values that stand as plain numbers in `Tasks`, so
    /// change both together.
    /// </summary>
    public const int Table = 1003, Sign = 1002, Stove = 1005, Pier = 2001;
    /// <summary>What the fixture's tasks hand out as food.</summary>
    public const EItemID Food = EItemID.Lightning;

    /// <summary>Day 1 is 1 → 2 and 3 → 4; day 2 is 5 → 6 → 7.</summary>
    public const string Tasks = """
        [{"TaskID": 1, "TaskType": 2, "PropNum": 2, "Day": 1, "BuildID": 1003, "StoryID": 8001, "PhotoID": 2, "SuccessorTaskList": [2, 3]},
         {"TaskID": 2, "TaskType": 2, "Timer": 600, "Day": 1, "BuildID": 1002, "FinishStory": 8002, "PreposeTaskList": [1], "SuccessorTaskList": [4]},
         {"TaskID": 3, "TaskType": 3, "Timer": 900, "Day": 1, "FoodData1": [2001, 2], "CharacterID": 3, "PreposeTaskList": [1], "SuccessorTaskList": [4]},
         {"TaskID": 4, "PropNum": 0, "Day": 1, "RestStoryID": 8000, "PreposeTaskList": [2, 3], "SuccessorTaskList": [5]},
         {"TaskID": 5, "TaskType": 4, "Timer": 60, "Day": 2, "BuildID": 1003, "FinishStory": 8000, "PreposeTaskList": [4], "SuccessorTaskList": [6]},
         {"TaskID": 6, "TaskType": 2, "Day": 2, "Map": "TownMap_2", "BuildID": 2001, "StoryID": 8003, "PreposeTaskList": [5], "SuccessorTaskList": [7]},
         {"TaskID": 7, "Props": 1050, "Day": 2, "PreposeTaskList": [6]}]
        """;

    /// <summary>
    /// Day 1 pays 100 coins and 2 hints, day 2 pays 7 money, and the chest test expects these
    /// amounts. The finish numbers 4 and 3 equal the task counts of the two days.
    /// </summary>
    public const string Gifts = """
        [{"RewardId": 1, "TheXDay": 1, "TheXDayFinishTaskNumber": 4, "AwardId1": 1001, "AwardNumber1": 100, "AwardId2": 2002, "AwardNumber2": 2},
         {"RewardId": 2, "TheXDay": 2, "TheXDayFinishTaskNumber": 3, "AwardId1": 1004, "AwardNumber1": 7}]
        """;

    /// <summary>
    /// The table and the sign are built inside their stories, so a test can compare the slot before
    /// and after the play.
    /// </summary>
    public const string Plays = """
        story 8000 fixture_talk
          Orvia at terrace
          Orvia: Hello.
        story 8001 fixture_table
          Orvia at by_table
          Orvia: A table!
          clear openar_weeds weeds_2
          build openar_table
          Orvia (joy): There.
        story 8002 fixture_sign
          Orvia at doorstep
          build openar_sign
        story 8003 fixture_pier map 2
          Orvia at pier_start
          build coast_pier
          add coast_gate 2020
        """;

    /// <summary>The tasks with all that they have in common.</summary>
    public static JArray Rows(string version = "1")
    {
        // The row is merged over these values and wins: task 1 keeps its price of 2 and task 4 its
        // 0, while task 2 gets the 1 from here.
        var common = new { Props = 1002, PropNum = 1, StoryID = 8000, Description = "Play", Icon = "chair", Version = version };
        return [.. JArray.Parse(Tasks).Select(row =>
        {
            var whole = JObject.FromObject(common);
            whole.Merge(row);
            return whole;
        })];
    }

    /// <summary>Opens a folder that links to the built assets and has the fixture's tables and stories.</summary>
    public static void Open(string folder, JArray tasks = null)
    {
        Content.Ready();
        Directory.CreateDirectory(folder);
        // Links that exist are left alone, so the same folder can be opened again. The `is var`
        // part matches in any case and just names the path.
        foreach (string built in Directory.GetDirectories(Builder.Content))
            if (Path.Combine(folder, Path.GetFileName(built)) is var link && !Path.Exists(link))
                Directory.CreateSymbolicLink(link, built);
        var index = Assets.Entries.Where(entry => !Wraps.Names.Contains(entry.Name)).ToList();
        var plays = StoryWorld.Compile(Plays);
        Complaints.None(plays.Faults.Lines);
        foreach (var (name, text) in plays.Files)
            Add(name, text);
        // Story rows are added to the built table, read from the assets that are still open from
        // before. `Task` and the tables after it are replaced as a whole.
        foreach (var rows in plays.Rows.GroupBy(row => row.Table, row => row.Row))
            AddTable(rows.Key, [.. JObject.Parse(Assets.Load<TextAsset>(rows.Key).Text)["list"], .. rows]);
        AddTable("Task", tasks ?? Rows());
        AddTable("TaskGiftList", JArray.Parse(Gifts));
        AddTable("AreaComplete", []);
        // Ten photos are one more than the nine on an album page.
        AddTable("AlbumPhoto", JArray.FromObject(Enumerable.Range(1, 10)
            .Select(id => new { PhotoID = id, EnName = "Memory", PicName = "icon_openar_table_1_big" })));
        AddTable("AlbumCharacter", JArray.FromObject(new[] { 2, 1, 3 }.Select(id => new { CharacterID = id, EnName = "Play", PicPortrait = "head_otto" })));
        // Comes after the last table, since the wraps are written from the complete index, and
        // before `Assets.Open` turns to the folder.
        File.WriteAllLines(Path.Combine(folder, Assets.Index), index.Concat(Wraps.Write(folder, index)).Select(entry => entry.ToString()));
        Assets.Open(folder);

        void AddTable(string name, JArray rows) => Add(name, new JObject { ["list"] = rows }.ToString());

        // Drops an older text entry of the same name, so the index leads to the new file. Entries
        // of another kind keep their place.
        void Add(string name, string text)
        {
            File.WriteAllText(Path.Combine(folder, name + ".json"), text);
            index.RemoveAll(entry => entry.Name == name && entry.Kind == "text");
            index.Add(new(name, "text", name + ".json"));
        }
    }
}
