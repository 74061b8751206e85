/*
 * Checks the slots of both towns: which costume stands there, how builds and shows run, and what
 * the store and the server are given. Dress and StoreBuild bring a slot into a state, a manager
 * call or a tap changes it, and On reads the names of what stands there. ComeHome restarts the
 * game, so what is asserted after it has come through the store and not from memory. Shows run
 * over several frames and report through callbacks, hence the counters named ends, which also
 * catch a callback that comes twice.
 */
using System.Numerics;
using QTK;
using static SlotAtionCmd;

namespace Tests;

/// <summary>What slots wear, how they are built, and what is left of it after a restart.</summary>
public sealed class TownSlotTests : TownWorld
{
    [Fact]
    public void A_stored_costume_stands_there_and_a_reveal_leaves_one_command()
    {
        // The command has no action and a value that can't be converted. That logs one fault, but
        // the costume must stand all the same.
        Store.Set("town_slot_key_1_1004", """{"id":1004,"cmdData":[{"key":"slot_openar_tables_2","value":"old"}],"BuildStatus":3,"curCosplayId":2}""");
        ComeHome();
        Assert.Equal("slot_openar_tables_2", On(Tables));
        Assert.Contains("ConvertToCmd", Assert.Single(Faults));
        Faults.Clear();

        // The slot has to be in sight for its show to play; the end of this test shows what
        // happens when it isn't.
        LookAt(Slots.GetSlotFocusPos(Table));
        int ends = 0;
        Slots.CreaetCmdAnimAndSaveCosplay(Table, 3, true);
        Slots.PlaySlotAllCmd(Table, () => ends++);
        // The show has begun within the call itself, with a passing look, and hasn't reported its
        // end.
        Assert.Equal(("slot_openar_table_3_3", 0), (On(Table), ends));
        WaitFor(() => ends > 0);
        Assert.Equal("slot_openar_table_3", On(Table));
        // The steps of the reveal are folded into one command for the final look, so a restart
        // doesn't play them again.
        Assert.Contains("""
            "cmdData":[{"key":"slot_openar_table_3","value":"","actionCmd":10000}]
            """, Store.Get("town_slot_key_1_1003"));

        // The camera leaves in the middle of it.
        Slots.CreaetCmdAnimAndSaveCosplay(Table, 2, true);
        Slots.PlaySlotAllCmd(Table, () => ends++);
        Frame.Run(0.1);
        LookAt(new(30, 0, 0));
        // Leaving cuts the show short: the final costume is put on, the callback still comes, and
        // the slot is switched off while out of sight.
        Assert.Equal(("slot_openar_table_2", 2, false), (On(Table), ends, Slots.GetSlotTransformBySlotID(Table).GameObject.ActiveSelf));
    }

    [Fact]
    public void Every_costume_of_both_towns_can_be_worn()
    {
        foreach (int town in (int[])[1, 2])
        {
            GoTo(town);
            // Slots in closed rooms can't be relied on to show their look, so each area is opened
            // first.
            foreach (var area in Map.GetTownMapAreaListByMapID(town))
                Map.OpenMapPart((MapPartName)Map.GetMapNameByMapIDAreaID(town, area.areaID));
            foreach (var costume in StoryDataManager.Instance.townCosplayItemDic[town].list.Where(row => row.id > 0))
            {
                Dress(costume.slotID, costume.id);
                // On joins all names with spaces, so a former costume left standing would fail
                // this as well as a wrong one.
                Assert.Equal(Town.GetSlotVOById(costume.slotID).GetCurCosplayValue(), On(costume.slotID));
            }
        }
    }

