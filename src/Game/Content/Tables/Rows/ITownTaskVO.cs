/// <summary>A task that rebuilds a piece of the town. The table's order is the story's.</summary>
public sealed class ITownTaskVO
{
    public const string UsualEngineer = "ui_quickBuild_Orvia";

    public int TaskID;
    public int TaskType = 1;
    /// <summary>1 for the main story, anything else is extra.</summary>
    public int TaskLevel = 1;
    /// <summary>Paid with stars (1002), or with stars or a video (1050).</summary>
    [RowOf("Item")] public int Props = 1;
    public int PropNum;
    /// <summary>Seconds until it is done.</summary>
    public int Timer;
    public int Day = -1;
    [RowOf("StoryList")] public int RestStoryID;
    public string TaskProgress = "";
    public int BuildID;
    [RowOf("Task")] public int[] SuccessorTaskList = [];
    [RowOf("Task")] public int[] PreposeTaskList = [];
    [TextKey] public string Description = "";
    [RowOf("StoryList")] public int StoryID = 1;
    [TextKey] public string DetailsTxt = "";
    [Picture] public string Icon = "";
    public bool Disabled;
    public string Version = "0.1";
    [RowOf("AlbumPhoto")] public int PhotoID;
    [RowOf("AlbumCharacter")] public int CharacterID;
    [RowOf("StoryList")] public int FinishStory;
    public string EngineerPath = UsualEngineer;
    [RowOf("CookBook")] public int[] RecipeID = [];
    /// <summary>Food and how many of it.</summary>
    public int[] FoodData1 = [];
    public int[] FoodData2 = [];
    public int[] FoodData3 = [];
    public int GoToTask = -1;
    public string Map = "TownMap_1";
    public int MoveToSlotID;
    public int ToTaskSlotID;

    /// <summary>The sprite of an <see cref="EngineerPath"/>: "ui_quickBuild_Daniel" stands for his portrait, any other name for itself.</summary>
    public static string PictureOf(string engineerPath)
        => (string.IsNullOrEmpty(engineerPath) ? UsualEngineer : engineerPath) is var name && name.Split('_') is ["ui", "quickBuild", var who]
            ? $"portrait_{who.ToLowerInvariant()}_determined"
            : name;

    public List<int[]> GetFoodDataList() => [.. new[] { FoodData1, FoodData2, FoodData3 }.Where(static food => food is { Length: >= 2 })];
}
