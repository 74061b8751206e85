/// <summary>
/// Gives the player the recipe whose id was typed, once the button is pressed, or sets up the
/// recipe data again.
/// </summary>
[OptionCategory("<color=#00ff00>食谱</color>", "Recipes")]
public sealed class CookBookOptions : DeveloperOptions
{
    [Option("食谱Id", "Recipe")] public int CookBookId { get; set; }
    [Option("添加", "Give it")] public void UpdateCookBook() => Player.cookBookModel.AddCookBook(CookBookId, true);

    [OptionCategory("重置数据", "Reset"), Option("重置菜谱数据", "Read the recipes anew")]
    public void ResetCookBookData()
    {
        // The data must be set up before the status check, so that the check follows the new
        // state.
        Player.cookBookModel.InitData();
        CookBookManager.Instance.CheckCookBookStatus();
    }
}
