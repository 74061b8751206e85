/// <summary>Makes the town that is shown a finished one, to look at it and to measure it.</summary>
public static class BusyTown
{
    /// <summary>All rooms are open and built, all recipes learned, and every guest may come. Nobody more is hired.</summary>
    public static void Build()
    {
        var map = TownMapCtrl.Instance;
        Player.userDataModel.SetIsOpenAI(true);
        Player.townModel.OpenTownMapFunByTownID(TownModel.Coast, false);
        foreach (var area in map.GetTownMapDic()[map.GetCurTownMapID()].Where(static area => !area.defalutUnLock))
            map.OpenMapPart((MapPartName)(10 * area.id + area.areaID));
        if (map.GetCurTownMapID() != TownModel.Coast)
            TidyUp();
        TownSlotManager.Instance.BuildAllSlot();
        foreach (var guest in StoryDataManager.Instance.NpcMap.list.Where(static row => row.IsGuest))
            Player.npcModel.UnlockNpc(guest.id);
        foreach (var recipe in Player.cookBookModel.GetCookBookList())
            Player.cookBookModel.ChangeCookBookStatus(recipe.CookBookId, CookBookStatus.OWN_LEARN, false);
        CookBookManager.Instance.CheckCookBookStatus();
        Reopen();
    }

    /// <summary>The same with every place on the staff filled, and as many guests as there are.</summary>
    public static void Fill()
    {
        Build();
        foreach (var slot in StaticDataManager.instance.NPCEmploySlotList.list)
            if (Player.npcEmployModel.GetOneNpcSlotStateVO(slot.Id).npcID < 0 && Applicants(slot) is [var npc, ..])
                Player.npcEmployModel.SetNpcSlotUnlock(slot.Id, true, npc.id);
        var npcs = NpcManager.Instance;
        npcs.m_NormalMax = npcs.m_SpecialMax = StoryDataManager.Instance.NpcMap.list.Count;
        Reopen();
        for (int i = 0; i < npcs.m_NormalMax; i++)
            npcs.RandomNpcToSeat();
    }

    /// <summary>Who could do that work and has none.</summary>
    public static List<INpcItem> Applicants(INPCEmploySlotVO slot)
        => StoryDataManager.Instance.NpcMap.list.FindAll(row => row.occupationType == slot.Occupation && NpcStaff.Hired().All(hire => hire.Npc != row));

    /// <summary>Takes away what only stories clear.</summary>
    static void TidyUp()
    {
        const int Weeds = 1011, Cartons = 1027;
        TownMapCtrl.TestOpenMap(MapPartName.KitchenPart);
        TownMapCtrl.TestOpenMap(MapPartName.HallPart);
        for (int i = 1; i <= 3; i++)
        {
            TownSlotManager.Instance.SlotBuildOrDelete(Weeds, SlotAtionCmd.Slot_Delete, $"weeds_{i}", null);
            TownSlotManager.Instance.SlotBuildOrDelete(Cartons, SlotAtionCmd.Slot_Delete, $"carton_{i}", null);
        }
    }

    static void Reopen()
    {
        InformationManager.Instance.Init();
        NpcManager.Instance.InitNpc();
    }
}
