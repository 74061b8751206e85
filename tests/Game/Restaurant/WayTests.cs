/*
 * Checks the way points that guests and staff walk on. The first tests build small graphs and
 * weights by hand, so routes and odds can be worked out on paper. The others load a map with GoTo
 * and test its own data: links, reachable places, seats with their tables, and a home for each
 * member of staff. Ways holds the points and who occupies them, so a graph or map must be loaded
 * before any route is asked for.
 */
using static MapPointType;

namespace Tests;

public sealed class WayTests : RestaurantWorld
{
    static ITownMapPathPoint Point(int id, float x, float y, params int[] to) => new() { id = id, Point = new(x, y, 0), ToPoint = [.. to] };

    [Fact]
    public void Routes_come_in_order_and_a_held_point_sends_the_next_walker_the_other_way()
    {
        // Point 1 links to itself, point 3 to a 99 that does not exist, and nothing leads to 5.
        // None of these may break the search.
        Ways.Init([Point(1, 0, 0, 2, 3, 1), Point(2, 1, 1, 1, 4), Point(3, 1, -2, 1, 4, 99), Point(4, 2, 0, 2, 3), Point(5, 9, 9)]);
        var routes = Ways.GetPathByWayPointID(1, 4);
        // Weights add up squared distances: over 3 it is 5 + 5 = 10, over 2 it is 2 + 2 = 4. The
        // heavier route is listed first, and the starting point is left out.
        Assert.Equal(["3 4: 10", "2 4: 4"], routes.Select(route => $"{string.Join(' ', route.PointIdList)}: {route.Weight}"));
        // Standing still is one route without steps, whereas an unreachable goal gives no route at
        // all.
        Assert.Empty(Assert.Single(Ways.GetPathByWayPointID(1, 1)).PointIdList);
        Assert.Empty(Ways.GetPathByWayPointID(1, 5));

        Ways.SetPointState(3, Luke, TownWayPointManager.Staff);
        // Mia does not hold point 3, so her release must leave Luke's hold in place. Staff then go
        // round by 2, while guests still get the first route.
        Ways.RemovePointState(3, Mia, TownWayPointManager.Staff);
        Assert.Equal([2, 4], Ways.GetServerWayPathByPointState(routes, false).PointIdList);
        Assert.Equal([3, 4], Ways.GetGuestWayPathByPointState(routes, false).PointIdList);
    }

    [Fact]
    public void A_point_that_was_seldom_visited_is_drawn_more_often()
    {
        // 40 divided by the visits, cut to a whole number: 40 / 1 = 40 and 40 / 3 = 13.
        Assert.Equal([40, 13], TownWayPointManager.GetNewWeights([1, 3]));
        int first = Enumerable.Range(0, 10000).Count(_ => TownWayPointManager.GetRandomPoint([7, 8], [1, 3]) == 7);
        // The share wobbles by about 0.004 over 10000 draws, so 0.02 leaves ample room.
        Assert.Equal(40 / 53.0, first / 10000.0, 0.02);
    }

    [Fact]
    public void A_seat_without_its_table_is_never_given()
    {
        GoTo(2);
        Assert.Equal(-1, Ways.GetIdleSeatPointId(202));
        BusyTown.Build();
        Assert.NotEqual(-1, Ways.GetIdleSeatPointId(202));
    }

    [Theory]
    [InlineData(1, Terrace, Hall), InlineData(2, 202)]
    public void A_map_has_all_that_its_guests_and_staff_look_for(int map, params int[] restaurants)
    {
        GoTo(map);
        var rows = StoryDataManager.Instance.GetTownMapPathPointList();
        var born = Ways.GetPointByPointType(BornPoint);
        Assert.True(born.Point.X < 0, "Guests would appear in sight.");
        // Links must run both ways, or somebody could walk in and find no way back.
        Assert.All(rows, row => Assert.True(row.id > 0 && row.ToPoint.TrueForAll(next => Ways.GetTownMapPointById(next).ToPoint.Contains(row.id))));
        var walked = rows.FindAll(row => !row.Is(FoodPoint));
        Assert.All(walked, from => Assert.All(walked, to => Assert.InRange(Ways.GetPathByWayPointID(from.id, to.id).Count, 1, 50)));
        // At least one route to each walk point must avoid places with another action, such as
        // seats.
        Assert.All(rows.Where(row => row.Is(WalkPoint)), row => Assert.Contains(Ways.GetPathByWayPointID(born.id, row.id),
            route => route.PointIdList.Select(Ways.GetTownMapPointById).All(step => step.ActionType.Count == 0 || step.Is(WalkPoint))));
        Assert.All(rows.SelectMany(row => row.ActionInfoList).Where(action => action.DiglogId > 0),
            action => Assert.NotNull(StaticDataManager.instance.NpcAiLangMap.GetItem(action.DiglogId)));

        foreach (int area in restaurants)
        {
            Assert.All([DoorEnterPoint, DoorExitPoint, HelloPoint, KitchenwarePoint, TakeFoodPoint],
                kind => Assert.NotNull(Ways.GetAllPointByType(area, kind)));
            // The nearest serving and food points must share the seat's group, or a meal would
            // land on another table.
            foreach (int seat in Ways.GetAllPointByType(area, SeatPoint))
                Assert.All([SendMealsPoint, FoodPoint], kind => Assert.Equal(Ways.GetTownMapPointById(seat).AggregateId,
                    Ways.GetTownMapPointById(Ways.GetRecentlyPointByPointIdAndType(area, kind, seat)).AggregateId));
        }
        BusyTown.Fill();
        var staff = Npcs.Brains.FindAll(npc => !npc.NpcItem.IsGuest);
        // Homes are counted once each, so two members of staff with the same home would make the
        // number too small.
        Assert.Equal(Jobs.Count(job => job.MapID == map), staff.Select(npc => npc.BornPointID).Where(home => home > 0).Distinct().Count());
    }
}
