/*
 * Drives the costume picker on the town map and checks what a slot wears, what is owned, what was
 * paid and which views remain. Most tests put a slot into a known state with Dress, show the
 * picker through Open with a data object that sets its terms, act through TryOn, Confirm or a
 * close call, and read the outcome from On, Count and Costumes. Game time is moved by Frame.Run
 * and WaitFor, so an action needs frames after it before a delayed effect can be asserted. Row
 * hands out the live data item, and a price written to it is what the picker then charges.
 */
using System.Numerics;
using QTK;
using static CosplayConsumeType;

namespace Tests;

/// <summary>Choosing, paying for and showing off costumes, on the real map.</summary>
public sealed class PickerTests : TownWorld
{
    /// <summary>
    /// Leaves is held as an int because exchangeItemId takes one; Hold and Count need it cast back
    /// to EItemID.
    /// </summary>
    const int Sculptures = 1131, Leaves = (int)EItemID.ThemeChip;

    /// <summary>
    /// Looked up afresh on each use, so it turns null once the view has gone. The tests rely on
    /// that to see whether the picker closed.
    /// </summary>
    static CosplayChoseViewLogic Picker => Find<CosplayChoseViewLogic>();
    static ViewManager Screens => ViewManager.Instance;

    static ITownCosplayItem Row(int slotId, int costume) => StoryDataManager.Instance.GetCosplayItemByCoplayId(slotId, costume);
    /// <summary>
    /// ChangeItemNum takes a difference, so the present count is subtracted first: from 29 to 70 it
    /// passes 41, from 70 to 29 it passes -41.
    /// </summary>
    static void Hold(EItemID item, int count) => Models.itemDataModel.ChangeItemNum((int)item, count - Count(item));

    static void Open(CosplayChoseViewData data)
    {
        Screens.ShowView<CosplayChoseViewLogic>(data, ViewManager.ViewLayer.NORMAL, false);
        // Callers tap or confirm straight after Open, so the opening time is run here.
        Frame.Run(1.6);
    }

    /// <summary>
    /// Positions count from 1 while Cells counts from 0, so TryOn(2) taps Cells[1]. The tap goes
    /// through the icon's screen point and thus tests the touch path as well as the handler.
    /// </summary>
    static void TryOn(int position)
    {
        Tap(Screens.canvas.Camera.WorldToScreen(Picker.CosplayTableView.Cells[position - 1].CellIcon.Transform.Position).AsVector2());
        Frame.Run(0.3);
    }

    static void Confirm()
    {
        Picker.OnClickOk();
        // A second press without a frame in between imitates a double tap, which must not pay or
        // call back twice. The first press may already have closed the picker, hence the null
        // check.
        Picker?.OnClickOk();
        Frame.Run(3.5);
    }

    [Fact]
    public void A_held_slot_opens_the_picker_and_what_is_only_tried_on_does_not_stay()
    {
        // Costume 1 is the look that each way of leaving without a choice has to restore.
        Dress(Table, 1);
        var at = LookAt(Slots.GetSlotTransformBySlotID(Table).Position + new Vector3(0, 0.4f, 0));
        Input.Press(at);
        Frame.Run(0.25);
        Assert.NotNull(Find<CosplayPressViewLogic>());
        // The press view is up after 0.25 seconds. Sliding 60 aside has to cancel the hold: it
        // lasts 0.85 seconds in total, longer than the 0.5 that open the picker further down, yet
        // neither view may remain.
        Input.MoveTo(at + new Vector2(60, 0));
        Frame.Run(0.6);
        Input.Release(at);
        Assert.True(Picker is null && Find<CosplayPressViewLogic>() is null);

        Frame.Run(4);
        at = LookAt(Slots.GetSlotTransformBySlotID(Table).Position + new Vector3(0, 0.4f, 0));
        Input.Press(at);
        Frame.Run(0.05);
        // Another view opens 0.05 seconds into the hold. The finger stays down for 0.55 seconds
        // altogether, so a picker that is still missing shows that the new view stopped the hold.
        var opened = Screens.ShowView<ExchangeNewViewLogic>(null, ViewManager.ViewLayer.NORMAL, true).GetComponent<ExchangeNewViewLogic>();
        Frame.Run(0.5);
        Input.Release(at);
        Assert.Null(Picker);

        opened.CloseView(false);
        Frame.Run(4);
        Input.Press(at);
        Frame.Run(0.5);
        Input.Release(at);
        Frame.Run(1.6);
        TryOn(2);
        Assert.Equal("slot_openar_table_2", On(Table));
        Screens.OnBackPressed();
        // No frame runs after the back press, so the old look must be restored within that call.
        Assert.Equal("slot_openar_table_1", On(Table));

        // Two ways out that don't touch the picker itself: an event that closes views, and a
        // return home. Both must drop the costume tried on.
        foreach (var leave in new Action[] { () => Send(CustomEvent.EventTypeVal.CloseTaskView), ComeHome })
        {
            Open(new() { slotId = Table });
            TryOn(3);
            leave();
            Assert.Equal("slot_openar_table_1", On(Table));
        }
        // Costumes 2 and 3 have been worn for a moment, but trying on must not add them to the
        // owned ones.
        Assert.Equal([1], Costumes.GetSlotCosplayIds(Table));
    }