    [Fact]
    public void A_countdown_runs_on_while_the_game_is_closed_and_is_collected_alone()
    {
        // Two builds with different ends: collecting the stove must not finish the kennel.
        StoreBuild(Stove, 60);
        StoreBuild(Kennel, 600);
        WallClock.Skip(TimeSpan.FromSeconds(40));
        ComeHome();
        var plate = Slots.GetSlotTransformBySlotID(Stove).GetComponentInChildren<SlotBuildBtnTouch>(true);
        LookAt(plate.Transform.Position);
        // 40 of 60 seconds passed while the game was closed, leaving 20. The restart and the
        // camera use up a few more, hence something from 10 to 19.
        Assert.Matches("00:1[0-9]", plate.SpriteNumber.GetComponent<SpriteNumberLogic>().numberString);

        // Scale divided by the camera's size is how large the plate looks. It has to stay the same
        // when the zoom changes.
        float onScreen = plate.Transform.LocalScale.X / Eye.m_camera.OrthographicSize;
        Eye.SetCameraScale();
        Assert.Equal(onScreen, plate.Transform.LocalScale.X / Eye.m_camera.OrthographicSize, 4);

        var over = Heard(CustomEvent.EventTypeVal.SLOT_BUILD_STATUS_UPDATE);
        // Takes the stove past its 60 seconds, while the kennel still has about 540 to go, so a
        // single update is due.
        WallClock.Skip(TimeSpan.FromSeconds(20));
        Frame.Run(2);
        Assert.Single(over);
        Tap(LookAt(plate.Transform.Position + new Vector3(0, 0.4f, 0)));
        Frame.Run(1);
        // The plate goes and the costume is settled only on this event, which the test sends
        // itself.
        Send(CustomEvent.EventTypeVal.DestoryQuickBuildComplete);
        Assert.False(plate.Exists());
        Assert.True(Town.GetSlotVOById(Stove) is { BuildStatus: SlotBuildStatus.SBS_COSPLAYED, curCosplayId: 1 });
        Assert.Equal(SlotBuildStatus.SBS_BUILDING, Town.GetSlotVOById(Kennel).BuildStatus);
        Assert.Contains("CosplayBuildInfo", On(Kennel));
    }

    [Fact]
    public void Nobody_stands_on_bare_ground_while_a_floor_is_built()
    {
        const int Floor = 1013, FloorLayer = -90;
        StoreBuild(Floor, 600);
        // Puts up the building site without a restart.
        Slots.InitSlotBySlotID(null, Floor);
        LookAt(Slots.GetSlotFocusPos(Floor));
        Showpiece.Show(this);
        Frame.Run(0.5);
        bool isBuilt = false;
        Slots.CreaetCmdAnimAndSaveCosplay(Floor, 1, true);
        Slots.PlaySlotAllCmd(Floor, () => isBuilt = true);
        // The condition is also the check: each time it is asked, some piece of floor must be
        // lying there at full size and not faded.
        WaitFor(() =>
        {
            var parts = Slots.GetSlotTransformBySlotID(Floor).GameObject.GetComponentsInChildren<SpriteRenderer>();
            // A part without a CanvasGroup passes as well, because the pattern only rejects a
            // group whose alpha is below 1.
            Assert.Contains(parts, static part => part.SortingOrder == FloorLayer && part.Name == "part1" && part.Transform.LocalScale.X >= 1
                && part.GetComponentInParent<CanvasGroup>() is not { Alpha: < 1 });
            return isBuilt;
        });
        Assert.Equal("slot_openar_floor_1", On(Floor));
    }

