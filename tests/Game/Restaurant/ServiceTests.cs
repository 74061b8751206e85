/*
 * Follows orders from the guest's arrival to the empty plate, and disturbs them with a new chef, a
 * paid dish, a story, a change of map or an event. Most tests seat or invite a guest, wait for a
 * certain state with Until, interfere, and then wait for Eat to show that the order survived. Luke
 * alone does the waiter's and the cook's work until a chef is hired. The remaining tests check
 * taps, speech bubbles and how guests are picked.
 */
using QTK;
using static NpcStateType;

namespace Tests;

public sealed class ServiceTests : RestaurantWorld
{
    /// <summary>
    /// A recipe id, which orders carry as their TransactionId.
    /// </summary>
    const int Pancakes = 4;

    /// <summary>
    /// Looked up at each use, so it gives Luke's present brain even if an earlier one has been
    /// replaced.
    /// </summary>
    static NpcAiBase Waiter => Npcs.BrainOf(Luke);

    [Fact]
    public void A_guest_is_greeted_gets_the_dish_that_was_ordered_and_takes_it_along()
    {
        var (chef, host, guest) = (Hire(Marco, 102), Hire(Grace, Terrace), Invite(Otto));
        Until(host, Welcome);
        Until(guest, WaitOrder);
        var order = guest.CurOrderData;
        var recipe = NpcActions.RecipeOf(order.TransactionId);
        List<int> steps = [];
        int cooked = 0;
        Until(() =>
        {
            if (!steps.Contains((int)order.StateType))
                steps.Add((int)order.StateType);
            // Counts the ticks in which the chef stands and works, leaving out the walk to the
            // stove. At 60 ticks a second, 180 of them are 3 seconds.
            cooked += chef is { StateType: Cook } && chef.Character.GetAniState() == ChaAniState.OTHER ? 1 : 0;
            Assert.NotEqual(Cook, Waiter.StateType);
            return guest.StateType == Eat;
        });
        // Step 2 can pass between two looks, so it is added before comparing; the other steps must
        // have been seen. The next line checks that they came in rising order.
        Assert.Equal([0, 1, 2, 3, 4, 5, 6], steps.Union([2]).Order());
        Assert.Equal(steps.Order(), steps);
        Assert.Equal(recipe.CookTime, cooked / 60.0, 0.1);
        Assert.Equal((recipe.CharacterID, Npcs.PanziID), (Assert.Single(Dishes).ChaData.id, Dishes[0].CharacterEquip.ChaData.id));
        // Until returns the seconds it took, which here is the length of the meal.
        Assert.Equal(guest.NpcItem.eatTime, Until(guest, ReadyExit), 0.1);
        Assert.Empty(Dishes);
        Until(host, Farewell);
        Until(() => Npcs.BrainOf(Otto) is null);
        Assert.Contains(Otto, Npcs.m_IdleSpecialNpcList);
        Assert.DoesNotContain(Otto, Ways.m_CustomerPointState.Values);
    }

    [Fact]
    public void Without_a_waiter_guests_turn_away_and_a_receptionist_does_the_talking()
    {
        var unlucky = Invite(Mabel, Hall);
        // Waits for either outcome, so a guest who sits down fails at once and not after the time
        // limit.
        Until(() => unlucky.StateType is ReadySit or Exit);
        Assert.Equal(Exit, unlucky.StateType);
        Assert.Equal("No waiter? Lost in the post?", unlucky.Character.GetSayAIBubble().GetComponent<TextBubble>().bubble_text.Value);

        var (waiter, clerk, guest) = (Hire(Mia, Hall), Hire(Elsie, Hall), Invite(Priya, Hall));
        Until(guest, Ordering);
        // The order belongs to the receptionist while it is taken and to the waiter once the food
        // has come.
        Assert.Same(clerk, guest.CurOrderData.ToCharacter);
        // A remark is made only where the camera can show it, so the camera has to be on her
        // first.
        LookAt(clerk.Transform.Position);
        Frame.Run(1);
        Assert.Contains("Priya", clerk.Character.GetSayAIBubble().GetComponent<TextBubble>().bubble_text.Value);
        Until(guest, Eat);
        Assert.Same(waiter, guest.CurOrderData.ToCharacter);
    }

