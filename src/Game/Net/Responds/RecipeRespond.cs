/// <summary>The recipes.</summary>
public sealed class RecipeRespond : IRespond
{
    public void Process(object data) => ObjectManager.GetInstance().cookBookModel.SyncRecipeServerData(data);
    public void SpecialProcess(object data) => ObjectManager.GetInstance().cookBookModel.DataConflictChange(data);
    public object Toobtain() => ObjectManager.GetInstance().cookBookModel.GetRecipeDataToServer();
}
