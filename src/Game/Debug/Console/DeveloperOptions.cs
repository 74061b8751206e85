/// <summary>
/// Options of the developer menu. Every class built on this is found by itself, and its members marked with <see cref="OptionAttribute"/> are shown:
/// a method as a button, a field or property as a switch, a choice or a field to write in, and without a setter only to be read.
/// </summary>
public abstract class DeveloperOptions
{
    protected static int CountOf(int itemId) => Player.itemDataModel.GetItemNum(itemId);
    protected static int CountOf(EItemID item) => CountOf((int)item);

    /// <param name="log">Written with the difference behind it.</param>
    protected static void SetCount(EItemID item, int value, string log)
    {
        int difference = value - CountOf(item);
        Player.itemDataModel.ChangeItemNum((int)item, difference);
        if (log is not null)
            Log.W($"{log}{difference} ({item} added)");
    }
}
