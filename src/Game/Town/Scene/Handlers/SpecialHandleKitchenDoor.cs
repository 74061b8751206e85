/// <summary>A boarded-up doorway. A story takes it away, and the rooms behind it open for good.</summary>
public sealed class SpecialHandleKitchenDoor(int slotId) : SpecialHandleBase(slotId)
{
    /// <summary>The hall has two doors, and opens with the first.</summary>
    bool isCreateHall;

    public override string Translate(string parms)
    {
        OpenPart();
        townSlotManager.CreateSlotCmdListByList(slotId, 1, [SlotAtionCmd.Slot_OverAnim, SlotAtionCmd.Slot_Delete]);
        townSlotManager.PlaySlotAllCmd(slotId, null);
        return null;
    }

    public void OpenPart()
    {
        NoteDeletion();
        if (townSlotItem.slotType == ITownSlotType.WalkDoor)
            TownMapCtrl.Instance.StartIEnumerator(null, MapPartName.KitchenPart);
        else if (townSlotItem.slotType == ITownSlotType.Open_hall_door && !isCreateHall)
        {
            isCreateHall = true;
            TownMapCtrl.Instance.StartIEnumerator(null, MapPartName.HallPart, MapPartName.LobbyPart);
        }
    }
}