    [Theory]
    [InlineData(CCT_COIN, EItemID.Coin)]
    [InlineData(CCT_MONEY, EItemID.Money)]
    [InlineData(CCT_Star, EItemID.Star)]
    public void A_costume_takes_exactly_its_price_once_and_stays_owned(CosplayConsumeType way, EItemID money)
    {
        Dress(Table, 1);
        (Row(Table, 2).consumeType, Row(Table, 2).consumeNum) = (way, 30);
        // One short of the price of 30, so even the double press in Confirm may neither unlock the
        // costume nor take anything.
        Hold(money, 29);
        Open(new() { slotId = Table, selectCosplayIndex = 2 });
        Confirm();
        Assert.True(Costumes.isCosplayLock(Table, 2));
        Assert.Equal(29, Count(money));

        Hold(money, 70);
        // The first round pays 70 - 30 = 40. The second finds the costume owned and must leave the
        // 40 alone, although the row carries a price again.
        for (int time = 0; time < 2; time++)
        {
            ComeHome();
            (Row(Table, 2).consumeType, Row(Table, 2).consumeNum) = (way, 30);
            Open(new() { slotId = Table, selectCosplayIndex = 2 });
            Confirm();
            Assert.Equal((40, "slot_openar_table_2", null, false), (Count(money), On(Table), Picker, Screens.GetTouchMaskVisible()));
        }
    }

    [Theory]
    [InlineData(CCT_PROSPEROUSLEVEL)]
    [InlineData(CCT_Halloween)]
    [InlineData(CCT_EXCHANGE)]
    public void What_is_earned_elsewhere_is_not_given_at_a_tap(CosplayConsumeType way)
    {
        Dress(Table, 1);
        (Row(Table, 2).consumeType, Row(Table, 2).consumeNum) = (way, 3);
        Open(new() { slotId = Table, selectCosplayIndex = 2 });
        // Pressed once and directly, since the picker is expected to stay open. The row asks for 3
        // of something that can't be paid here, so the lock must hold.
        Picker.OnClickOk();
        Frame.Run(0.5);
        Assert.True(Costumes.isCosplayLock(Table, 2) && Picker is not null);
    }

    [Fact]
    public void A_strip_that_scrolls_downwards_stacks_its_cells()
    {
        Dress(Table, 1);
        Open(new() { slotId = Table });
        var strip = Picker.GameObject.GetComponentInChildren<CommonTableViewLogic>();
        // Set before InitData, so that the cells are laid out in the new direction.
        strip.GetComponent<ScrollView>().Vertical = true;
        strip.InitData([Row(Table, 1), Row(Table, 2)], Picker.resLoader);
        // Indexes from the end pick the cells of the two rows just given.
        var (upper, lower) = (strip.Cells[^2].RectTransform, strip.Cells[^1].RectTransform);
        // The upper cell lies higher by its own height plus the interval, and the two share the
        // same x.
        Assert.Equal(new Vector2(0, upper.Height + strip.cellInterval), upper.AnchoredPosition - lower.AnchoredPosition);
    }

