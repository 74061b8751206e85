using QTK;

namespace Tests;

public sealed class HiringTests : RestaurantWorld
{
    const int Sam = 126, Zara = 129, SecondWaiter = 2, SamsPrice = 400;

    static NPCEmployModel Staff => Models.npcEmployModel;

    static void SetCoins(int coins) => Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, coins - Count(EItemID.Coin));

    static void OpenStaff()
    {
        Models.townTaskModel.SetTaskDay(5, 1);
        Staff.JudgeUnlockNpcSlot_Task(true);
        WaitFor(static () => Find<NpcEmployNpcSlotViewLogic>() is not null);
        Frame.Run(0.3);
    }

    static NpcEmployNewShopItemLogic CardOf(int npcId)
    {
        Frame.Run(1);
        var table = Find<NpcEmployNewShopViewLogic>().tableView;
        return table.getTableCellList<NpcEmployNewShopItemLogic>().Single(card => card.occ_lbName.Value == StaffRows.Npc(npcId).ShownName());
    }

    static void AskForWaiter()
    {
        OpenStaff();
        Frame.Run(1);
        GameObject.Find($"addNpcNode_{SecondWaiter}").GetComponentInParent<NpcEmployNpcSlotInfoLogic>().OnClickPutNewNpc();
    }

    [Fact]
    public void A_new_slot_loses_its_lock_before_the_players_eyes_once()
    {
        OpenStaff();
        Assert.Equal(SecondWaiter, Find<NpcEmployNpcSlotViewLogic>().NewNpcSlotID);
        Assert.True(ViewManager.Instance.GetTouchMaskVisible());
        Assert.True(Staff.NpcSlotRedPoint_All());
        Find<NpcEmployNpcSlotViewLogic>().OnClickClose();
        Frame.Run(0.1);
        Assert.False(ViewManager.Instance.GetTouchMaskVisible());

        Staff.ShowNpcEmployNpcSlotView(true);
        Assert.Equal(-1, Find<NpcEmployNpcSlotViewLogic>().NewNpcSlotID);
    }

    [Fact]
    public void The_exact_price_hires_somebody_for_good()
    {
        SetCoins(SamsPrice);
        AskForWaiter();
        CardOf(Sam).OnClickBuy();
        Assert.Equal(0, Count(EItemID.Coin));
        Frame.Run(2);
        Assert.NotNull(Npcs.BrainOf(Sam));
        Assert.Null(Find<NpcEmployNpcSlotViewLogic>());

        ComeHome();
        Assert.Contains("""
            "2":{"unlock":true,"see":true,"npcID":126}
            """, Store.Get(NPCEmployModel.userNPCEmployKey));
        Assert.NotNull(Npcs.BrainOf(Sam));
        Assert.Equal(StaffRows.Npc(Luke).buffTime + StaffRows.Npc(Sam).buffTime, Staff.SceneEventNpcBuffTime(1, Terrace));
    }

    [Fact]
    public void The_coast_finds_its_first_waiter_for_nothing_when_its_room_is_laid()
    {
        const int Aiko = 127, BeachRoom = 202, Barnaby = 219;
        int opening = StaticDataManager.instance.TaskMap.GetItem(Jobs.Find(job => job.RangeID == BeachRoom).Param).StoryID;
        GoTo(2);
        BusyTown.Build();
        EndStory(opening);
        Assert.Contains(Staff.GetOccupationNpcList((int)CharacterAiType.Waiter), offer => (offer.NpcID, offer.ConsumeNum) == (Aiko, 0));
        Hire(Aiko, BeachRoom);
        Until(Invite(Barnaby, BeachRoom), NpcStateType.Eat);
    }

    [Fact]
    public void One_coin_short_leads_to_the_store_and_changes_nothing()
    {
        SetCoins(SamsPrice - 1);
        AskForWaiter();
        CardOf(Sam).OnClickBuy();
        Frame.Run(0.5);
        Assert.NotNull(Find<ShopViewLogic>());
        Assert.Equal((SamsPrice - 1, -1, false), (Count(EItemID.Coin), Staff.GetOneNpcSlotStateVO(SecondWaiter).npcID, Models.npcModel.IsUnlock(Sam)));
    }

    [Fact]
    public void Somebody_better_is_offered_first_and_free_and_takes_the_others_place()
    {
        Models.npcModel.UnlockNpc(Zara);
        Assert.True(Staff.NpcSlotRedPoint_Single(Jobs[0]));
        var offers = Staff.GetOccupationNpcList(1);
        Assert.Equal((Zara, 0), (offers[0].NpcID, offers[0].ConsumeNum));
        Assert.DoesNotContain(offers.Skip(1), static offer => offer.NpcID is Zara or Luke);

        OpenStaff();
        Frame.Run(1);
        var first = Find<NpcEmployNpcSlotTableLogic>().GetNpcSlotInfoLogicList()[0];
        first.OnClickReplace();
        CardOf(Zara).OnClickReplace();
        Frame.Run(1.5);
        Assert.Equal(("Zara", true), (first.occ_lbNpcName.Value, Find<NpcEmployNpcSlotViewLogic>().ContentBg.GameObject.ActiveSelf));
        Assert.Null(Npcs.BrainOf(Luke));
        Assert.NotNull(Npcs.BrainOf(Zara));
    }

    [Fact]
    public void A_slot_that_was_earned_before_its_town_opened_is_open_on_the_screen()
    {
        var slot = Jobs.Find(static job => job.MapID == TownModel.Coast && job.IsUnlockType_Prosperity());
        Models.townTaskModel.SetTaskDay(5, 1);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = slot.Param });
        GoTo(TownModel.Coast);
        Staff.ShowNpcEmployNpcSlotView(true);
        Assert.Equal(slot.Id, Find<NpcEmployNpcSlotViewLogic>().NewNpcSlotID);
    }

    [Fact]
    public void A_hire_for_the_coast_takes_the_player_there()
    {
        Town.OpenTownMapFunByTownID(TownModel.Coast, true);
        Models.npcModel.UnlockNpc(Zara);
        Staff.ShowNpcEmployShopView(1, Jobs.Find(static job => job.MapID == 2).Id);
        CardOf(Zara).OnClickReplace();
        WaitFor(static () => Find<NpcEmployNewShopViewLogic>() is null && Find<UICloudFlipEffectViewLogic>() is null);
        Assert.Equal(TownModel.Coast, Map.GetCurTownMapID());
    }

    [Fact]
    public void The_first_waiter_works_in_one_place_and_slots_that_are_gone_are_forgotten()
    {
        Store.Set(NPCEmployModel.userNPCEmployKey, """{"NpcSlotStatusVODic":{"99":{"unlock":true},"5":{"unlock":true,"npcID":1}}}""");
        Staff.InitModel();
        Assert.Equal((Luke, "5"), (Staff.GetOneNpcSlotStateVO(1).npcID, Staff.getUnlockNoNpcIDString()));
    }
}
