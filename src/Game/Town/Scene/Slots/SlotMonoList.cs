/// <summary>A part of a map that has slots: all anchors below it.</summary>
public sealed class SlotMonoList : Component
{
    /// <summary>An anchor's name begins with its map and area: "1_2_".</summary>
    internal const int NamePrefix = 4;

    /// <summary>From 1 on: its place among the map's parts, where that is not its area's number.</summary>
    public int specailAreaID_LowPolygonLayer;

    List<SlotMonoData> slots;

    public List<SlotMonoData> SlotMonoDataList => slots ??= GameObject.GetComponentsInChildren<SlotMonoData>(true);

    /// <summary>Whether a template of this name is a look of one of its slots.</summary>
    public bool isContainsSlot(string slotName)
        => !string.IsNullOrEmpty(slotName)
            && SlotMonoDataList.Exists(slot => slot.Name.Length > NamePrefix && slotName.Contains(slot.Name[NamePrefix..], StringComparison.Ordinal));
}
