/*
 * Changes one row of the fixture's task table and checks what TaskRules.FaultsOf says about the
 * whole table. The rules also get the gifts, the compiled stories and the slots of two small maps,
 * since most faults lie between a task and one of these.
 */
using AssetBuilder.Tables;
using Newtonsoft.Json.Linq;

namespace Tests;

public sealed class TaskRuleTests
{
    /// <summary>
    /// The unchanged table must have no fault. The other cases look for one message among those
    /// found, as a single change may break several rules.
    /// </summary>
    [Theory]
    [InlineData(1, "{}", null)]
    [InlineData(1, """{"ToTaskSlotID": 2001}""", "TownMap_1 has no slot 2001")]
    [InlineData(1, """{"StoryID": 8000}""", "should be a story that builds slot 1003")]
    [InlineData(4, """{"StoryID": 8001}""", "story 8001 builds slot 1003, which the task has not built by then")]
    [InlineData(7, """{"Map": "TownMap_2"}""", "story 8000 plays on TownMap_1, the task on TownMap_2")]
    [InlineData(3, """{"FoodData1": [7, 1]}""", "should be an item that exists and its count")]
    [InlineData(7, """{"Disabled": true}""", "day 2 can't be finished: it has 2 tasks, its gift asks for 3")]
    [InlineData(7, """{"Day": 3}""", "day 3 can't be finished: TaskGiftList has no row for it")]
    [InlineData(3, """{"SuccessorTaskList": []}""", "task 3 should name 4 as its successor")]
    [InlineData(2, """{"PreposeTaskList": [4]}""", "task 4 is switched off, or doesn't stand above this one")]
    [InlineData(4, """{"PreposeTaskList": [2]}""", "day 1 can't be finished: the next would begin while task 3 is open")]
    public void The_builder_refuses_tasks_that_cannot_be_played(int task, string change, string fault)
    {
        // Ids count from 1 and rows from 0. Arrays are replaced because Json.NET would otherwise
        // append, and an empty successor list would change nothing.
        var rows = TaskFixture.Rows();
        ((JObject)rows[task - 1]).Merge(JObject.Parse(change), new() { MergeArrayHandling = MergeArrayHandling.Replace });
        // Stories are numbered in the order of the compiled plays: the first is 8000, the second
        // 8001.
        var stories = StoryWorld.Compile(TaskFixture.Plays).Files.Values.Index().ToDictionary(play => 8000 + play.Index, play => JObject.Parse(play.Item));
        var known = new TaskRules.Known(new() { ["TownMap_1"] = [1002, 1003], ["TownMap_2"] = [2001] }, stories, [2001], [ITownTaskVO.PictureOf("")]);
        var found = TaskRules.FaultsOf(rows.ToObject<List<ITownTaskVO>>(), Json.Read<List<ITaskGiftItem>>(TaskFixture.Gifts), known).Select(one => one.Text);
        if (fault is null)
            Assert.Empty(found);
        else
            Assert.Contains(fault, found);
    }
}