    [Fact]
    public void Previews_store_nothing_and_put_back_what_stood_there()
    {
        StoreBuild(Stove, 600);
        Slots.InitSlotBySlotID(null, Stove);
        // Taken before any preview, as the looks to be put back: an unbuilt table and a stove
        // under construction.
        string site = On(Stove), wreck = On(Table);
        var shown = new Dictionary<int, int> { [Table] = 2, [Stove] = 3 };
        Slots.PreviewCosplayByList(shown, true, isGlinting: true);
        WaitFor(() => On(Table) == "slot_openar_table_2");
        Slots.PreviewCosplayByList(shown, false);
        Assert.Equal((wreck, site), (On(Table), On(Stove)));

        foreach (var (slot, costume) in shown)
        {
            // The same for single slots: a costume is previewed, then costume 0 asks for what
            // really stands there. For the stove that is its building site, not an empty place.
            Slots.CreateSlotPreviewCmdAndPlay(slot, costume, null, false);
            Slots.CreateSlotPreviewCmdAndPlay(slot, 0, null, true);
        }
        Assert.Equal(("slot_openar_table_0", site), (On(Table), On(Stove)));
        // Looks alone don't prove it: the status must be untouched and no costume may have become
        // owned.
        Assert.Equal(SlotBuildStatus.SBS_UNBUILD, Town.GetSlotVOById(Table).BuildStatus);
        Assert.Empty(Costumes.cosplayMap);
    }

    [Fact]
    public void Won_costumes_are_kept_at_once_and_their_show_always_ends()
    {
        int ends = 0;
        // The slots belong to both towns, so the show has to travel. Adding the counter to the
        // given callback runs both in turn, and works even if that callback is null.
        Slots.OnebyOneShowSlotAnim(new() { [Pier] = 2, [Table] = 3, [2020] = 1 }, 0.2f, pop => (pop + (() => ends++))());
        // Asked before a single frame has passed: the costumes are owned before their show, so
        // quitting in the middle loses nothing.
        Assert.False(Costumes.isCosplayLock(Table, 3) || Costumes.isCosplayLock(Pier, 2));
        WaitFor(() => ends > 0);
        Frame.Run(2);
        // It ended once, in the other town, and the mask that blocks touches is off again.
        Assert.Equal((1, 2, "slot_coast_pier_2", false), (ends, Map.GetCurTownMapID(), On(Pier), ViewManager.Instance.GetTouchMaskVisible()));
    }

    [Fact]
    public void Costumes_bought_in_a_level_are_there_later_and_lead_nowhere_now()
    {
        int ends = 0;
        // With this set, the costumes are still unlocked and the callback still comes, but the
        // journey to the pier's town is left out.
        SuccessViewLogic.isSuccessView = true;
        Slots.OnebyOneShowSlotAnim(new() { [Pier] = 2 }, 0.2f, pop => (pop + (() => ends++))());
        Frame.Run(2);
        Assert.Equal((1, 1, false), (ends, Map.GetCurTownMapID(), Costumes.isCosplayLock(Pier, 2)));
    }

    [Fact]
    public void The_servers_costumes_are_merged_with_ours()
    {
        Dress(Table, 1);
        Dress(Table, 2);
        // The lists are united without doubles: 1 and 2 of ours with 2 and 4 give 1;2;4.
        Costumes.SyncCosplayServerData("""{"1003":"2,4","1005":"3"}""");
        // Mixes plain costumes with numbers that need care: a packed one for 1011, a huge one for
        // 1027, and 0 for a slot without a costume.
        Costumes.SyncSlotCosplayServerData(new Dictionary<int, int> { [1001] = 2, [Stove] = 3, [1011] = 1001, [1027] = int.MaxValue, [Kennel] = 0 });
        ComeHome();
        Assert.Equal(("1;2;4", "3"), (Costumes.cosplayMap[Table], Costumes.cosplayMap[Stove]));
        Assert.Equal(("slot_openar_door_2_on", "slot_openar_stove_3", "weeds_3"), (On(1001), On(Stove), On(1011)));
        // The huge number must not unroll into an endless list of commands.
        Assert.InRange(Town.GetSlotVOById(1027).cmdData.Count, 1, 32);
        // What came from the server for this slot goes back to it as the same number.
        Assert.Equal(1001, ((Dictionary<int, int>)Town.GetSlotCosplayDataToServer())[1011]);
    }

