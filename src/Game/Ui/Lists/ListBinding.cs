/// <summary>Gives a cell its element.</summary>
static class ListBinding
{
    /// <param name="kind">What a cell has to be, for the log: one that is none stays as it is.</param>
    internal static void Show<T, U>(GameObject item, T data, U parent, string kind = "IListItem")
    {
        if (!item.Exists() || item.GetComponent<IListItem<T, U>>() is not { } cell)
        {
            Log.E($"item 没有实现 {kind} 接口 (the item lacks this interface)");
            return;
        }
        (cell.data, cell.parentLogic) = (data, parent);
        item.SetSelfActive(true);
        cell.Init();
    }
}
