/*
 * Plays the player's part on the town map and checks how the camera, the closed rooms, the dialogs
 * and the start of the game reply. Each case begins after the TownWorld constructor has restarted
 * the game and waited for its main screen. A test usually brings a point into view with LookAt,
 * gives the returned screen position to Tap or Drag, lets frames pass, then reads the camera, the
 * open views or the events gathered. Heard collects only from its call onwards, so it must come
 * before the input it witnesses. Screen positions go stale once the camera moves.
 */
using System.Numerics;
using QTK;

namespace Tests;

/// <summary>The town under the hand: camera, taps, locks, and the way to the other town.</summary>
public sealed class TownMapTests : TownWorld
{
    /// <summary>
    /// Screen pixels, and fixed: on a screen 1900 wide it lies well left of the centre.
    /// </summary>
    static readonly Vector2 middle = new(320, 600);

    static Vector2 Place => Eye.Transform.Position.AsVector2();

    /// <summary>
    /// Null once the room has been opened, which is how tests tell that a lock is gone.
    /// </summary>
    static SimplePolygonTouchMono Closed(MapPartName part)
        => Map.GetBigMap().GetComponentsInChildren<SimplePolygonTouchMono>().Find(area => area.areaID == part);

    /// <summary>
    /// Leaves the pointer down, so the caller must release it, at the end point if the release is
    /// to add no movement. With by = (60, 0) the pointer goes through 0, 6, 12 and so on to 60, one
    /// step a frame. The callback runs before the frame that handles the newest step, and the last
    /// tick lets the town see the final position.
    /// </summary>
    static void Drag(Vector2 from, Vector2 by, Action everyFrame = null)
    {
        Input.Press(from);
        for (int i = 0; i <= 10; i++)
        {
            Frame.Tick();
            Input.MoveTo(from + by * i / 10);
            everyFrame?.Invoke();
        }
        Frame.Tick();
    }