    [Fact]
    public void A_decoration_box_pays_once_even_if_the_game_ends_while_it_opens()
    {
        var boxes = Costumes.cosplayRewardDataVO.GetCosplayRewardVOByAreaId(1);
        Assert.False(Costumes.judgeCosplayRewardComplete(1, 1, null, null));
        // Dresses just as many slots as the first box asks for, which leaves the second out of
        // reach.
        foreach (var slot in StoryDataManager.Instance.GetAllTownSlot().Where(row => row.cosplayTag == 1).Take(boxes.needNumber1))
            Costumes.SaveCosplaySlot(slot.id, 1, true);
        // Counted after the dressing, so the difference is the box's content alone.
        int coins = Models.itemDataModel.GetItemNum(1001);
        Assert.True(Costumes.judgeCosplayRewardComplete(1, 1, null, null));
        // Restarts right after the box was granted, before any frame of its opening has run.
        ComeHome();
        Assert.Equal(coins + boxes.GetItemList(1)[0].num, Models.itemDataModel.GetItemNum(1001));
        // The first box is already taken and the second not yet earned, so neither may be offered.
        Assert.False(Costumes.CheckCosplayRewardComplete(1, 1, null) || Costumes.CheckCosplayRewardComplete(1, 2, null));
    }

    [Fact]
    public void What_stories_do_to_special_slots_lasts()
    {
        Slots.SlotBuildOrDelete(1011, Slot_Delete, "weeds_2", null);
        // A story may be replayed, so deleting the same weeds again must change nothing.
        Slots.SlotBuildOrDelete(1011, Slot_Delete, "weeds_2", null);
        Slots.SlotBuildOrDelete(1061, Slot_Build, "slot_openar_props_1", null);
        Slots.SlotBuildOrDelete(1060, Slot_Build, "1131", null);
        Dress(1001, 3);
        // The cue names costume 1, but the door wears 3. Only the state is taken from the cue,
        // giving door_3_off.
        Slots.SlotBuildOrDelete(1001, Slot_Build, "slot_openar_door_1_off", null);
        Assert.Equal("slot_openar_door_3_off", On(1001));
        // The game ends before the door has swung open.
        TownMapCtrl.TestOpenMap(MapPartName.KitchenPart);
        ComeHome();
        Assert.Equal(("weeds_1 weeds_3", "slot_openar_props_1", "slot_openar_door_3_on", ""), (On(1011), On(1061), On(1001), On(1026)));
        Assert.True(Town.AreaIsOpen("TownMap_1_part_5"));

        // Each cue switches the window to its other state, so three in a row go there, back and
        // there again.
        foreach (string window in (string[])["slot_kitchen_window_0_0", "slot_kitchen_window_0", "slot_kitchen_window_0_0"])
        {
            Slots.PlaySlotAnimByType(1021, Slot_CenterAnim, null);
            Assert.Equal(window, On(1021));
        }
        TownMapCtrl.TestOpenMap(MapPartName.HallPart);
        Frame.Run(2);
        // Opening the hall clears two slots and brings the slots inside into being.
        Assert.Equal(("", "", true), (On(1050), On(1051), Slots.GetSlotMonoDataBySlotID(1040) is not null));
    }

    [Fact]
    public void Cues_play_the_jukebox_and_break_the_pier_for_good()
    {
        int ends = 0;
        // The jukebox stands in the hall, which has to be open for its slot to be used.
        Map.OpenMapPart(MapPartName.HallPart);
        Dress(1034, 2);
        LookAt(Slots.GetSlotFocusPos(1034));
        Slots.PlaySlotAnimByType(1034, Slot_CenterAnim, () => ends++);
        Assert.Equal(0, ends);
        WaitFor(() => ends == 1);
        // When the show is over the slot is back in the costume it wore before.
        Assert.Equal("slot_hall_jukebox_2", On(1034));

        GoTo(2);
        // Makes later restarts begin on the coast, where the pier can be looked for.
        OpenCoastHall();
        // With -1 the cue is meant for the place, not for a numbered slot.
        Slots.PlaySlotAnimByType(-1, Slot_OverAnim, null);
        Assert.Equal("play", Store.Get("R2_Matou_Status_Key"));
        ComeHome();
        // The restart finds the stored state and carries on with the broken pier's animation at
        // speed 3.
        Assert.Equal(3, Find<SpeciaHandle_R2_Matou>().Animation[0].Speed);
        Slots.PlaySlotAnimByType(-1, Slot_BuildAnim, null);
        Assert.Null(Find<SpeciaHandle_R2_Matou>());
        ComeHome();
        // Once rebuilt, the old pier doesn't return with a restart.
        Assert.Null(Find<SpeciaHandle_R2_Matou>());
    }