    [Fact]
    public void A_long_strip_uses_its_cells_again_and_the_selection_stays_with_its_row()
    {
        Dress(Table, 1);
        Open(new() { slotId = Table });
        var strip = Picker.CosplayTableView;
        // Twelve rows are made from three costumes, so rows 0, 3, 6 and 9 show the same one. A
        // selection kept by costume instead of by row would therefore be caught.
        strip.InitData([.. Enumerable.Range(0, 12).Select(static i => Row(Table, 1 + i % 3))], Picker.resLoader);
        strip.SetSelectLogic(0);
        // The jumps go to both ends and the middle, so cells get bound to new rows in both
        // directions. Row 6 matters most: it shows costume 1 like the selected row 0, but must not
        // look selected.
        foreach (int row in (int[])[11, 0, 6, 11, 0])
        {
            strip.SetNormalizedPosition(true, row);
            Frame.Run(0.3);
            Assert.InRange(strip.Cells.Count, 4, 7);
            // Cell names count from 1, so row 11 is looked for as CommonTableCell_12.
            Assert.Contains(strip.Cells, cell => cell.GameObject.Name == $"CommonTableCell_{row + 1}" && cell.GameObject.ActiveSelf);
            // Back at row 0 the first cell alone carries the mark; at the other rows no cell may
            // have kept it from earlier use.
            Assert.Equal(row == 0 ? [strip.Cells[0]] : [], strip.Cells.FindAll(static cell => cell.SelectIcon.ActiveSelf));
        }
        // The content has one child for each of the 12 rows, although Cells stays at seven or
        // fewer.
        Assert.Equal(12, strip.GetComponent<ScrollView>().Content.ChildCount);
        // The strip was last scrolled to row 0, so the second cell stands for row index 1.
        TryOn(2);
        Assert.Equal(1, strip.m_selectIndex);
    }

    [Fact]
    public void Videos_pay_only_when_watched_a_costume_once_and_coins_three_times_a_day()
    {
        Dress(Table, 1);
        Row(Table, 2).consumeType = CCT_ADVIDEO;
        Open(new() { slotId = Table, selectCosplayIndex = 2 });
        int coins = Count(EItemID.Coin);
        Phone.Handset.Current.Videos.Trouble = Phone.Trouble.Twice;
        // The offer must still be there before each of the three videos and gone after the third.
        // Together they give 150 coins, 50 for each, even with the handset's Trouble set to Twice.
        for (int i = 0; i < 3; i++)
        {
            Assert.True(Picker.Offers.adRewardGO.ActiveSelf);
            Picker.Offers.OnClickAdReward();
            PhoneSheets.Confirm();
            Frame.Run(3);
        }
        Assert.Equal((coins + 150, false), (Count(EItemID.Coin), Picker.Offers.adRewardGO.ActiveSelf));
        WallClock.Skip(TimeSpan.FromDays(1));
        // The picker stays open over the change of day and has to renew its count by itself, so a
        // little more than a second is run before the text is read.
        Frame.Run(1.1);
        Assert.Equal("3", Picker.Offers.adCountText.Value);

        Picker.OnClickOk();
        // A declined video must leave the costume locked and the picker usable, since the next
        // press asks for the same costume again.
        PhoneSheets.Decline();
        Frame.Run(2);
        Assert.True(Costumes.isCosplayLock(Table, 2));
        Picker.OnClickOk();
        PhoneSheets.Confirm();
        Frame.Run(4);
        Assert.Equal(("slot_openar_table_2", false, null), (On(Table), Costumes.isCosplayLock(Table, 2), Picker));
    }

    [Fact]
    public void A_build_is_reported_once_however_its_picker_ends()
    {
        var built = Heard(UserEventType.SLOT_UNLOCK_COMPLETE);
        // One picker ends by a choice and the other by its close handler, which is called directly
        // because the close button is hidden after a build.
        foreach (var (slot, end) in new (int, Action)[] { (Table, Confirm), (Stove, () => Picker.OnClickCloseTag(0)) })
        {
            Slots.BuildSlot(slot, 0);
            Frame.Run(1.6);
            Assert.False(Picker.CloseBtn.GameObject.ActiveSelf);
            end();
            Assert.False(Costumes.isSlotLock(slot));
        }
        // Comparing the whole list checks the order and also that neither slot was reported twice.
        Assert.Equal([Table, Stove], built);
    }

