/// <summary>The recipes.</summary>
public sealed class RecipeRespond : IRespond
{
    /// <summary>
    /// SyncServerDataToLocal adds this step only if the archive has the key; otherwise it leaves
    /// the recipes alone.
    /// </summary>
    public void Process(object data) => Player.cookBookModel.SyncRecipeServerData(data);
    public void SpecialProcess(object data) => Player.cookBookModel.DataConflictChange(data);
    public object Toobtain() => Player.cookBookModel.GetRecipeDataToServer();
}