    [Fact]
    public void The_coasts_old_lamp_lies_where_a_cue_has_thrown_it_and_the_coat_makes_room_for_the_vase()
    {
        int[] pieces = [2013, 2014, 2016];
        GoTo(2);
        OpenCoastHall();
        foreach (int slot in pieces)
        {
            LookAt(Slots.GetSlotFocusPos(slot));
            Slots.PlaySlotAnimByType(slot, Slot_OverAnim, null);
            // Asked right after the cue, with no frame between, so the animation has to start
            // within the call.
            Assert.True(Slots.GetSlotTransformBySlotID(slot).GetComponentInChildren<Animation>().IsPlaying);
        }
        Assert.NotEmpty(Store.Get("deskLampKey_2016"));
        ComeHome();
        // After the restart the lamp is shown lying there straight away, from the stored key.
        Assert.Equal((true, false), (IsSeen(2016, "fallen"), IsSeen(2016, "standing")));
        Dress(2013, 1);
        // This part of the coat shows only while the vase's slot is undressed and the coat wears
        // costume 1, so either change hides it.
        Assert.True(IsSeen(2013, "until_vase"));
        Dress(2014, 1);
        Assert.False(IsSeen(2013, "until_vase"));
        Dress(2013, 2);
        Assert.False(IsSeen(2013, "until_vase"));

        // Reads the part's own switch, which doesn't depend on whether the slot around it is
        // hidden for being out of sight.
        static bool IsSeen(int slot, string part) => Slots.GetSlotTransformBySlotID(slot).GetChild(0).Find(part).GameObject.ActiveSelf;
    }

    [Fact]
    public void A_season_dresses_the_street_until_it_ends_also_after_a_journey()
    {
        Send(UserEventType.TOWNMAP_ACTIVE_HANDLE, CosplayChooseType.Halloween);
        Assert.Equal(CosplayChooseType.Halloween, Find<ActiveEntity>().curType);
        GoTo(2);
        // Sent while the street isn't loaded. It must be remembered and shown on the way back in
        // place of Halloween.
        Send(UserEventType.TOWNMAP_ACTIVE_HANDLE, CosplayChooseType.Christmas);
        GoTo(1);
        Assert.Equal(CosplayChooseType.Christmas, Find<ActiveEntity>().curType);
        Send(UserEventType.TOWNMAP_ACTIVE_HANDLE, CosplayChooseType.None);
        Assert.Null(Find<ActiveEntity>());
    }

    [Fact]
    public void The_server_is_told_that_doors_and_balloons_are_gone()
    {
        Slots.SlotBuildOrDelete(1061, Slot_Build, "slot_openar_props_1", null);
        Slots.SlotBuildOrDelete(1061, Slot_Delete, "slot_openar_props_1", null);
        TownMapCtrl.TestOpenMap(MapPartName.KitchenPart);
        Frame.Run(2);
        // Compares the whole dictionary: the door and the balloons are each reported as 1000, and
        // untouched slots aren't reported at all.
        Assert.Equal(new() { [1026] = 1000, [1061] = 1000 }, (Dictionary<int, int>)Town.GetSlotCosplayDataToServer());
    }

