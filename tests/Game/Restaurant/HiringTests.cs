/*
 * Checks the staff windows and the slots behind them: unlocking, hiring for coins, free
 * replacements and the repair of saved games. OpenStaff brings up the slot window, AskForWaiter
 * goes on from there to the shop, and CardOf picks a person's card in it. The tests then compare
 * the three places where a hire shows: the coins, the slot's npcID and the brain that NpcManager
 * holds. Saved slots are written as JSON before InitModel reads them.
 */
using QTK;

namespace Tests;

public sealed class HiringTests : RestaurantWorld
{
    const int Sam = 126, Aiko = 127, Barnaby = 219, BeachRoom = 202;
    const int Diego = 128, Zara = 129, SecondWaiter = 2, DiegosPrice = 1000;

    static NPCEmployModel Staff => Models.npcEmployModel;

    /// <summary>
    /// ChangeItemNum takes a difference. With 300 coins in hand and 1000 wanted, it is given 700.
    /// </summary>
    static void SetCoins(int coins) => Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, coins - Count(EItemID.Coin));

    /// <summary>
    /// The task day has to be set first, because it decides which slots the judging step finds
    /// unlocked. The extra 0.3 seconds let the window settle after it appears.
    /// </summary>
    static void OpenStaff()
    {
        Models.townTaskModel.SetTaskDay(5, 1);
        Staff.JudgeUnlockNpcSlot_Task(true);
        WaitFor(static () => Find<NpcEmployNpcSlotViewLogic>() is not null);
        Frame.Run(0.3);
    }

    /// <summary>
    /// Waits a second for the shop to fill its table. Single throws when no card, or more than one,
    /// shows the name, so a wrong card is not clicked by mistake.
    /// </summary>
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
        // The button is found by its name in the scene, which ends in the slot's id. Renaming the
        // node breaks this helper.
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
        // The mask has to be gone almost at once, or closing early would leave the player unable
        // to touch anything.
        Frame.Run(0.1);
        Assert.False(ViewManager.Instance.GetTouchMaskVisible());

        Staff.ShowNpcEmployNpcSlotView(true);
        // -1 means that no slot is new: the unlocking has been shown and is not repeated.
        Assert.Equal(-1, Find<NpcEmployNpcSlotViewLogic>().NewNpcSlotID);
    }

    [Fact]
    public void The_exact_price_hires_somebody_for_good()
    {
        SetCoins(DiegosPrice);
        AskForWaiter();
        double came = 0, opened = 0;
        // Asks for the pop-ups' turn on the home screen before buying, so the callback notes when
        // the next pop-up could have opened.
        MainPopManager.Instance.Turns.Ask(HomeTurn.PopUps, () => opened = Clock.Time);
        CardOf(Diego).OnClickBuy();
        Assert.Equal(0, Count(EItemID.Coin));
        WaitFor(() =>
        {
            // Zero means that he has not been seen yet, so only the first tick with his brain is
            // noted. The pop-ups must then wait at least TimeToLook, giving the player time to see
            // him.
            if (came == 0 && Npcs.BrainOf(Diego) is not null)
                came = Clock.Time;
            return opened > 0;
        });
        Assert.True(opened - came >= TimeToLook.Seconds);
        Assert.Null(Find<NpcEmployNpcSlotViewLogic>());

        ComeHome();
        // Compares the stored text itself. A renamed field or another order of fields fails here
        // even if the game could still read it.
        Assert.Contains("""
            "2":{"unlock":true,"see":true,"npcID":128}
            """, Store.Get(NPCEmployModel.userNPCEmployKey));
        Assert.NotNull(Npcs.BrainOf(Diego));
        // Luke and Diego both serve on the terrace, and their times add up.
        Assert.Equal(StaffRows.Npc(Luke).buffTime + StaffRows.Npc(Diego).buffTime, Staff.SceneEventNpcBuffTime(1, Terrace));
    }

    [Theory]
    [InlineData(1, Hall, Sam, Otto)]
    [InlineData(2, BeachRoom, Aiko, Barnaby)]
    public void Guests_come_to_a_room_once_its_first_waiter_is_there_and_he_comes_for_nothing(int map, int room, int waiter, int guest)
    {
        GoTo(map);
        BusyTown.Build();
        Npcs.m_NormalMax = 6;
        // Six tries for six places give each guest a chance to appear, yet none may be sent to the
        // room without a waiter.
        for (int i = 0; i < 6; i++)
            Npcs.RandomShowNpc();
        Assert.DoesNotContain(Npcs.m_AllGuestNpcDic.Keys, id => Npcs.BrainOf(id).CurRestaurantId == room);

        int coins = Count(EItemID.Coin);
        // The Param of the first slot in the room is the id of the task that opens it. Setting the
        // next day and then ending that task's story gives the room its waiter, with the coins
        // unchanged.
        var opening = StaticDataManager.instance.TaskMap.GetItem(Jobs.Find(job => job.RangeID == room).Param);
        Models.townTaskModel.SetTaskDay(opening.Day + 1, 0);
        EndStory(opening.StoryID);
        Assert.Equal((true, coins), (Npcs.BrainOf(waiter) is not null, Count(EItemID.Coin)));
        // The guest may have come by chance already, and is invited only if there is no brain for
        // them.
        Until(Npcs.BrainOf(guest) ?? Invite(guest, room), NpcStateType.Eat);
    }

    [Theory]
    [InlineData(-1, Sam)]
    [InlineData(Sam, Mia)]
    public void A_saved_game_whose_hall_has_nobody_gets_a_waiter_too(int onTerrace, int inHall)
    {
        // Mia is the second choice. If Sam is free he gets the hall; if he already works on the
        // terrace, the hall must take Mia rather than have him in two places.
        Models.npcModel.UnlockNpc(Mia);
        // Three braces mark the inserted value because JSON uses single ones. The space after it
        // keeps the closing braces apart.
        Store.Set(NPCEmployModel.userNPCEmployKey,
            $$$"""{"NpcSlotStatusVODic":{"2":{"unlock":true,"npcID":{{{onTerrace}}} },"5":{"unlock":true,"npcID":-1} } }""");
        Staff.InitModel();
        Assert.Equal(inHall, Staff.GetOneNpcSlotStateVO(5).npcID);
    }

    [Fact]
    public void One_coin_short_leads_to_the_store_and_changes_nothing()
    {
        SetCoins(DiegosPrice - 1);
        AskForWaiter();
        CardOf(Diego).OnClickBuy();
        Frame.Run(0.5);
        Assert.NotNull(Find<ShopViewLogic>());
        // An npcID of -1 is an empty slot. Coins, slot and unlock state must stay as they were
        // when the purchase fails.
        Assert.Equal((DiegosPrice - 1, -1, false), (Count(EItemID.Coin), Staff.GetOneNpcSlotStateVO(SecondWaiter).npcID, Models.npcModel.IsUnlock(Diego)));
    }

    [Fact]
    public void Somebody_better_is_offered_first_and_free_and_takes_the_others_place()
    {
        Models.npcModel.UnlockNpc(Zara);
        Assert.True(Staff.NpcSlotRedPoint_Single(Jobs[0]));
        var offers = Staff.GetOccupationNpcList(1);
        Assert.Equal((Zara, 0), (offers[0].NpcID, offers[0].ConsumeNum));
        // Zara heads the list and must not appear again below. Luke holds the place already, so he
        // is no offer either.
        Assert.DoesNotContain(offers.Skip(1), static offer => offer.NpcID is Zara or Luke);

        OpenStaff();
        Frame.Run(1);
        // Kept across the replacement, so the assertions show that the same row is refreshed and
        // its window is visible again.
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
        // The level is reached while the player is still in the first town. The slot must count as
        // new when the coast is entered later.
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
        // The map changes behind the clouds, so both the shop and the cloud effect must be gone
        // before the map is checked.
        WaitFor(static () => Find<NpcEmployNewShopViewLogic>() is null && Find<UICloudFlipEffectViewLogic>() is null);
        Assert.Equal(TownModel.Coast, Map.GetCurTownMapID());
    }

    [Fact]
    public void The_first_waiter_works_in_one_place_and_slots_that_are_gone_are_forgotten()
    {
        // Slot 99 does not exist, and slot 2 claims Luke, who belongs in slot 1. After loading he
        // is in slot 1 only, and slot 2 is the one open slot without anybody.
        Store.Set(NPCEmployModel.userNPCEmployKey, """{"NpcSlotStatusVODic":{"99":{"unlock":true},"2":{"unlock":true,"npcID":1}}}""");
        Staff.InitModel();
        Assert.Equal((Luke, "2"), (Staff.GetOneNpcSlotStateVO(1).npcID, Staff.getUnlockNoNpcIDString()));
    }
}
