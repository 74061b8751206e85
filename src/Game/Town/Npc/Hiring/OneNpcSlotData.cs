/// <summary>A slot's place on the timeline.</summary>
/// <param name="direction">1 for a card on the right.</param>
/// <param name="distance">How far below the one before it.</param>
/// <param name="roomTitle">Empty unless a room begins here.</param>
public sealed record OneNpcSlotData(INPCEmploySlotVO slotVO, int direction, float distance, string roomTitle)
{
    public static List<OneNpcSlotData> LayOut(List<INPCEmploySlotVO> slots) => [.. slots.Select((slot, i) => i == 0 || slot.RangeID != slots[i - 1].RangeID
        ? new OneNpcSlotData(slot, 0, i == 0 ? 3 : 285, $"NPC_EMPLOY_RoomName_{slot.RangeID}")
        : new OneNpcSlotData(slot, i % 2, i % 2 == 1 ? 54 : 226, ""))];
}
