/// <summary>A <see cref="ListView"/> that keeps the cells it no longer needs, for lists that often change their length.</summary>
public class ExtendTableViewLogic : GroupedList
{
    protected override string CellKind => "IExtendTableItem";

    protected override void LetGo(GameObject item)
    {
        GiveBack(item);
        item.Transform.SetParent(Transform);
    }
}