    [Theory]
    [InlineData(Order, false), InlineData(Order, true), InlineData(Cook, true), InlineData(ToSendFood, false)]
    public void No_order_is_lost_when_a_chef_comes(NpcStateType busyWith, bool hasArrived)
    {
        var guest = Seat(Otto);
        // The same work is interrupted both on the way and on the spot, since a point may be
        // reserved in either case.
        Until(() => Waiter.StateType == busyWith && Waiter.IsAtTarget == hasArrived);
        Frame.Run(0.5);
        Hire(Marco, 102);
        // Checked before another tick runs: the stove must be free as soon as the chef is hired,
        // or he could not use it.
        Assert.DoesNotContain(Luke, Ways.m_SpecialPointState.Values);
        Until(guest, Eat);
    }

    [Theory]
    [InlineData(WaitOrder), InlineData(Ordering), InlineData(WaitFood), InlineData(IdleAbout)]
    public void A_dish_that_was_paid_for_is_the_one_that_comes(NpcStateType when)
    {
        // A seated guest has already finished walking about, so that case needs one who comes on
        // foot.
        var guest = when == IdleAbout ? Invite(Otto) : Seat(Otto);
        Until(guest, when);
        Frame.Run(3.5);
        Npcs.SpecialGuestOrder(guest.NpcItem.CharacterID, Pancakes);
        Until(guest, Eat);
        Assert.Equal(NpcActions.RecipeOf(Pancakes).CharacterID, Assert.Single(Dishes).ChaData.id);
        // The paid dish replaces the first order. A second one left over would keep the waiter
        // from idling again.
        Assert.Empty(Board.Orders);
        Until(Waiter, IdleAbout);
    }

    [Fact]
    public void The_coast_has_its_own_guests_and_no_use_for_the_towns_chef()
    {
        Hire(Marco, 102);
        // Somebody is eating when the town is left, so there is both a guest and a dish to clear
        // away.
        Until(Seat(Otto), Eat);
        GoTo(2);
        Assert.Equal((0, 0), (Npcs.Brains.Count, Dishes.Count));
        Assert.False(Npcs.HasNpcByType([Terrace], (int)CharacterAiType.Chef));
        // Takes the guest off the list so that the recipe event has to unlock them.
        Models.npcModel.UnlockNpcList.Remove(215);
        Send(UserEventType.COOK_BOOK_LEARNING_COMPLETE, NpcManager.RowOf(215).unlockID);
        EndStory();
        Assert.True(Models.npcModel.IsUnlock(215));
        Assert.Equal([202], Npcs.m_UnlockAreaList);
        Assert.DoesNotContain(Npcs.m_IdleNpcList.Concat(Npcs.m_IdleSpecialNpcList), id => NpcManager.RowOf(id).rangeID == 1);
    }

    [Fact]
    public void Everybody_leaves_for_a_story_and_goes_on_afterwards()
    {
        var guest = Seat(Otto);
        Until(Waiter, CookTakefood);
        QZStoryManager.Instance.StartStoryById(9001, null);
        WaitFor(() => QZStoryManager.Instance.isStorying);
        // Invited while the story runs, so newcomers must be hidden as well as those who were
        // there before.
        Invite(Mabel);
        // The end of an earlier story may be told after this one has begun.
        EndStory();
        Assert.DoesNotContain(Npcs.Brains, npc => npc.GameObject.ActiveSelf);
        Frame.Run(2);
        QZStoryManager.Instance.StopStory(false);
        WaitFor(() => Npcs.IsShowNpc);
        Assert.DoesNotContain(People.Cast.Values, actor => actor.GameObject.ActiveSelf);
        Until(guest, Eat);
    }

    [Theory]
    [InlineData(0.1, true), InlineData(0.35, true), InlineData(0.5, false)]
    public void Only_a_short_tap_on_a_seated_guest_begins_a_chat(double seconds, bool begins)
    {
        var guest = Seat(Otto);
        // Aims 0.7 above the feet, so the tap lands on the body of the seated guest.
        var chest = LookAt(guest.Transform.Position + new System.Numerics.Vector3(0, 0.7f, 0));
        Input.Press(chest);
        Frame.Run(seconds);
        Input.Release(chest);
        Frame.Run(0.1);
        // 0.35 seconds is still a tap and 0.5 is not. For the long press no chat may have been
        // prepared.
        Assert.Equal(begins ? guest.Transform : null, Models.npcStoryModel.StoryViewData?.npcTransform);
    }

