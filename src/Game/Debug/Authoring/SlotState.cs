/// <summary>
/// Old is the default; TestSlotShow sets New after the first change.
/// </summary>
public enum SlotState { Old, New }
