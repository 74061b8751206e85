/*
 * Runs parties in the town's rooms: one is started from its bubble, guests and chores appear, the
 * player helps, and the end pays a reward. SceneEventManager holds the bubbles and carries out
 * actions, while the model keeps the running party, its open tasks and its remaining time. Some
 * steps are real taps on the screen and others call the handlers directly. A party takes time to
 * fill, so tests wait for six open tasks before they rely on guests or dishes.
 */
using QTK;

namespace Tests;

/// <summary>Parties in the finished town, by taps.</summary>
public sealed class TownEventTests : RestaurantWorld
{
    const int Kitchen = 102;

    static SceneEventModel Events => Models.sceneEventModel;
    static SceneEventManager Stage => SceneEventManager.Instance;
    static SceneSubEventView2Logic Helping => Find<SceneSubEventView2Logic>();

    /// <summary>
    /// InitEvent comes last, after the task day, the prosperity level, five stars and thirty units
    /// of energy are in place.
    /// </summary>
    public TownEventTests()
    {
        Models.townTaskModel.SetTaskDay(8, 0);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 13 });
        Models.itemDataModel.ChangeItemNum((int)EItemID.Star, 5);
        Models.itemDataModel.ChangeItemNum((int)EItemID.Energy, 30);
        Stage.InitEvent();
    }

    /// <summary>
    /// Taps the middle of the button on the screen and doesn't call its handler, so a button that
    /// is covered or out of place fails as it would for a player. The name must exist in the scene.
    /// </summary>
    static void Press(string name)
    {
        var button = GameObject.Find(name).RectTransform;
        Tap(ViewManager.Instance.canvas.Camera.WorldToScreen(button.ToWorld(new(button.Rect.Center, 0))).AsVector2());
    }

    /// <summary>
    /// Needs a bubble for the room, so no party may be running. The button of the first row has a
    /// name of its own.
    /// </summary>
    static void Start(int room, int row)
    {
        Stage.sceneEventList.Single(bubble => bubble.Data.AreaId == room).OnEventIconClick();
        Frame.Run(1);
        Press($"EventItem{row}/Card/Buttons/{(row == 1 ? "btnStartEventGuide" : "btnStart")}");
        Until(() => Find<SceneEventStartViewLogic>() is not null);
        Frame.Run(1);
        Press("lbStartDurtion");
        Frame.Run(1);
    }

    static void LookAtTheParty()
    {
        Press("EventBtn");
        Frame.Run(2);
    }

    /// <summary>
    /// The seven seconds afterwards give the game time to react to the jump, such as closing views
    /// and paying.
    /// </summary>
    static void Skip(long seconds)
    {
        WallClock.Skip(TimeSpan.FromSeconds(seconds));
        Frame.Run(7);
    }

    [Fact]
    public void A_party_is_started_helped_and_paid_once_also_over_restarts()
    {
        Assert.Equal([101, 102, 103], Stage.sceneEventList.Select(bubble => bubble.Data.AreaId));
        Start(Hall, 2);
        // The first party is free: the five stars are still there.
        Assert.Equal((5, Hall), (Count(EItemID.Star), Events.CurSceneEventRestID));
        Assert.All(Stage.subEventList, chore => Assert.True(Stage.IsInFrustum(chore.Data.TownPoint.Point)));
        Assert.Empty(Stage.sceneEventList);
        Until(() => Events.CurSubEventVOList.Count == 6);
        Assert.Equal(2, Events.CurSubEventVOList.Count(live => live.IsDish));

        // A dish pays best and comes first; then a chore.
        Press("EventBtn");
        for (int round = 0; round < 2; round++)
        {
            Frame.Run(1.2);
            Until(() => !Helping.touchMask.ActiveSelf);
            // The first round takes what the view has selected by itself, which must be a dish.
            // The second picks something else by hand.
            if (round == 1)
                Helping.OnClickSelectSubEvent(Helping.SubEventVOList.FindIndex(live => !live.IsDish));
            Frame.Run(1);
            var (task, kind, guest) = (Helping.Selected, Helping.Selected.SubEventVo, Helping.Selected.character?.GetNpcAi());
            Assert.Equal(round == 0, task.IsDish);
            // Reckoned before the button is pressed: energy falls by the price of the task, while
            // prosperity and the party's time rise by its gains.
            var expected = (Count(EItemID.Energy) - kind.energy, Count(EItemID.ProsperousNums) + task.GetProsperity(),
                Events.userSceneEventVO.BuffTime + kind.time);
            // Pressed twice on purpose. The second tap must neither charge nor pay again.
            Press("subItem_btnDone");
            Press("subItem_btnDone");
            Assert.Equal(expected, (Count(EItemID.Energy), Count(EItemID.ProsperousNums), Events.userSceneEventVO.BuffTime));
            Assert.DoesNotContain(task, Events.CurSubEventVOList);
            if (guest is not null)
                Until(guest, NpcStateType.Eat);
        }
        // The two finished tasks are replaced, and the six then open are of different kinds.
        Until(() => Events.CurSubEventVOList.Count == 6);
        Assert.Equal(6, Events.CurSubEventVOList.DistinctBy(live => live.SubEventId).Count());

        Restart();
        ComeHome();
        Assert.NotEmpty(Stage.subEventList);
        // The first restart found the party still running; two hours later it is over and has left
        // one bubble that pays.
        WallClock.Skip(TimeSpan.FromHours(2));
        Restart();
        ComeHome();
        int diamonds = Count(EItemID.Money);
        Assert.Single(Stage.sceneEventList).OnEventIconClick();
        Find<BigEventIconUIViewLogic>()?.OnClickEventIconBtn();
        // The restart comes before the reward has been collected on screen. It must be paid all
        // the same and just once, 8 diamonds, and three new parties are on offer.
        Restart();
        ComeHome();
        Assert.Equal((diamonds + 8, false, 3), (Count(EItemID.Money), Events.IsRunning, Stage.sceneEventList.Count));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("the next dish")]
    [InlineData("the end")]
    [InlineData("his dismissal")]
    public void The_waiter_carries_the_dish_to_its_guest_who_eats_whatever_comes_between(string between)
    {
        Start(Hall, 2);
        Until(() => Events.CurSubEventVOList.Count == 6);
        var dishes = Events.CurSubEventVOList.FindAll(live => live.IsDish);
        var (waiter, guest, other) = (Npcs.BrainOf(Luke), dishes[0].character.GetNpcAi(), dishes[1].character.GetNpcAi());
        // Taken before the dish is served, to check at the end that the waiter walks at his usual
        // speed again.
        float speed = waiter.MoveSpeed;
        Stage.OpenSubEvent(dishes[0]);
        Frame.Run(1.3);
        Stage.FinishSubEvent(dishes[0]);
        Frame.Run(0.2);
        // The point of departure for all four cases: the waiter is on his way with the dish in
        // hand, and the guest has not begun to eat.
        Assert.True(waiter.IsWalking && waiter.Character.CharacterEquip.Exists() && guest.StateType == NpcStateType.SceneEvent);
        switch (between)
        {
            // A second dish takes the waiter away from the first guest, who must start eating at
            // once. From here on the test follows the second guest.
            case "the next dish":
                Stage.FinishSubEvent(dishes[1]);
                Assert.Equal(NpcStateType.Eat, guest.StateType);
                guest = other;
                break;
            // Adding the seconds left ends the party while the dish is on its way; it must still
            // be delivered.
            case "the end":
                Events.AddBuffTime((int)Events.SecondsLeft);
                break;
            // With nobody to carry the dish, the guest gets it within a tenth of a second. The
            // test stops here, since there is no waiter left to follow.
            case "his dismissal":
                Npcs.TakeOut(Luke);
                Assert.InRange(Until(guest, NpcStateType.Eat), 0, 0.1);
                return;
        }
        // Until returns the time it waited. The lower bound shows that he really walked, and the
        // upper one that he did not get lost.
        Assert.InRange(Until(() => waiter.IsAtTarget), 0.1, 5);
        Assert.Equal(guest.CurPointInfo.AggregateId, waiter.CurPointInfo.AggregateId);
        Assert.InRange(Until(guest, NpcStateType.Eat), 0.5, 3.6);
        Assert.Equal((NpcStateType.IdleAbout, speed), (waiter.StateType, waiter.MoveSpeed));
    }

    [Fact]
    public void A_guest_who_gets_a_partys_dish_after_all_no_longer_waits_for_another()
    {
        Start(Hall, 2);
        Until(() => Events.CurSubEventVOList.Count == 6);
        var dish = Events.CurSubEventVOList.Find(live => live.IsDish);
        // Makes the party's guests ordinary ones, so the guest of the dish now has an order on the
        // board. Finishing the dish must take that order off too, or he would wait for a second
        // meal.
        Npcs.ResetEventCharacter();
        Assert.Contains(InformationManager.Instance.Orders, order => order.FromCharacter.Character == dish.character);
        Stage.FinishSubEvent(dish);
        Assert.DoesNotContain(InformationManager.Instance.Orders, order => order.FromCharacter.Character == dish.character);
    }

    [Theory]
    [InlineData(Terrace), InlineData(Kitchen), InlineData(Hall)]
    public void After_a_look_at_a_party_guests_are_seated_and_served_as_before(int room)
    {
        Start(room, 1);
        // This guest sits down before the waiter is called away to the party, so his meal depends
        // on the waiter's return.
        var seated = Seat(Otto);
        LookAtTheParty();
        Assert.Equal(room, Npcs.BrainOf(Luke).CurRestaurantId);
        Helping.OnClickClose();
        Until(seated, NpcStateType.Eat);
        Until(Invite(Mabel), NpcStateType.Eat);
    }

    [Fact]
    public void A_waiter_without_a_place_comes_only_to_help_and_can_be_hired_meanwhile()
    {
        // Mia takes the place, which leaves Luke without one: he appears while the view is open
        // and goes when it closes.
        Hire(Mia, Jobs[0]);
        Start(Kitchen, 1);
        LookAtTheParty();
        Assert.NotNull(Npcs.BrainOf(Luke));
        Helping.OnClickClose();
        Until(() => Npcs.BrainOf(Luke) is null);

        LookAtTheParty();
        // Hired while he is helping, Luke must stay when the view closes and serve in the hall.
        Hire(Luke, Hall);
        Helping.OnClickClose();
        Until(Invite(Otto, Hall), NpcStateType.Eat);
    }

    [Fact]
    public void Guests_of_a_party_leave_after_it_where_nobody_serves()
    {
        Start(Hall, 2);
        Until(() => Events.CurSubEventVOList.Count == 6);
        // Collected while the party runs, because the guests may no longer exist once they have
        // left.
        var guests = Npcs.Brains.FindAll(npc => npc.SeatPointId >= 0);
        Events.AddBuffTime((int)Events.SecondsLeft);
        Assert.Equal(2, guests.Count);
        Until(() => guests.TrueForAll(guest => !guest.Exists() || guest.StateType == NpcStateType.Exit));
        Assert.Empty(Board.Orders);
    }

    [Fact]
    public void Later_parties_cost_stars_and_one_that_ends_under_the_players_eyes_pays_at_once()
    {
        // Uses up the free party, so this one costs two of the five stars.
        Events.RecordFreeSceneEvent();
        Start(Terrace, 2);
        Assert.Equal(3, Count(EItemID.Star));
        Stage.subEventList[0].OnEventIconClick();
        Frame.Run(1);
        Assert.Equal(Stage.subEventList[0].Data.SubEvent, Helping.Selected);
        // The clock passes the end with the view open: it must close, the box with the reward must
        // appear, and no party guest may be left behind.
        Skip(Events.SecondsLeft);
        Assert.Null(Helping);
        Assert.NotNull(Find<TaskView_openbox_nodeLogic>());
        Assert.False(Events.IsRunning);
        Assert.Empty(Npcs.m_CurEventNpcDic);
    }

    [Fact]
    public void A_chore_needs_energy_and_is_done_also_when_it_brings_a_new_level_of_prosperity()
    {
        Start(Kitchen, 1);
        var items = Models.itemDataModel;
        items.ChangeItemNum((int)EItemID.Energy, -Count(EItemID.Energy));
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 1 });
        // At 119 points the chore's own gain is enough to reach the next level of prosperity.
        items.ChangeItemNum((int)EItemID.ProsperousNums, 119 - Count(EItemID.ProsperousNums));
        Events.ShowSubEventView(0);
        Frame.Run(1.2);
        var chore = Helping.Selected;
        // Without energy the chore stays open and the energy view appears. With nine units the
        // same chore succeeds, and the view closes although a new level is reached at that moment.
        Helping.OnClickSubEvent();
        Assert.Contains(chore, Events.CurSubEventVOList);
        Find<EnergyViewLogic>().CloseView(false);
        items.ChangeItemNum((int)EItemID.Energy, 9);
        Helping.OnClickSubEvent();
        Frame.Run(2);
        Assert.Null(Helping);
        Assert.DoesNotContain(chore, Events.CurSubEventVOList);
        Assert.Equal(4, Stage.subEventList.Count(bubble => bubble.GameObject.ActiveSelf));
    }

    [Fact]
    public void Guests_who_sit_down_behind_a_level_show_their_wishes_afterwards()
    {
        Start(Hall, 2);
        MainLevel.Enter(static () => { });
        // A minute inside the level lets the guests sit down while the wishes are hidden.
        Frame.Run(60);
        Assert.False(QZStoryManager.Instance.Bubble.GameObject.ActiveInTree);
        ViewManager.Instance.ShowView<GameStageSettingViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        Find<GameStageSettingViewLogic>().OnClickBackHome();
        Frame.Run(5);
        Until(() => Events.CurSubEventVOList.Count == 6);
        Frame.Run(1);
        // Bubbles must be visible and at full size; one stuck halfway through its appearance would
        // not count.
        Assert.Equal(6, QZStoryManager.Instance.Bubble.GameObject.GetComponentsInChildren<SceneEventBubbleLogic>()
            .Count(bubble => bubble.GameObject.ActiveInTree && bubble.Transform.LocalScale == Vector3.One));
    }

    [Fact]
    public void A_guest_who_was_on_the_way_to_one_party_brings_no_wish_to_the_next()
    {
        Start(Hall, 2);
        // This guest is still walking to his seat when the party is taken away. He must go on as
        // an ordinary guest who orders.
        var guest = Npcs.Brains.First(npc => npc.StateType == NpcStateType.ToSceneEvent);
        Npcs.ResetEventCharacter();
        Until(guest, NpcStateType.WaitOrder);
    }

    [Fact]
    public void The_bonus_is_reckoned_in_single_precision_and_videos_by_the_day()
    {
        // Five percent on 100 gives 104: as a float 1.05 is slightly too small, the product stays
        // just under 105, and the fraction is dropped. Item 1001 gets no bonus.
        Assert.Equal([104, 100], new UserSceneEventVO { BuffProsperityReward = 5, SceneEventBaseReward = "1011,100|1001,100" }.RaisedRewards()
            .Select(item => item.num));
        // Five tasks from three types: when the list runs out, its last type is repeated.
        Assert.Equal([1, 2, 3, 3, 3], SceneEventManager.GetSubEventArray(new() { subEventNums = 5, subEventType = "1;2;3" }).Select(kind => kind.type));
        Events.AddTodayVideoEventNum();
        Events.AddTodayVideoEventNum();
        Assert.Equal(2, Events.GetTodayVideoEventNum());
        WallClock.Skip(TimeSpan.FromDays(1));
        Assert.Equal(0, Events.GetTodayVideoEventNum());
    }

    [Fact]
    public void Every_room_has_places_for_its_chores_and_every_event_an_emblem()
    {
        foreach (var row in StaticDataManager.instance.SenceEventMap.list)
        {
            Assert.True(Assets.Has<Sprite>(SceneEventItemLogic.EmblemOf(row.id)));
            Assert.InRange(Events.SenceEventVODic[row.rangeID].Count, 1, 3);
            // The room's map is opened first, because the search below is for points in it.
            GoTo(Map.GetMapIDByAiAreaID(row.rangeID));
            // Types above 2 are translated into the kind of point they need, and the event's own
            // point is looked for as well. The message names the room and the missing kind.
            foreach (var point in row.GetSuEventTypes().Where(type => type > 2).Select(SceneEventManager.GetPointTypeByEventType)
                .Append(MapPointType.EventPoint))
                Assert.True(Ways.GetPointByDiningroodIdAndPointType(row.rangeID, point, null, -1, false) is not null, $"{row.rangeID} has no {point}");
        }
    }
}