    [Theory]
    [InlineData(-1.5f), InlineData(1.5f)]
    public void Remarks_open_to_the_side_that_has_room_and_none_is_made_where_it_would_be_hidden(float fromMiddle)
    {
        var guest = Seat(Otto);
        // Puts the guest 3.3 to one side of the middle, which is out of view, so the remark is not
        // made at all.
        LookAt(guest.Transform.Position - new System.Numerics.Vector3(fromMiddle * 2.2f, 0, 0));
        guest.BubbleTextPop("A long remark about the soup.", null, 3);
        Assert.Null(guest.Character.GetSayAIBubble());
        var eye = Eye.Transform.Position;
        Assert.Equal([false, true, false], new[] { -4f, 0, 4 }.Select(up => QZStoryManager.Instance.Bubble.IsLegibleAt(eye with { Y = eye.Y + up })));

        LookAt(guest.Transform.Position - new System.Numerics.Vector3(fromMiddle, 0, 0));
        guest.BubbleTextPop("A long remark about the soup.", null, 3);
        Frame.Run(1);
        var words = guest.Character.GetSayAIBubble().GetComponent<TextBubble>().Bounds;
        // At -1.5 the guest is left of the middle and the words must lie to the right of the
        // bubble's root; at 1.5 it is the other way round.
        Assert.Equal(fromMiddle < 0, words.Center.X > guest.Character.GetSayAIBubble().Transform.Position.X);
    }

    [Fact]
    public void A_guest_who_cannot_be_made_is_not_used_up()
    {
        Npcs.m_NormalMax = 1;
        var row = NpcManager.RowOf(Mabel);
        // No body can be made for this character id. ShowNpc must give null and leave Mabel among
        // the idle guests.
        row.CharacterID = 999;
        Assert.Null(Npcs.ShowNpc(Mabel, Terrace, CharacterAiType.Guest, null, true));
        Assert.Contains(Mabel, Npcs.m_IdleNpcList);
        // Her row is still broken, so she is taken out before one is picked at random. With the
        // single place filled, the next pick gives -1.
        Npcs.m_IdleNpcList.Remove(Mabel);
        Invite(Npcs.RandomGetNpcId(false));
        Assert.Equal(-1, Npcs.RandomGetNpcId(false));
    }

    [Fact]
    public void An_event_borrows_a_guest_and_the_waiter_and_gives_both_back()
    {
        var guest = Seat(Otto);
        Until(Waiter, Cook);
        // The event gets the guest who is already seated, not a new one.
        Assert.Same(guest.Character, Npcs.GetIdleCharacter(Terrace));
        var wish = new CookieSenceSubEvent { SubEventVo = new(), AreaId = Terrace, cookbookVo = NpcActions.RecipeOf(Pancakes), character = guest.Character };
        Npcs.AddCharacterToEvent(guest.Character, wish);
        // Taking the guest away cancels the order, so the waiter must drop his cooking at once.
        Assert.Equal((SceneEvent, IdleAbout, null), (guest.StateType, Waiter.StateType, Waiter.CurOrderData));

        Npcs.ShowNpcToPoint(wish);
        // The event serves the dish without the usual steps, so the guest is given an order that
        // is already delivered before the callback lets them eat.
        guest.SetCurOrderData(new() { TransactionId = Pancakes, FromCharacter = guest, StateType = OrderStateType.Delivered });
        Npcs.FinishEventByNpc(wish, () => guest.ChangeState(Eat));
        Until(() => Waiter.IsAtTarget);
        // Both points belong to the same table, so the waiter has come to this guest.
        Assert.Equal(guest.CurPointInfo.AggregateId, Waiter.CurPointInfo.AggregateId);
        Until(() => Npcs.BrainOf(Otto) is null);
        Assert.Empty(Npcs.m_CurEventNpcDic);

        var (first, second) = (Npcs.GetIdleCharacter(Hall), Npcs.GetIdleCharacter(Hall));
        Assert.NotEqual(first.GetPosition(), second.GetPosition());
        Npcs.AddCharacterToEvent(first, wish);
        // The hall's event borrows Luke from the terrace, which therefore has no waiter until he
        // is reset.
        Npcs.ShowNpcToPoint(new() { SubEventVo = new() { type = 3 }, AreaId = Hall, TownPoint = Ways.GetPointByPointType(MapPointType.SweepPoint) });
        Assert.False(Npcs.CheckAreaHasNpcByType(Terrace, CharacterAiType.Waiter));
        Npcs.ResetServerNpc(Luke);
        Assert.True(Npcs.CheckAreaHasNpcByType(Terrace, CharacterAiType.Waiter));
        Until(first.GetNpcAi(), WaitOrder);
        Npcs.ResetEventCharacter();
        Assert.Equal(2, Npcs.m_CurGuestNcpDic.Count);
    }
}
