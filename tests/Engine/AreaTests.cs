/*
 * Checks which shapes are found at a place, and what a trigger is told. Make puts named shapes
 * into the scene; Areas (flat) and Solids (with depth) then fill the caller's array and return how
 * many they found, so only that many entries are read. The trigger test instead moves an area
 * between frames and compares what its Animal component heard.
 */
namespace Tests;

public class AreaTests : World
{
    static T Make<T>(string name, float x, float y, int layer = 0) where T : Component, new()
    {
        var o = new GameObject(name) { Layer = layer };
        o.Transform.Position = new(x, y, 0);
        return o.AddComponent<T>();
    }

    static string Names(ReadOnlySpan<Area> found)
    {
        var names = new List<string>();
        foreach (var area in found)
            names.Add(area.Name);
        return string.Join(" ", names);
    }

    [Fact]
    public void Flat_areas_are_found_by_point_circle_and_line()
    {
        var yard = Make<PolygonArea>("Yard", 0, 0, 8);
        yard.Points = [new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)];
        var well = Make<CircleArea>("Well", 1, 1, 18);
        Make<BoxArea>("Wall", 6, 0, 8).Size = new(1, 10);
        var found = new Area[5];
        string At(float x, float y, int layers) => Names(found.AsSpan(0, Areas.At(new(x, y), layers, found)));

        Assert.Equal("Yard Well", At(1, 1, 1 << 8 | 1 << 18));
        Assert.Equal("Well", At(1, 1, 1 << 18));
        // The yard has a notch down to (2, 1): this point is within its bounds, but outside its
        // outline.
        Assert.Equal("", At(2, 2, -1));
        // The yard's edge at x = 4 is 0.8 away and the wall's at 5.5 is 0.7, both within the
        // radius of 1.
        Assert.Equal("Yard Wall", Names(found.AsSpan(0, Areas.InCircle(new(4.8f, 2), 1, 1 << 8, found))));
        // From x = 1 a length of 4.6 ends at 5.6, just past the wall's edge at 5.5; 4.4 ends at
        // 5.4, short of it.
        Assert.Equal("Yard Wall", Names(found.AsSpan(0, Areas.AlongLine(new(1, 0.2f), new(1, 0), 4.6f, 1 << 8, found))));
        Assert.Equal("Yard", Names(found.AsSpan(0, Areas.AlongLine(new(1, 0.2f), new(1, 0), 4.4f, 1 << 8, found))));
        // Two areas match, but the count stops at the room given.
        Assert.Equal(1, Areas.At(new(1, 1), -1, found.AsSpan(0, 1)));

        yard.GameObject.SetActive(false);
        yard.GameObject.SetActive(true);
        Assert.Equal("Yard Well", At(1, 1, -1));
        well.GameObject.SetActive(false);
        yard.Transform.Position = new(10, 0, 0);
        Assert.Equal("", At(1, 1, -1));
        Assert.Equal(new Rect(10, 0, 4, 4), yard.Bounds);
    }

    [Fact]
    public void Solids_are_found_by_ray_and_turned_box()
    {
        var near = Make<Solid>("Near", 0, 0);
        Make<Solid>("Far", 0, 0, 3).Transform.Position = new(0, 0, 5);
        var found = new Solid[5];
        Assert.Equal(2, Solids.AlongRay(new(0.4f, 0, -10), new(0, 0, 1), -1, found));
        Assert.Same(near, found[0]);
        // A ray that starts inside a solid hits it; mask 1 is layer 0 alone, which leaves out Far
        // on layer 3.
        Assert.Equal(1, Solids.AlongRay(Vector3.Zero, new(0, 0, 1), 1, found));
        Assert.Equal(0, Solids.AlongRay(new(0.6f, 0, -10), new(0, 0, 1), -1, found));
        // Turned by 45 degrees, the unit cube reaches 0.707 along x instead of 0.5, so the ray at
        // 0.6 now hits.
        near.Transform.LocalEulerAngles = new(0, 0, 45);
        Assert.Equal(1, Solids.AlongRay(new(0.6f, 0, -10), new(0, 0, 1), -1, found));

        var half = new Vector3(0.5f);
        Assert.Equal(1, Solids.InBox(new(1.15f, 0, 0), half, Quaternion.Identity, -1, found));
        // The box's nearest corner (0.65, 0.65) is within the turned cube's bounds, but beyond its
        // slanted side, where x + y = 0.707. With half sizes of 0.8 the corner is (0.35, 0.35),
        // and 0.70 just touches.
        Assert.Equal(0, Solids.InBox(new(1.15f, 1.15f, 0), half, Quaternion.Identity, -1, found));
        Assert.Equal(1, Solids.InBox(new(1.15f, 1.15f, 0), half * 1.6f, Quaternion.Identity, -1, found));
    }

    sealed class Animal : Component, IAreaEnter, IAreaExit
    {
        public readonly List<string> Heard = [];
        public void OnAreaEnter(Area other) => Heard.Add("+" + other.Name);
        public void OnAreaExit(Area other) => Heard.Add("-" + other.Name);
    }

    [Fact]
    public void A_trigger_hears_who_comes_and_goes()
    {
        var beach = Make<BoxArea>("Beach", 0, 0);
        beach.Size = new(10, 10);
        var crab = Make<CircleArea>("Crab", 0, 0);
        crab.IsTrigger = true;
        var animal = crab.GameObject.AddComponent<Animal>();
        Frame.Run(0.1);
        crab.Transform.Position = new(8, 0, 0);
        Frame.Run(0.1);
        // The beach ends at x = 5: the crab's centre is outside, but its circle still overlaps.
        crab.Transform.Position = new(5.2f, 0, 0);
        Frame.Run(0.1);
        // Switching an area off counts as leaving it.
        beach.GameObject.SetActive(false);
        Frame.Run(0.1);
        Assert.Equal(["+Beach", "-Beach", "+Beach", "-Beach"], animal.Heard);
    }
}
