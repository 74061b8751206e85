/*
 * Runs the restaurant for minutes or hours of game time and looks for people who are stuck,
 * misplaced or left without their order. The test takes turns between Watch, which runs the game,
 * and Disturb, which hires, tells stories, hides the town, sells dishes or changes the map. Within
 * Watch, Follow checks each person after a tick and TakeStock compares the managers' books once a
 * second. Follow keeps its memory in the field last, which must be emptied when the map has been
 * left. At the end no more guests are let in, and the restaurant has to empty itself.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using QTK;
using static NpcStateType;

namespace Tests;

/// <summary>The restaurant left to itself, and disturbed. RESTAURANT_HOURS=4 runs so many whole hours on each map, each with a seed of its own.</summary>
public sealed class LongDayTests : RestaurantWorld
{
    /// <summary>
    /// In seconds of game time. Follow multiplies them by the ticks per second, because it counts
    /// ticks.
    /// </summary>
    const int LongestTask = 120, LongestWait = 600;

    /// <summary>
    /// Zero when the variable is missing or no number. The run then lasts 7 minutes per map instead
    /// of 60.
    /// </summary>
    static readonly int hours = int.TryParse(Environment.GetEnvironmentVariable("RESTAURANT_HOURS"), out int number) ? number : 0;

    /// <summary>
    /// For each person the state, the number of ticks spent in it and the place at the last tick.
    /// </summary>
    readonly Dictionary<NpcAiBase, (NpcStateType State, int Ticks, Vector3 Place)> last = [];
    int meals;

    /// <summary>
    /// With 4 hours, seeds 1 to 4 on two maps make eight runs. With 0 there is still one run per
    /// map.
    /// </summary>
    public static IEnumerable<object[]> Days
        => from map in new[] { 1, 2 } from seed in Enumerable.Range(1, Math.Max(1, hours)) select new object[] { map, seed };

    [Theory, MemberData(nameof(Days))]
    public void Nobody_is_stuck_and_nothing_is_left_behind(int map, int seed)
    {
        // The game and the disturbances draw from separate generators, both seeded here, so a
        // failing map and seed can be run again.
        Rng.Seed(seed);
        var dice = new Random(seed);
        (Npcs.m_NormalMax, Npcs.m_SpecialMax) = (6, 2);
        if (map == 2)
        {
            GoTo(2);
            BusyTown.Build();
            Hire(Mia, 202);
        }
        int minutes = hours > 0 ? 60 : 7;
        for (int minute = 0; minute < minutes; minute++)
        {
            Watch(dice.Next(10, 110));
            Disturb(dice, map);
        }
        Npcs.m_NormalMax = Npcs.m_SpecialMax = 0;
        // Goes on a second at a time, for up to 1200, and stops as soon as the last guest has
        // left.
        for (int i = 0; i < LongestWait * 2 && Npcs.m_AllGuestNpcDic.Count > 0; i++)
            Watch(1);
        Assert.Empty(Npcs.m_AllGuestNpcDic);
        Assert.Empty(Board.Orders);
        // Guards against a quiet run that passes because nothing happens: 7 / 3 is 2, so at least
        // 3 meals are needed, and 21 in an hour.
        Assert.True(meals > minutes / 3, $"only {meals} meals");
    }

    void Disturb(Random dice, int map)
    {
        // Of twelve numbers, 0 to 4 hire, 5 and 6 tell a story, 7 and 8 hide the town, 9 and 10
        // sell a dish, and 11 leaves the map. Without guests, 9 and 10 do nothing.
        switch (dice.Next(12))
        {
            case < 5:
                var jobs = Jobs.FindAll(job => job.MapID == map);
                var job = jobs[dice.Next(jobs.Count)];
                if (BusyTown.Applicants(job) is { Count: > 0 } applicants)
                    Hire(applicants[dice.Next(applicants.Count)].id, job);
                break;
            case < 7:
                BeginStory();
                Frame.Run(dice.Next(1, 40));
                EndStory();
                break;
            case < 9:
                Find<TownViewLogic>().SetTownViewVisible(false);
                Frame.Run(dice.Next(1, 40));
                Send(UserEventType.ENTER_TOWN);
                break;
            case < 11 when Npcs.m_AllGuestNpcDic.Count > 0:
                Npcs.SpecialGuestOrder(Npcs.m_AllGuestNpcDic.GetAt(dice.Next(Npcs.m_AllGuestNpcDic.Count)).Value.ChaData.id, 2);
                break;
            case 11:
                // 3 - map turns 1 into 2 and 2 into 1. The positions remembered from before the
                // trip would look like jumps, so they are dropped.
                GoTo(3 - map);
                GoTo(map);
                last.Clear();
                break;
        }
    }

    void Watch(int seconds)
    {
        for (int second = 0; second < seconds; second++)
        {
            var everybody = Npcs.Brains;
            for (int tick = 0; tick < Clock.TicksPerSecond; tick++)
            {
                Frame.Tick();
                // People may leave within the second, so those who no longer exist are passed
                // over.
                foreach (var npc in everybody.Where(npc => npc.Exists()))
                    Follow(npc);
            }
            TakeStock(Npcs.Brains);
        }
    }

    void Follow(NpcAiBase npc)
    {
        var (state, place, pose) = (npc.StateType, npc.Character.GetPosition(), npc.Character.GetAniState());
        // Somebody seen for the first time is compared with themselves, which gives no jump and no
        // change of state.
        var before = last.GetValueOrDefault(npc, (State: state, Ticks: 0, Place: place));
        int ticks = state == before.State ? before.Ticks + 1 : 0;
        last[npc] = (state, ticks, place);
        // Only staff may idle without limit. A guest who idles about for too long counts as stuck.
        bool idles = state is Idle or IdleAbout && !npc.NpcItem.IsGuest;
        var (from, to) = (Ways.GetTownMapPointById(npc.CurPointID).Point.AsVector2(), npc.CurPointInfo.Point.AsVector2());
        // Finds the nearest spot on the stretch being walked. From (0,0) to (2,0) with the person
        // at (1,0.1), along is 2 / 4 = 0.5 and astray is 0.1, which is allowed. Equal ends would
        // divide by zero, hence the 0.
        float along = from == to ? 0 : Math.Clamp(Vector2.Dot(place.AsVector2() - from, to - from) / (to - from).LengthSquared(), 0, 1);
        float astray = Vector2.Distance(place.AsVector2(), Vector2.Lerp(from, to, along));
        // The first fault that applies is reported. A seated guest is held to 0.02 instead of
        // 0.16, and waiting at a table may take longer than other states.
        string fault =
            !idles && ticks > (npc.IsWaitingAtTable ? LongestWait : LongestTask) * Clock.TicksPerSecond ? "is stuck"
            : npc.IsWalking != (pose == ChaAniState.WALK) ? "slides, or walks on the spot"
            : astray > 0.16f ? "has left the ways"
            : Vector3.Distance(place, before.Place) > 0.05f ? "has jumped"
            : npc.IsSeated && (astray > 0.02f || npc.CurPointID != npc.SeatPointId || pose == ChaAniState.WAIT) ? "is not on the chair"
            : before.State is WaitOrder or Ordering or WaitFood && !npc.IsWaitingAtTable && state != Eat ? "has left unserved"
            : null;
        if (fault is not null)
            Assert.Fail($"{npc.NpcItem.id} {fault} in {state} at point {npc.CurPointID}, after {Clock.Time:0} s");
        // Counts the step into Eat, so a meal that lasts many ticks is one meal.
        meals += state == Eat && before.State != Eat ? 1 : 0;
    }

    static void TakeStock(List<NpcAiBase> everybody)
    {
        var guests = everybody.FindAll(npc => npc.NpcItem.IsGuest);
        var staff = everybody.Except(guests).ToList();
        // An order is on the board or in the hands of staff, and OfType drops those who carry
        // none. Equal counts, together with each awaited order being found, rule out lost and
        // doubled ones.
        var inHand = Board.Orders.Concat(staff.Select(npc => npc.CurOrderData).OfType<RestaurantOrderData>()).ToList();
        var awaited = guests.Select(guest => guest.CurOrderData).Where(order => order is { StateType: not OrderStateType.Delivered }).ToList();
        Assert.True(inHand.Count == awaited.Count && awaited.TrueForAll(inHand.Contains), "An order is lost, or twice there.");
        Assert.Equal(guests.Select(guest => guest.SeatPointId).Where(seat => seat >= 0).Order(), Held(Ways.m_SeatPointState).Select(seat => seat.Key).Order());
        Assert.Equal(guests.Count(guest => guest.StateType == Eat), Dishes.Count);
        // A stove may be held only by somebody who cooks or takes food from it, or the next cook
        // would find it taken.
        Assert.All(Held(Ways.m_SpecialPointState), stove => Assert.True(Npcs.BrainOf(stove.Value)?.StateType is Cook or CookTakefood));
        // Holding two points is fine on the way from one to the other. On arrival the old one must
        // have been given back.
        foreach (var holder in Held(Ways.m_CustomerPointState).Concat(Held(Ways.m_ServerPointState)).GroupBy(point => point.Value))
            Assert.True(Npcs.BrainOf(holder.Key) is { } npc && (holder.Count() == 1 || !npc.IsAtTarget), $"{holder.Key} holds points in vain");
        // Hidden objects are counted too, so a body left behind without a brain is noticed.
        Assert.Equal(everybody.Count, People.GameObject.GetComponentsInChildren<NpcAiBase>(true).Count());
        Assert.True(guests.Count(guest => guest.NpcItem.IsSpecial) <= 2 && guests.Count(guest => !guest.NpcItem.IsSpecial) <= 6);
        // A timer that belongs to a state already left would fire into whatever the person does
        // now.
        Assert.All(StatesWithTimers(), state => Assert.Same(state, state.FSM?.CurrentState));
    }

    /// <summary>
    /// Zero or less marks a free point; otherwise the value is the id of the person who holds it.
    /// </summary>
    static IEnumerable<KeyValuePair<int, int>> Held(Dictionary<int, int> points) => points.Where(point => point.Value > 0);

    static IEnumerable<NpcState> StatesWithTimers()
    {
        var owners = (IDictionary)Field(TimeManager.Instance, "targetEventList");
        return owners.Keys.OfType<NpcState>().Where(state => ((IList)Field(owners[state], "Events")).Count > 0);

        // Reads private fields by name, so renaming targetEventList or Events breaks the test at
        // run time and not when it is built.
        static object Field(object of, string name) => of.GetType().GetField(name, BindingFlags.Instance | BindingFlags.NonPublic).GetValue(of);
    }
}
