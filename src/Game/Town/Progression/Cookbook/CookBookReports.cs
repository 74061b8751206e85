/// <summary>What the recipe book tells whoever counts.</summary>
static class CookBookReports
{
    static int Stage => Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage;
    static string Tasks => AsText(Player.townTaskModel.GetReceiveTaskIDList());

    public static void BookOpened() => Send("g_recipe_open", new
    {
        g_recipe_unclocked = AsText(CookBookManager.Instance.GetUnLockList()),
        g_recipe_new = AsText(CookBookManager.Instance.GetNewLearList()),
        g_level_id = Stage,
        g_task_id_list = Tasks,
        g_has_redpoint = Player.cookBookModel.IsShowRedPoint() ? 1 : 0,
    });

    /// <param name="reason">1 the button or a story, 2 beside the book, 3 on the way to a recipe, 4 after buying one.</param>
    public static void BookClosed(int reason) => Send("g_recipe_close", new { g_close_type = reason });

    public static void RecipeOpened(CookBookVO recipe, int isNew) => Send("g_compose_open", new
    {
        g_recipe_id = recipe.CookBookId,
        g_compose_type = StateOf(recipe),
        g_level_id = Stage,
        g_task_id_list = Tasks,
        g_food_list = recipe.Row.GetFoodList().ConvertAll(static food => $"{food.id}:{Player.itemDataModel.GetItemNum(food.id)}"),
        g_open_new = isNew,
    });

    /// <param name="reason">1 the button, 2 on the way to its source, 3 beside the page or a story.</param>
    public static void RecipeClosed(CookBookVO recipe, int reason)
        => Send("g_compose_close", new { g_recipe_id = recipe.CookBookId, g_compose_type = StateOf(recipe), g_close_type = reason });

    public static void Made(int recipe) => Send("g_recipe_compose", new
    {
        g_level_id = Stage,
        g_task_id_list = Tasks,
        g_recipe_id = recipe,
        g_recipe_playerday = Player.userDataModel.userDataVo.LaunchDayCount,
        g_recipe_gameday = Player.townTaskModel.GetTaskDay(),
    });

    static int StateOf(CookBookVO recipe) => recipe.IsLearned ? 1 : recipe.IsOwned ? 0 : 2;
    static string AsText(List<int> ids) => ids is { Count: > 0 } ? Json.Write(ids) : "";
    static void Send(string name, object values) => AnalyticInit.OnEvent(name, Json.Write(values));
}