    [Fact]
    public void The_window_that_bangs_in_its_own_story_is_built_all_the_same()
    {
        const int Window = 1021;
        Map.OpenMapPart(MapPartName.KitchenPart);
        // The build is split into its logic, its animation and its view, and the picker has to
        // come out of that sequence. Its moment isn't fixed, so the test waits for it.
        Slots.BuildSlotLogic(Window, 0);
        Slots.PlaySlotAnimByType(Window, SlotAtionCmd.Slot_BuildAnim, null);
        Slots.BuildSlotView(Window, false);
        WaitFor(static () => Picker is not null);
        Assert.Equal(("slot_kitchen_window_1", 1), (On(Window), Picker.Selected.id));
        Confirm();
        // Playing the build animation once more after the choice must not change the look.
        Slots.PlaySlotAnimByType(Window, SlotAtionCmd.Slot_BuildAnim, null);
        Assert.Equal("slot_kitchen_window_1", On(Window));
    }

    [Fact]
    public void An_events_terms_end_with_its_picker()
    {
        Dress(Table, 1);
        // The row is kept by reference and its content as text, so a later comparison shows
        // whether an event's terms were left behind in it.
        var (row, before) = (Row(Table, 2), Json.Write(Row(Table, 2)));
        CosplayChoseViewData[] previews =
        [
            new CosplayChoose_Exchange { previewCosplayId = 2, isPreview = true },
            new CosplayChoose_Star { curCosplayId = 2, curConsumeType = CCT_Star, curConsumeNum = 5, isPreview = true },
        ];
        foreach (var preview in previews)
        {
            preview.slotId = Table;
            Open(preview);
            Confirm();
            Assert.Equal("slot_openar_table_2", On(Table));
            // Confirm leaves a preview open, so it has to be closed here. The costume was put on
            // for show, but it must still be locked and its row unchanged.
            Picker.OnClickClose();
            Assert.Equal((before, true), (Json.Write(row), Costumes.isCosplayLock(Table, 2)));
        }

        Hold((EItemID)Leaves, 12);
        // Without isPreview the exchange is real: 12 - 9 = 3 leaves remain and the costume is
        // owned, while the row's own terms stay as they were.
        Open(new CosplayChoose_Exchange { slotId = Table, previewCosplayId = 2, exchangeItemId = Leaves, exchangePrice = 9 });
        Confirm();
        Assert.Equal((3, false, before), (Count((EItemID)Leaves), Costumes.isCosplayLock(Table, 2), Json.Write(row)));
    }

