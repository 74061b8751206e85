/// <summary>Items and cooked food.</summary>
public sealed class GoodsRespond : IRespond
{
    /// <summary>
    /// SyncServerItemDataToLocal comes here with a copy, and only if at least one count differs
    /// from the model's.
    /// </summary>
    public void Process(object data) => Player.itemDataModel.SyncServerData(data, true);
    public void SpecialProcess(object data) => Player.itemDataModel.DataConflictChange(data);
    public object Toobtain() => Player.itemDataModel.GetItemDataToServer();
}