    /// <summary>
    /// Two opposite corners are enough: if both lie in an upright rectangle, so does the whole view
    /// between them.
    /// </summary>
    static void AssertNoEdge()
    {
        var land = Map.GetTownMapAreaByAreaID(0, 0).GetCameraMoveRect();
        foreach (var corner in (Vector2[])[Vector2.Zero, Screen.Size])
            Assert.True(land.Contains(Eye.m_camera.ScreenToWorld(new(corner, 0)).AsVector2()), $"{Place} at {Eye.GetCameraScale()}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_camera_gives_at_its_limits_and_never_shows_an_edge(int town)
    {
        GoTo(town);
        // The three shapes differ in width to height (about 0.56, 0.63 and 0.43), so both the
        // sides and the top and bottom get their turn at being the tight limit.
        foreach (var (width, height) in ((int, int)[])[(640, 1136), (710, 1136), (640, 1493)])
            foreach (var way in (Vector2[])[new(1, 1), new(-1, -1)])
            {
                Screen.Resize(width, height);
                // Asks for more than is allowed. The setter and the getter count in opposite
                // directions: 2 is held at a reading of 0.625, which is 1/1.6, while the far end
                // reads 1.25, which is 1/0.8.
                Eye.SetCameraScale(2);
                Assert.Equal(0.625f, Eye.GetCameraScale(), 3);
                // 600 pixels a frame is far beyond the land, so the limit is hit at full speed and
                // checked at each step.
                Drag(middle, way * 6000, AssertNoEdge);
                // While held, the camera stands outside its move rectangle, since clamping would
                // change its place. This slack must still show no edge.
                Assert.NotEqual(Vector2.Clamp(Place, Eye.GetMoveRect().Min, Eye.GetMoveRect().Max), Place);
                Input.Release(middle);
                Frame.Run(0.5);
                // The town follows the pointer, so a drag to the upper right sends the camera to
                // the lower left: it springs back to Min, and to Max for the other way.
                Assert.True(Vector2.Distance(way.X > 0 ? Eye.GetMoveRect().Min : Eye.GetMoveRect().Max, Place) < 0.001f);
                Input.Turn(new(0, -20));
                // Zooming out widens the view from a corner of the move rectangle, so the camera
                // has to shift inwards in the same frame as the scale changes.
                for (int i = 0; i < 40; i++)
                {
                    Frame.Tick();
                    AssertNoEdge();
                }
                Assert.Equal(1.25f, Eye.GetCameraScale(), 3);
            }

        // A pinch: one finger rests at x = 120 while the other goes from 520 to 170, so their
        // distance shrinks from 400 to 50. The scale gives a little, to 1.3, and returns to 1.25
        // once both are lifted.
        Input.Press(middle - new Vector2(200, 0), 1);
        Drag(middle + new Vector2(200, 0), new(-350, 0), AssertNoEdge);
        Assert.Equal(1.3f, Eye.GetCameraScale(), 3);
        Input.Release(middle, 1);
        Input.Release(middle);
        Frame.Run(0.5);
        Assert.Equal(1.25f, Eye.GetCameraScale(), 3);
    }

    [Theory, InlineData(640, 1136), InlineData(540, 1260)]
    public void Home_is_seen_with_the_next_tasks_bubble_between_the_icons(int width, int height)
    {
        // Margins in canvas units, not pixels, which is why positions are divided by the scale
        // factor below.
        const int besideIcons = 110, overPlay = 250, topBar = 90;
        Screen.Resize(width, height);
        Models.townTaskModel.SetTaskDay(1, 3);
        const int inCoat = 8;
        var heroine = QZStoryManager.Instance.Character.GetCharacterById(inCoat);
        // Looked up after the task day is set, because the slot asked for is that of the coming
        // task.
        var floating = Slots.GetSlotMonoDataBySlotID(Slots.GetToTaskSlotID());
        foreach (var away in (Vector2[])[new(2.2f, 1), new(-2.2f, 1), new(0, 4.5f), new(1, -3.5f)])
        {
            // Puts her so that the bubble is off by the given amount: with (2.2, 1) it hangs 2.2
            // to her right and 1 above. The focus call has to follow, as it works from where she
            // stands.
            heroine.Transform.Position = floating.ConverLocalToWold_CosplayImg() - new Vector3(away, 0);
            TownCamera.FocusToCharacter();
            Frame.Run(0.05);
            var tip = Eye.m_camera.WorldToScreen(floating.ConverLocalToWold_CosplayImg()).AsVector2() / Engine.Canvas.ScaleFactor;
            var stage = Screen.Size / Engine.Canvas.ScaleFactor;
            // On a stage 640 units wide the bubble's x must lie between 110 and 530. Height counts
            // from the bottom, where the Play button is.
            Assert.True(MathF.Abs(tip.X - stage.X / 2) < stage.X / 2 - besideIcons && tip.Y > overPlay && tip.Y < stage.Y - topBar, $"{away}: {tip}");
        }
    }

    [Theory, InlineData(640, 1136), InlineData(1900, 1136), InlineData(640, 1493)]
    public void The_town_stays_under_the_pointer_that_drags_it(int width, int height)
    {
        Screen.Resize(width, height);
        foreach (float zoom in (float[])[0.8f, 1.2f, 1.6f])
        {
            Eye.SetCameraScale(zoom);
            // From the centre a drag of 40 by 30 pixels stays clear of the limits, where the town
            // would lag behind the pointer.
            Eye.SetCameraPos(Eye.GetMoveRect().Center);
            // The point of the world under the pointer before the drag must be under it afterwards
            // too, whatever the zoom and screen shape.
            var held = Eye.m_camera.ScreenToWorld(new(middle, 0));
            var way = new Vector2(40, -30);
            Drag(middle, way);
            Assert.True(Vector3.Distance(held, Eye.m_camera.ScreenToWorld(new(middle + way, 0))) < 0.01f);
            Input.Release(middle + way);
            // Lets the town come to rest before the next zoom is set.
            Frame.Run(4);
        }
    }

    [Fact]
    public void A_look_takes_the_press_that_would_meet_a_closed_room_behind_it()
    {
        const int stall = 1206, festiveStall = 102;
        var taps = Heard(UserEventType.SCENE_CLICK_EVENT);
        var at = LookAt(Slots.GetSlotFocusPos(stall));
        // With nothing on the stall the tap goes through to the closed room, which proves that the
        // two do overlap here.
        Tap(at);
        Assert.Single(taps);
        Dress(stall, festiveStall);
        // The lock's word lies over it for a while.
        Frame.Run(3);
        // Held down rather than tapped, since it is the long press that opens the choice of
        // costumes. Neither it nor its release may add a second event for the room.
        Input.Press(at);
        WaitFor(() => Find<CosplayChoseViewLogic>() is not null);
        Input.Release(at);
        Frame.Run(0.3);
        Assert.Single(taps);
    }

    [Fact]
    public void A_tap_reaches_one_thing_but_not_through_a_button_or_after_a_drag()
    {
        var (taps, clicks) = (Heard(UserEventType.SCENE_CLICK_EVENT), Heard(EventManager.EVENT_CLICK_BUTTON));
        // The floor and the table are both dressed, so two things lie under the finger and only
        // one may answer.
        Dress(1013, 1);
        Dress(Table, 1);
        Tap(LookAt(Slots.GetSlotFocusPos(Table)));
        Assert.Equal(["SlotBuildType"], clicks);

        var at = LookAt(Closed(MapPartName.HallPart).Transform.Position);
        // 60 pixels make this a drag, so lifting the finger over the room doesn't count as a tap
        // on it.
        Drag(at, new(60, 0));
        Input.Release(at + new Vector2(60, 0));
        Frame.Run(2);
        Assert.Empty(taps);

        // The hall lies under the Play button.
        var button = PolygonTouchMrg.Instance.uiCamea.WorldToScreen(GameObject.Find("PlayGameBtn").Transform.Position).AsVector2();
        // Moves the camera so that the hall comes to lie under the button. If the camera is at 1
        // and the button shows 3, a hall at 10 needs the camera at 8, because the button shows 2
        // more than the camera's place.
        LookAt(Closed(MapPartName.HallPart).Transform.Position + Eye.Transform.Position - Eye.m_camera.ScreenToWorld(new(button, 0)));
        var before = Place;
        Drag(button, new(0, 300));
        Input.Release(button + new Vector2(0, 300));
        Frame.Run(0.5);
        // A press that began on a button neither moves the town nor taps it, even when it ends
        // elsewhere.
        Assert.Equal((before, 0), (Place, taps.Count));

        // The control: the same room does answer a plain tap.
        Tap(LookAt(Closed(MapPartName.HallPart).Transform.Position));
        Assert.Equal("Opens on day 6.", Find<TipSpecialViewLogic>().content.Value);
    }

    [Fact]
    public void The_second_press_on_a_dialogs_button_doesnt_reach_the_town_behind_it()
    {
        ViewManager.Instance.ShowView<CommonAlertViewLogic>(new CommonAlertViewData { AlertType = 1 }, ViewManager.ViewLayer.MESSAGE, true);
        Frame.Run(1);
        var button = PolygonTouchMrg.Instance.uiCamea.WorldToScreen(Find<CommonAlertViewLogic>().ConfirmButton.Transform.Position).AsVector2();
        // Lays the closed hall exactly behind the dialog's button, so a press that slips through
        // would show its tip.
        LookAt(Closed(MapPartName.HallPart).Transform.Position + Eye.Transform.Position - Eye.m_camera.ScreenToWorld(new(button, 0)));
        Tap(button);
        WaitFor(() => Find<CommonAlertViewLogic>() is null);
        // Comes as soon as the dialog is gone, like the second half of a double press, and must be
        // swallowed. The next one, a twentieth of a second later, has to get through.
        Tap(button);
        Assert.Null(Find<TipSpecialViewLogic>());
        Tap(button);
        Assert.NotNull(Find<TipSpecialViewLogic>());
    }

    /// <summary>As with a list. But once it has come to its edge nothing glides any more.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_press_on_the_gliding_town_only_stops_it(bool isAtEdge)
    {
        Dress(Table, 1);
        var at = LookAt(Slots.GetSlotFocusPos(Table));
        // A move rectangle at the present place leaves the camera nowhere to go.
        if (isAtEdge)
            Eye.SetMoveRect(new(Place, Vector2.Zero), 0);
        var taps = Heard(EventManager.EVENT_CLICK_BUTTON);
        // Starts 120 pixels below the table and ends where the table was, so the town is thrown
        // upwards.
        Drag(at - new Vector2(0, 120), new(0, 120));
        Input.Release(at);
        Frame.Run(0.1);
        var place = Place;
        Tap(TableInSight());
        // In a glide the tap is spent on stopping the town and the count stays 0. At the edge
        // nothing moves, so the same tap counts at once.
        Assert.Equal(isAtEdge ? 1 : 0, taps.Count);
        Frame.Run(1);
        Tap(TableInSight());
        Assert.Equal(isAtEdge ? 2 : 1, taps.Count);

        // Nor does it glide after a tap that slipped.
        Frame.Run(1);
        // A slip of 12 pixels within two frames. Had it set the town gliding, the tap right after
        // it would be lost.
        Input.Press(new(100, 900));
        Frame.Tick();
        Input.MoveTo(new(100, 912));
        Frame.Tick();
        Input.Release(new(100, 912));
        Frame.Tick();
        Tap(TableInSight());
        Assert.Equal(isAtEdge ? 3 : 2, taps.Count);

        // Works out the position without LookAt, which would move the camera and so end the glide
        // under test.
        static Vector2 TableInSight() => Eye.m_camera.WorldToScreen(Slots.GetSlotFocusPos(Table)).AsVector2();
    }

    [Fact]
    public void Bubbles_come_and_go_with_the_mode()
    {
        Dress(Table, 1);
        // A second costume is owned but not worn, which gives the bubble something new to
        // announce.
        Costumes.SaveCosplaySlot(Table, 2, false);
        LookAt(Slots.GetSlotFocusPos(Table));
        Slots.SetCosplayMode(SlotManagerMode.SMM_COSPLAY);
        var bubble = Assert.Single(Map.GetBigMap().GetComponentsInChildren<SlotCosplayBtnTouch>());
        Assert.Same(bubble.newcosplaySprite, bubble.spriteBG.Sprite);
        Slots.SetCosplayMode(SlotManagerMode.SMM_TOTASK);
        Assert.Null(Find<SlotCosplayBtnTouch>());

        var leads = Heard(CustomEvent.EventTypeVal.SLOTCOSPLAY_TOTASK);
        Slots.SetSlotCosplayBtnVisible(Stove, true, true);
        // Aims 0.4 above the bubble's origin, at its body.
        Tap(LookAt(Find<SlotCosplayBtnTouch>().Transform.Position + new Vector3(0, 0.4f, 0)));
        Frame.Run(0.3);
        Assert.Single(leads);
    }

    [Fact]
    public void An_area_opens_when_prosperity_reaches_it()
    {
        Assert.Equal(0, Map.CheckAreaIsNeedOpen(AreaUnLockType.ProsperityLevel));
        // Lowers the threshold so that the next look at prosperity is enough to open the area.
        Map.GetTownMapAreaByAreaID(1, 5).unlockNumber = 0;
        Dress(1130, 2);
        Assert.Equal(3, Map.CheckAreaIsNeedOpen(AreaUnLockType.ProsperityLevel));
        Frame.Run(3);
        // The lock is gone, and the fountain behind it already wears what it was given while
        // closed.
        Assert.Equal((null, "slot_garden_fountain_2"), (Closed(MapPartName.SencePart), On(1130)));
        Assert.Contains("""{"k":"TownMap_1_part_5","v":5}""", Store.Get("town_map_key"));

        // The other town isn't loaded yet. Its area has to open on arrival.
        Map.GetTownMapAreaByAreaID(2, 3).unlockNumber = 0;
        GoTo(2);
        Assert.True(Town.AreaIsOpen("TownMap_2_part_3"));
    }

    [Fact]
    public void Every_room_brings_its_bonus_once_all_that_tasks_build_there_is_dressed()
    {
        var looks = ObjectManager.instance.cosplayDataModel;
        foreach (int map in (int[])[1, 2])
        {
            int bonus = 0;
            foreach (var room in Map.GetValidAreadListByMapID(map).Where(static room => room.aiAreaID > 0))
            {
                foreach (var task in StaticDataManager.instance.TaskMap.list.Where(static task => task.TaskType == (int)TownTaskType.BUILD))
                    if (StoryDataManager.Instance.GetSlotById(task.BuildID).aiAreaID == room.aiAreaID)
                    {
                        // Checked before each slot is dressed, so a bonus paid before the room's
                        // last task would fail here.
                        Assert.Equal(bonus, looks.GetValidAreaUnLockAllSlotProsperityPlusByMapID(map));
                        looks.SaveCosplaySlot(task.BuildID, 1, true);
                    }
                // Adds up over the rooms of one map: with bonuses of 5 and 10 the total expected
                // is 0, then 5, then 15.
                Assert.Equal(bonus += room.prosperityPlus, looks.GetValidAreaUnLockAllSlotProsperityPlusByMapID(map));
            }
        }
    }

    [Fact]
    public void The_other_town_has_its_locks_and_this_one_waits_as_it_was_left()
    {
        var news = Heard(CustomEvent.EventTypeVal.Open_TownMapBtn);
        foreach (bool announces in (bool[])[true, true, false, false])
            Town.OpenTownMapFunByTownID(2, announces);
        // Four calls leave only two notices, so repeating a call doesn't announce the town again.
        Assert.Equal([1, 3], news);
        Frame.Run(3);
        Dress(Table, 2);
        Map.OpenMapPart(MapPartName.KitchenPart);
        Dress(1023, 3);

        var progress = Heard(UserEventType.SWITCH_MAP_LOADING_EVENT);
        GoTo(2);
        // Sorting changes nothing, so the loading bar never runs backwards.
        Assert.Equal(progress.Cast<float>().Order(), progress.Cast<float>());
        Assert.Equal((1f, null), (progress[^1], Slots.GetSlotMonoDataBySlotID(Table)));
        // The sign must have its text after a change of language too.
        Send(EventManager.EVENT_SET_LOCALIZATION);
        Assert.Equal("Day 11", Closed(MapPartName.R2_Hall).GetComponentInChildren<Text>().Value);

        OpenCoastHall();
        ComeHome();
        // The restart began on the coast, as the pier's slot exists only there.
        Assert.NotNull(Slots.GetSlotMonoDataBySlotID(Pier));
        GoTo(1);
        // What was changed before leaving is read back after a journey and a restart.
        Assert.Equal(("slot_openar_table_2", "slot_kitchen_oven_3"), (On(Table), On(1023)));
        Tap(LookAt(Closed(MapPartName.SencePart).Transform.Position));
        Assert.Equal("Opens at prosperity 6.", Find<TipSpecialViewLogic>().content.Value);
    }

    [Fact]
    public void The_game_begins_where_people_are()
    {
        GoTo(TownModel.Coast);
        // Three restarts from the coast: with its hall closed, with the hall open but no tables,
        // and with both. Only the last begins there; the others go home, so the test has to travel
        // again each time.
        ComeHome();
        Assert.Equal(1, Map.GetCurTownMapID());
        GoTo(TownModel.Coast);
        OpenCoastHall(false);
        ComeHome();
        Assert.Equal(1, Map.GetCurTownMapID());
        GoTo(TownModel.Coast);
        OpenCoastHall();
        ComeHome();
        Assert.Equal(TownModel.Coast, Map.GetCurTownMapID());
        var hall = Slots.GetSlotFocusPos(CoastTables);
        Assert.InRange(Vector2.Distance(Eye.Transform.Position.AsVector2(), hall.AsVector2()), 0, 3);
    }

    [Fact]
    public void A_finished_area_is_celebrated_once_and_can_be_closed_after_a_look()
    {
        int ends = 0;
        bool isHeld = false;
        Celebrate();
        var card = Find<AreaCompleteLogic>();
        card.OnClickClose();
        // The first close only brings the picture to its end, and the callback must wait for the
        // second.
        Frame.Run(2);
        Assert.Equal((0, true), (ends, card.main.Sprite is not null));
        card.OnClickClose();
        WaitFor(() => ends == 1);
        ComeHome();
        Celebrate();
        // After a restart the same task is known as celebrated: no card is shown, yet the callback
        // still comes, or whatever waits for it would hang.
        Assert.Equal((2, null), (ends, Find<AreaCompleteLogic>()));
        // A guide that follows leaves home alone for a moment, as it does when no dialog has the player.
        Assert.False(isHeld);

        void Celebrate()
        {
            StaticDataManager.instance.areaCompleteMap.map[Models.townTaskModel.curTaskID] = new();
            // Both values are read before either is set, and isHeld stays true once a callback has
            // found a dialog open.
            Slots.ShowAreaComplete(() => (ends, isHeld) = (ends + 1, isHeld || ViewManager.Instance.HasOpenDialog));
            Frame.Run(0.5);
        }
    }
}
