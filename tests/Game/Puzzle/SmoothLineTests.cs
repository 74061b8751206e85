/*
 * Checks two drawing helpers without a level: the curve that DrawLinePanel hands to its
 * LineRenderer, and ReverseLetterAlpha, which sets an image's alpha from another's.
 */
namespace Tests;

public sealed class SmoothLineTests : World
{
    /// <summary>Two points are joined straight; more make a curve that leads through all of them.</summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 44)]
    [InlineData(5, 88)]
    public void A_line_leads_through_its_points(int count, int drawn)
    {
        var thing = new GameObject("Line");
        var line = thing.AddComponent<LineRenderer>();
        var panel = thing.AddComponent<DrawLinePanel>();
        // A zigzag with steps of 100 and heights of 0 and 80. Each gap of a curve gives 22 points:
        // 2 * 22 = 44 and 4 * 22 = 88.
        List<Vector3> points = [.. Enumerable.Range(0, count).Select(i => new Vector3(i * 100, i % 2 * 80, 0))];
        panel.SetDraw(points);
        Assert.Equal(drawn, line.Points.Count);
        Assert.All(points, point => Assert.Contains(line.Points, at => Vector3.Distance(at, point) < 0.01f));
        // CalculateJ is the factorial, with 1 for zero.
        Assert.Equal([1, 1, 120], new[] { 0, 1, 5 }.Select(panel.CalculateJ));
        Assert.Null(panel.GetDrawBezirPoints([points[0]], 20));
    }

    [Fact]
    public void A_picture_comes_as_another_one_goes()
    {
        var (own, other) = (new GameObject("Own").AddComponent<Image>(), new GameObject("Other").AddComponent<Image>());
        own.GameObject.AddComponent<ReverseLetterAlpha>().TargetImage = other;
        other.Color = Color.White.WithAlpha(0.25f);
        Frame.Tick();
        // The alpha is what the other image lacks: 1 - 0.25 = 0.75.
        Assert.Equal(0.75f, own.Color.A);
    }
}
