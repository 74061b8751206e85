/// <summary>
/// Holds the slot copied into DisableSlotId; 0 stands for none.
/// </summary>
public sealed class DisableSlotTouchData
{
    public int SlotId;
}