    [Fact]
    public void Looking_at_a_prize_builds_nothing_opens_nothing_and_brings_the_camera_back()
    {
        StoreBuild(Stove, 300);
        ComeHome();
        Row(Kennel, 3).isShowNoOwn = 0;
        foreach (int slot in new[] { Kennel, Stove })
        {
            // A slot that shows its wreck beforehand is expected to show the kennel's look 0 after
            // the preview, so the name is replaced. A look without "wreck" in its name is expected
            // back unchanged.
            var (place, stood, closed) = (Eye.Transform.Position, On(slot).Replace("wreck", "slot_openar_kennel_0"), 0);
            Open(new CosplayChoose_Ranking { slotId = slot, previewCosplayId = 3, isFocus = true, closeCallBack = _ => closed++ });
            Assert.EndsWith("_3", On(slot));
            Assert.Equal((3, false), (Picker.Selected.id, Picker.OkBtn.GameObject.ActiveSelf));
            Picker.OnClickClose();
            Frame.Run(1);
            // The look is back, the callback came exactly once and the slot is still locked, so
            // the preview left no build behind.
            Assert.Equal((stood, 1, true), (On(slot), closed, Costumes.isSlotLock(slot)));
            Assert.True(Vector3.Distance(place, Eye.Transform.Position) < 0.01f);
        }
        Assert.False(Town.AreaIsOpen("TownMap_1_part_5"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_won_costume_is_put_on_and_its_giver_is_called_back_with_the_touches_free(bool isForLevel)
    {
        Dress(Kennel, 1);
        // The costume is saved as won before the picker opens, with its animation state still
        // unset. Confirm must turn that state to true.
        Costumes.SaveCosplaySlot(Kennel, 3, false);
        CosplayChoseViewData source = isForLevel
            ? new CosplayChoose_Prosperity { selectCosplayIndex = 3 }
            : new CosplayChoose_GardenActivity { previewCosplayId = CosplayChoseViewData.Newest + 3 };
        int closed = 0, diamonds = Count(EItemID.Money);
        (source.slotId, source.unlock, source.isFocus, source.closeCallBack) = (Kennel, true, true, _ => closed++);
        Open(source);
        Confirm();
        // One callback in spite of the double press, and no diamonds taken for a costume already
        // won.
        Assert.Equal(("slot_openar_kennel_3", 1, diamonds), (On(Kennel), closed, Count(EItemID.Money)));
        Assert.True(Picker is null && Costumes.GetCosplayAnimState(Kennel, 3) && !Screens.GetTouchMaskVisible());
    }

    [Fact]
    public void The_gardens_own_looks_stay_for_sale_and_a_slot_of_the_coast_is_travelled_to()
    {
        Dress(Sculptures, 1);
        Open(new CosplayChoose_PreviewOwn { slotId = Sculptures, previewCosplayId = CosplayChoseViewData.Newest, isClickPreview = true });
        // With Newest alone the picker stands on costume 1, shows three cells and can be closed.
        Assert.Equal((3, 1, true), (Picker.CosplayTableView.Cells.Count, Picker.Selected.id, Picker.CloseBtn.GameObject.ActiveSelf));
        Picker.OnClickClose();

        Slots.CreateCmdAndSaveStatuSaveCosplay(Pier, 3, -1, true);
        Open(new() { slotId = Pier, isFocus = true });
        // The pier lies in the other town, so focusing on it travels there. Confirm has to wait
        // until the cloud view has gone.
        WaitFor(() => Find<UICloudFlipEffectViewLogic>() is null);
        Confirm();
        Assert.Equal(("slot_coast_pier_3", true), (On(Pier), Costumes.GetCosplayAnimState(Pier, 3)));
    }

    [Fact]
    public void The_pack_of_diamonds_runs_once_a_day_for_those_who_have_few()
    {
        var gift = Models.cosplayChooseDiamondModel;
        Assert.False(gift.CosplayDiamondGiftIsOpen());
        // Reaching the stage limit exactly is enough, but the diamonds must be below theirs: at
        // the limit the gift stays shut, one less opens it.
        Record.stage = gift.openLimitLevel;
        Hold(EItemID.Money, gift.diamondLimitValue);
        Assert.False(gift.CosplayDiamondGiftIsOpen());
        Hold(EItemID.Money, gift.diamondLimitValue - 1);
        Dress(Table, 1);
        Open(new() { slotId = Table });
        Assert.True(Picker.Offers.diamondBtn.ActiveSelf);

        Picker.Offers.OnClickDiamondBtn();
        Frame.Run(1);
        Send(UserEventType.OPEN_RECEIVE_REWARD, new PayEventData { shopVO = gift.GetCurDinmondProduct() });
        Frame.Run(1);
        // Starting the pack must bring the player back to a picker that is visible and reacts to
        // the back key.
        Assert.Equal((ActivityStatus.PLAYING, true, true), (gift.GetStatus(), Picker.GameObject.ActiveSelf, Screens.backPressedActive));

        // The offer runs on the wall clock, so skipping its timer ends it. The frames afterwards
        // let the open picker hide the button.
        WallClock.Skip(TimeSpan.FromSeconds(gift.GetCurDinmondProduct().timer));
        Frame.Run(1.1);
        Assert.False(Picker.Offers.diamondBtn.ActiveSelf || gift.CosplayDiamondGiftIsOpen());
        WallClock.Skip(TimeSpan.FromDays(1));
        Assert.True(gift.CosplayDiamondGiftIsOpen());

        gift.OpenNewDiamondActivity();
        Picker.Offers.OnClickDiamondBtn();
        Frame.Run(1);
        Find<CosplayChoseDiamondViewLogic>().OnClickBuyBtn();
        PhoneSheets.Confirm();
        WaitFor(() => Find<CosplayChoseDiamondViewLogic>() is null);
        // Buying must raise the diamonds over the limit and also end the activity.
        Assert.Equal((true, ActivityStatus.NONE), (Count(EItemID.Money) > gift.diamondLimitValue, gift.GetStatus()));
    }

    [Fact]
    public void The_showcase_opens_a_box_that_is_earned_and_its_bubbles_lead_to_the_picker()
    {
        var boxes = Costumes.cosplayRewardDataVO.GetCosplayRewardVOByAreaId(1);
        // Dresses just as many slots as the first box asks for. The list has four, so needNumber1
        // must not be greater.
        foreach (int slot in new[] { Table, Tables, Stove, Kennel }.Take(boxes.needNumber1))
            Dress(slot, 1);
        // Counted before the showcase opens, because showing it pays out the earned box without a
        // tap.
        int coins = Count(EItemID.Coin);
        Screens.ShowView<CosplayViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        Frame.Run(1);
        Assert.Equal((coins + boxes.GetItemList(1)[0].num, true), (Count(EItemID.Coin), Costumes.cosplayRewardDataVO.IsGotted(1)));
        WaitFor(() => Find<TaskView_openbox_nodeLogic>().isEnableClick);
        Find<TaskView_openbox_nodeLogic>().ClickClose();
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is null && !Screens.GetTouchMaskVisible());

        var showcase = Find<CosplayViewLogic>();
        Tap(LookAt(Slots.GetSlotMonoDataBySlotID(Table).ConverLocalToWold_CosplayImg() + new Vector3(0, 0.4f, 0)));
        Frame.Run(1.6);
        // The showcase is hidden under the picker, not closed, so that it can return with its
        // bubbles.
        Assert.Equal((Table, false), (Picker.Data.slotId, showcase.GameObject.ActiveSelf));
        Picker.OnClickClose();
        Assert.True(showcase.GameObject.ActiveSelf && HasBubble(Table));
        // No guest walks through the showcase, whoever else has looked at costumes meanwhile.
        Frame.Run(TimeToLook.Seconds + 0.5);
        Assert.False(NpcManager.Instance.IsShowNpc);
        // Closing the showcase is what lets the guests walk again.
        showcase.DoColse();
        Assert.Equal((false, true), (HasBubble(Stove), NpcManager.Instance.IsShowNpc));
    }

    [Theory]
    [InlineData("picker", Table, 3, "slot_openar_table_3")]
    [InlineData("show", Table, 3, "slot_openar_table_3")]
    [InlineData("garden", Sculptures, 3, "slot_garden_sculptures_3")]
    public void Whoever_only_looks_at_costumes_of_the_other_town_comes_back(string way, int slotId, int costume, string look)
    {
        GoTo(TownModel.Coast);
        // Zero means that the callback hasn't come; otherwise this holds the town in which it
        // came. The garden way takes no callback, so zero is expected there.
        int endedIn = 0;
        Action end = () => endedIn = Map.GetCurTownMapID();
        if (way == "picker")
            Open(new CosplayChoose_GardenActivity { slotId = slotId, previewCosplayId = costume, isFocus = true, closeCallBack = _ => end() });
        else if (way == "show")
            Slots.PreviewCosplayByList(new() { [slotId] = costume }, true, end);
        else
            Slots.PreviewAllExchangeSlot(new() { [slotId] = costume }, CosplayChooseType.IsExchange);
        // The slot belongs to the other town, so its transform is checked first and its look is
        // read once it exists.
        WaitFor(() => Slots.GetSlotTransformBySlotID(slotId).Exists() && On(slotId) == look);
        Frame.Run(3);
        Input.PressKey(Key.Escape);
        WaitFor(() => Map.GetCurTownMapID() == TownModel.Coast && (endedIn > 0 || way == "garden"));
        Frame.Run(3);
        Assert.Equal((way == "garden" ? 0 : TownModel.Coast, TownModel.Coast, false),
            (endedIn, Map.GetCurTownMapID(), ViewManager.Instance.GetTouchMaskVisible()));
    }
}
