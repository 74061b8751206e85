/*
 * Tests the town kit at two levels: its small language, on texts given inline, and the real maps,
 * read from the builder's sources. The language tests evaluate sums and provoke faults through an
 * Interpreter. The map tests share one list, read once, and check the looks of slots, the drawing
 * order around a table and the network of ways, whose paths Routes counts.
 */
using AssetBuilder;
using AssetBuilder.Town;

namespace Tests;

public sealed class TownKitTests
{
    /// <summary>
    /// These are compared with the Kinds of way points; a point can have several kinds or none.
    /// </summary>
    const int Walk = 12, Seat = 5, Serve = 7, Dish = 14, Born = 1;

    static readonly List<TownMap> maps = TownMap.ReadAll(Builder.ListSources());

    /// <summary>
    /// The less obvious results: 3^2 is taken first, so 1+2*9 is 19; -7%4 is 1, not the -3 that C#
    /// gives; index 4 in a list of three wraps round to index 1, which is 20; and range(2,9,3)
    /// holds 2, 5 and 8, so its count is 3.
    /// </summary>
    [Theory]
    [InlineData("1+2*3^2", "19")]
    [InlineData("-7%4", "1")]
    [InlineData("[10 20 30][4]", "20")]
    [InlineData("2>1&!0?max(3, 4):0", "4")]
    [InlineData("\"M{1/3} {count(range(2,9,3))}\"", "M0.33 3")]
    [InlineData("none|5", "5")]
    public void Sums_come_out(string sum, string expected)
        => Assert.Equal(expected, Expression.Text(Expression.Evaluate(sum, new Interpreter("", _ => null).Everywhere)));

    [Theory]
    [InlineData("put\n  boks 1 2", "x.piece:2: boks: the kit has no 'boks'")]
    [InlineData("\n\nball 1 2", "x.piece:3: ball: 'r' is missing; it takes x y r c")]
    [InlineData("at 1 2: ball 1 2 3 PINK", "x.piece:1: ball: nothing is called 'PINK'")]
    [InlineData("ball 1 (2", "x.piece:1: a bracket or quote is left open")]
    public void Slips_are_named_with_their_line(string text, string expected)
    {
        var interpreter = new Interpreter("", _ => null);
        // Only the end of the message is compared, so the fault may put more in front of the file
        // name. Throws accepts TownFault itself, not a derived type.
        Assert.EndsWith(expected, Assert.Throws<TownFault>(() => interpreter.Run(Statement.Read("x.piece", text), interpreter.Everywhere)).Message);
    }

    [Fact]
    public void The_story_builds_each_of_its_slots_from_a_wreck_in_three_looks()
    {
        var built = maps.SelectMany(map => map.Pieces).Where(piece => piece.Slot.Day > 0).ToList();
        // Assert.All passes on an empty list, so without this the checks below could succeed with
        // nothing tested.
        Assert.NotEmpty(built);
        Assert.All(built, piece => Assert.Equal([1, 2, 3], piece.Looks.Select(look => look.Id).Take(3)));
        Assert.All(built, piece => Assert.NotEmpty(piece.All("wreck")));
    }

    [Fact]
    public void A_guest_sits_between_chair_and_table()
    {
        var piece = maps[0].Pieces.Single(piece => piece.Slot.Id == 1003);
        var feet = piece.Draw(piece.Looks[0].Lines).Where(part => part.Layer == Layer.Standing).Select(part => part.Foot).ToList();
        // Feet are measured from the slot, so the slot's place is taken off the seat's before it
        // is turned into screen height. A smaller Y is further back and drawn earlier.
        int Behind(string seat) => feet.Count(foot => foot < Ground.ToScreen(maps[0].Plan.Places[seat].Place - piece.Slot.Place).Y);

        // From behind: the far chair, the table, the near seat, the near chair's back.
        Assert.Equal((4, 1, 3), (feet.Count, Behind("table_a"), Behind("table_b")));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Ways_lead_everywhere_and_stay_few(int map)
    {
        var plan = maps[map].Plan;
        var born = plan.WayPoints.Single(point => point.Kinds.Contains(Born));
        foreach (var place in plan.Places.Values.Where(point => !point.Kinds.Contains(Dish)))
            Assert.Equal(place.World, plan.Route(born.Name, place.Name)[^1]);
        // Guests may cross only points that have no kind or are marked Walk, so a path that exists
        // only through a seat or another special point doesn't count.
        foreach (var point in plan.WayPoints.Where(point => point.Kinds.Contains(Walk)))
            Assert.True(Routes(born, point, [], next => next.Kinds.Count == 0 || next.Kinds.Contains(Walk)) > 0, $"no guest gets to {point.Name}");
        // The points of a seat's group must stand in the plan in just this order, judged by the
        // first kind of each.
        foreach (var seat in plan.WayPoints.Where(point => point.Kinds.Contains(Seat)))
            Assert.Equal([Seat, Serve, Dish], plan.WayPoints.Where(point => point.Group == seat.Group).Select(point => point.Kinds[0]));
        // Takes the pair of points with the most paths between them. Loops multiply the number of
        // paths, so the upper limit catches a network that has become too tangled.
        Assert.InRange(plan.WayPoints.SelectMany(from => plan.WayPoints, (from, to) => Routes(from, to, [], _ => true)).Max(), 1, 500);
    }

    /// <summary>
    /// Counts the paths that visit no point twice, by trying each neighbour in turn. With A joined
    /// to B and C, and both joined to D, A to D gives 2. The start isn't tested with isOpen, and a
    /// point to itself counts as 1.
    /// </summary>
    static int Routes(WayPoint from, WayPoint to, HashSet<WayPoint> passed, Func<WayPoint, bool> isOpen)
    {
        if (from == to)
            return 1;
        passed.Add(from);
        int count = from.Next.Where(next => next.Id > 0 && isOpen(next) && !passed.Contains(next)).Sum(next => Routes(next, to, passed, isOpen));
        // The point is freed again on the way back, since other paths may still lead through it.
        passed.Remove(from);
        return count;
    }
}
