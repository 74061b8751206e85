/// <summary>
/// Opens staff slots, hires people into them, marks a person as new and shows a slot's shop.
/// NpcSlotID and NpcSlotNpcID are typed in first and shared by the buttons, so check both before
/// hiring.
/// </summary>
[OptionCategory("<color=#00ff00>NPC雇佣</color>", "Hiring")]
public sealed class StaffOptions : DeveloperOptions
{
    [Option("npc插槽:插槽ID", "Slot")] public int NpcSlotID { get; set; }
    /// <summary>
    /// Opening and hiring share one call: false with -1 leaves the slot without a person, while
    /// true comes with the chosen ID.
    /// </summary>
    [Option("npc插槽:只解锁", "Open the slot")] public void UnlockNpcSlot() => Player.npcEmployModel.SetNpcSlotUnlock(NpcSlotID, false, -1);
    [Option("npc插槽:npcID", "Person")] public int NpcSlotNpcID { get; set; }
    [Option("npc插槽:解锁并使用npc", "Open it and hire")] public void SetNpcSlotNpc() => Player.npcEmployModel.SetNpcSlotUnlock(NpcSlotID, true, NpcSlotNpcID);
    [Option("清除雇佣数据", "Forget all staff")] public void ClearNpcEmployData() => Player.npcEmployModel.ClearNpcEmployData();

    [Option("标记新npc", "Mark the person as new in the shop")]
    public void MarkNpcAsNew()
    {
        // The mark needs the person's occupation besides the ID, so the row is looked up first; an
        // unknown person is skipped.
        if (StaffRows.Npc(NpcSlotNpcID) is { } npc)
            Player.npcEmployModel.AddRedPointNpc_Activity(npc.occupationType, npc.id);
    }

    [Option("npc列表", "The slot's shop as a gallery")]
    public void OpenNpcSlotGallery()
    {
        // The slot's occupation decides which people the shop lists, so an unknown slot opens
        // nothing.
        if (StaticDataManager.instance.NPCEmploySlotList.GetItem(NpcSlotID) is not { } slot)
            return;
        var offers = new NpcEmployNpcSlotShopViewData { npcShopVOList = Player.npcEmployModel.GetOccupationNpcList(slot.Occupation), npcSlotID = slot.Id };
        QTK.ViewManager.Instance.ShowView<NpcEmployNpcSlotShopViewLogic>(offers, QTK.ViewManager.ViewLayer.NORMAL, true);
    }
}