    [Fact]
    public void The_gardens_sculptures_are_previewed_together_and_list_what_is_owned()
    {
        Dress(1131, 1);
        var shown = new Dictionary<int, int> { [1131] = 3, [1167] = 2 };
        // Slot 1167 isn't owned. It can be previewed along with the sculpture but must not be
        // kept.
        Slots.PreviewAllExchangeSlot(shown, CosplayChooseType.IsExchange);
        Assert.Equal(("slot_garden_sculptures_3", "slot_garden_bench_2"), (On(1131), On(1167)));
        ((SpecialHandleSculpture)TownSlotSpecialHandle.GetSpecialHandleBaseSlotId(1131)).ChangeCosplayToLast(shown);
        Assert.Equal(("slot_garden_sculptures_1", "slot_garden_bench_0", null), (On(1131), On(1167), Costumes.GetSlotCosplayIds(1167)));

        List<ITownCosplayItem> rows = [.. StoryDataManager.Instance.GetCosplayListBySlotId(1131)];
        // Costume 1 is owned and 3 is the one passed in, so 2 is left out.
        Assert.Equal([1, 3], TownSlotSpecialHandle.ExecuteHandleRetT(1131, rows, 3).Select(row => row.id));
        // The sculpture answers with a number of its own, while the bench just gets its slot
        // number back.
        Assert.Equal((10000, 1167), (TownSlotSpecialHandle.ExecuteHandleRetT(1131, 0, 0, 0), TownSlotSpecialHandle.ExecuteHandleRetT(1167, 0, 0, 0)));
    }

    [Fact]
    public void A_tap_on_the_menu_board_rolls_the_next_dish_in()
    {
        const int Board = 1006;
        // Two dishes are needed for there to be a next one. They share a picture, so the test
        // tells the cards apart by object.
        foreach (int id in (int[])[1, 2])
        {
            StaticDataManager.instance.CookBookMap.map[id] = new() { ID = id, PicName = "dish_bagel" };
            CookBookManager.Instance.displayList.Add(new() { CookBookId = id });
        }
        Dress(Board, 1);
        TownSlotSpecialHandle.ExcuteHandle(Board, SpecialHandleType.Create);
        var card = Slots.GetLook(Board).GetComponent<SlotMenuCard>();
        // Only one card may hang under the mask at rest, both before and after the roll.
        var first = Assert.Single(card.Transform.Find(SlotMenuCard.MaskName).GameObject.GetComponentsInChildren<SpriteRenderer>());
        var window = first.Transform.Position;
        Tap(LookAt(window));
        Assert.True(card.isRoll);
        WaitFor(() => !card.isRoll);
        var second = Assert.Single(first.Transform.Parent.GameObject.GetComponentsInChildren<SpriteRenderer>());
        // A different card has stopped at exactly the place where the first one was.
        Assert.Equal((false, window), (first == second, second.Transform.Position));
    }

    [Fact]
    public void Linked_parts_bounce_along_and_go_back()
    {
        // Empty text gives null, but text without a usable link gives an empty result, so callers
        // meet both.
        Assert.Null(Slots.SplitLinkAction(""));
        Assert.Empty(Slots.SplitLinkAction("a"));
        Dress(Table, 1);
        Dress(Kennel, 1);
        var part = Slots.GetLook(Table).GetChild(0);
        var linked = Slots.GetLook(Kennel).GetChild(0);
        // The link in the middle pairs a part of the table with a part of slot 1009's look. The
        // pieces around it form no such pair and must do no harm.
        StoryDataManager.Instance.GetSlotById(Table).linkDic = Slots.SplitLinkAction($"x,{part.Name}#{Kennel}:{linked.Name},none&2001");
        Slots.PlaySlotScalAnim(Table);
        // During the bounce the linked part hangs under the table's part and so moves with it.
        Assert.Same(part, linked.Parent);
        // Changing the table in the middle of the bounce must hand the part back first, or it
        // would go away with the table's old look.
        Dress(Table, 2);
        Assert.Same(Slots.GetLook(Kennel), linked.Parent);
    }
}
