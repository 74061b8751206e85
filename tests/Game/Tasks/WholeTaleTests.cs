/*
 * Lets the auto-runner play the game's own tasks to the last day and then compares the tables with
 * what the player has: finished tasks, built slots, photos and recipes. It runs once, and the
 * checks only read.
 */
namespace Tests;

public sealed class WholeTaleTests() : TaskWorld(true)
{
    [Fact]
    public void The_auto_runner_plays_all_days_and_every_slot_of_the_story_is_built()
    {
        RunAll(10);
        var rows = StaticDataManager.instance.TaskMap.list.FindAll(row => !row.Disabled);
        Assert.Equal(rows.Select(row => row.TaskID).Order(), Tasks.TownTaskCompleteList.Order());
        Assert.All(rows.Where(row => row.TaskType == (int)TownTaskType.BUILD), row => Assert.True(Models.townModel.GetCurCosplayIdBySlotId(row.BuildID) > 0));
        Assert.All(rows.Where(row => row.PhotoID > 0), row => Assert.Contains(row.PhotoID, Models.albumCollectionModel.GetPhotoDataToServer()));
        Assert.All(rows.Where(row => row.BuildID > 0),
            row => Assert.Equal(SlotBuildStatus.SBS_COSPLAYED, Models.townModel.GetSlotVOById(row.BuildID).BuildStatus));
        // Table and tasks must agree both ways: the task that a recipe names as its source has to
        // list that recipe too.
        var recipes = StaticDataManager.instance.CookBookMap.list.FindAll(row => row.Source == (int)CookBookSource.SOURCE_TASK && row.IsShow == 1);
        Assert.All(recipes, recipe => Assert.Contains(recipe.ID, rows.Find(row => row.TaskID == recipe.SourceNumber).RecipeID));
        Assert.All(recipes, recipe => Assert.True(CookBookManager.Instance.IsLearned(recipe.ID) || CookBookManager.Instance.CheckCanMakeById(recipe.ID)));
    }
}
