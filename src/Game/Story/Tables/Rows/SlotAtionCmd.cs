/// <summary>What can be done to a slot. The numbers are stored.</summary>
public enum SlotAtionCmd
{
    None = 0,
    Slot_Delete = 9997,
    Slot_Build = 9998,
    Slot_DelayBuild = 9999,
    Slot_CosplayStatic = 10000,
    Slot_CosplayAnim = 10001,
    Slot_BuildAnim = 20000,
    Slot_CenterAnim = 20001,
    Slot_OverAnim = 20002,
}
