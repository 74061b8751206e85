/*
 * Draws solid-looking bodies as flat shapes through one pen. Box and Cylinder get their footprint
 * from Rounded and Prism from a convex hull, and all three end in Raise, which projects that
 * footprint at two heights and paints the sides, then the top. The other bodies are built from
 * ellipses, paths and strokes. What is painted later covers what came earlier, so the order of the
 * pen calls is what makes a body look solid.
 */
using SkiaSharp;
using static AssetBuilder.Town.Tones;
using static System.FormattableString;

namespace AssetBuilder.Town;

/// <summary>Bodies, lit from the upper left. Each stands around the origin.</summary>
sealed class Solids(Pen pen)
{
    /// <summary>
    /// A ground circle of radius r shows as an ellipse reaching r·√2 sideways and half that up and
    /// down: radius 10 gives 14.14 by 7.07. Disc, Lathe and Hoop share this factor so that they fit
    /// on each other.
    /// </summary>
    const float Root2 = 1.414f;
    /// <summary>The tone of an upright face by where it looks: −1 left, 0 at the viewer, 1 right.</summary>
    static readonly (float Looks, float Tone)[] sideTones = [(-1.01f, -.06f), (-.71f, 0), (-.4f, .2f), (0, -.04f), (.71f, -.32f), (1.01f, -.42f)];

    public void Box(float w, float d, float z, float h, SKColor c, float r = 4, SKColor? top = null, float foot = 1, float u = 0, float v = 0)
        => pen.At(() => Raise(Rounded(w, d, r), z, h, c, top ?? c, foot), u, v);

    /// <summary>
    /// A square box whose corners are as round as they can be: Rounded trims r by .01, which leaves
    /// four quarter circles.
    /// </summary>
    public void Cylinder(float r, float z, float h, SKColor c, SKColor? top = null, float foot = 1, float u = 0, float v = 0)
        => Box(2 * r, 2 * r, z, h, c, r, top, foot, u, v);

    /// <summary>Any convex footprint of [u v] points, made `size` times as large and pulled up by h; `foot` narrows or widens its lower end.</summary>
    public void Prism(List<object> ring, float z, float h, SKColor c, SKColor? top = null, float foot = 1, float size = 1)
        => Raise(Hull.Around(ring.Select(Sums.Point).Select(point => new SKPoint(point.X * size, point.Y * size))), z, h, c, top ?? c, foot);

    public void Disc(float r, float z, Ink fill, SKColor? edge = null, float o = 1) => pen.Oval(0, -z, r * Root2, r * Root2 / 2, fill, edge, o);

    /// <summary>A turned thing (pot, barrel, dome) from radius, z, radius, z …, bottom first; `top` is what shows in its mouth.</summary>
    public void Lathe(List<object> profile, SKColor c, SKColor? top = null)
    {
        if (profile.Count < 4 || profile.Count % 2 != 0)
            throw new FormatException("a profile is [radius z radius z …]");
        // Picture y grows downwards, so z is negated.
        var right = profile.Select(Expression.Number).Chunk(2).Select(pair => new SKPoint(pair[0] * Root2, -pair[1])).ToList();
        var left = right.Select(point => new SKPoint(-point.X, point.Y)).Reverse().ToList();
        var (low, high) = (right[0], right[^1]);
        // The outline runs along the near half of the bottom rim, up the right side, back over the
        // far half of the top rim and down the left side. Smooth leaves out its first point
        // because each arc has just ended there.
        pen.Path(Invariant($"M{-low.X} {low.Y}A{low.X} {low.X / 2} 0 0 0 {low.X} {low.Y}{Smooth(right)}")
            + Invariant($"A{high.X} {high.X / 2} 0 0 0 {-high.X} {high.Y}{Smooth(left)}Z"), Inks.RoundPaint(c), c);
        // Disc multiplies by Root2 itself, so the factor already in the profile is divided out
        // again.
        Disc(high.X / Root2, -high.Y, Light(c, .35f));
        if (top is { } content)
            Disc(high.X / Root2 * .8f, -high.Y, Inks.Down(Dark(content, .25f), content));
    }

    /// <summary>
    /// Draws only the near half of the ring, from left to right through the lowest point, so it
    /// lies round the front of a body drawn before it.
    /// </summary>
    public void Hoop(float r, float z, SKColor c, float w = 2, float o = 1)
        => pen.Line(Invariant($"M{-r * Root2} {-z}a{r * Root2} {r * Root2 / 2} 0 0 0 {r * Root2 * 2} 0"), c, w, o);

    public void Tube(string d, float w, SKColor c)
    {
        // Three strokes, widest first: for w = 10 a dark rim of 11.6, the body of 10 and a light
        // streak of 5 moved by −1.6 and −1.4, towards the light.
        pen.Line(d, Dark(c, .6f), w + 1.6f, .75f);
        pen.Line(d, Dark(c, .16f), w);
        pen.Moved(() => pen.Line(d, Light(c, .16f), w * .5f), -w * .16f, -w * .14f);
    }

    public void Rod(List<object> a, List<object> b, float w, SKColor c) => Tube(Sums.Outline([Sums.Point(a), Sums.Point(b)], ""), w, c);

    public void Ball(float x, float y, float r, SKColor c) => pen.Oval(x, y, r, r, Inks.BallPaint(c), c);

    /// <summary>An upright cut-out with thickness (chair back, sign, arch). Inside, draw on its front.</summary>
    public void Slab(Action body, float side, string d, SKColor c, int thick = 4, float u = 0, float v = 0, float z = 0)
    {
        var flank = Inks.Down(Light(c, .4f), Dark(c, .3f), Dark(c, .36f));
        // Copies are stacked from the back, at offsets 4, 3, 2, 1 for a thickness of 4, and only
        // the hindmost gets an edge. A negative side looks along u, any other along v, so the
        // offset follows that axis.
        for (int i = thick; i > 0; i--)
            pen.Face(() => pen.Path(d, flank, i == thick ? c : null), side, side < 0 ? u - i : u, side < 0 ? v : v - i, z);
        pen.Face(() =>
        {
            pen.Path(d, Inks.Down(Light(c, .14f), Dark(c, .06f)), c);
            body();
        }, side, u, v, z);
    }

    /// <summary>
    /// The ring must run the way Rounded builds it, from +x towards +y. The other way round, the
    /// far sides would be taken for the near ones.
    /// </summary>
    void Raise(List<SKPoint> ring, float z, float h, SKColor c, SKColor top, float foot)
    {
        var upper = ring.ConvertAll(point => Ground.ToScreen(point.X, point.Y, z + h));
        var lower = ring.ConvertAll(point => Ground.ToScreen(point.X * foot, point.Y * foot, z));
        float left = upper.Min(point => point.X), width = upper.Max(point => point.X) - left;
        var tones = new List<(float Place, SKColor Colour)>();
        var front = new List<int>();
        for (int i = 0, before = ring.Count - 1; i < ring.Count; before = i++)
        {
            // Edges that don't run leftwards on the picture are at the back and stay hidden.
            if (upper[i].X >= upper[before].X)
                continue;
            var edge = ring[i] - ring[before];
            // The sum is the edge's direction along the diagonal, from −1 to 1. An edge along −x
            // gives −.707 and a tone near 0; one along +y gives .707 and a tone near −.32.
            var paint = Tone(c, SideTone((edge.X + edge.Y) / edge.Length / MathF.Sqrt(2)));
            // A long edge gets a stop at each end and so one flat colour with a sharp corner, the
            // .01 keeping its stops apart from its neighbour's. A short one gets a single stop in
            // its middle, so that round corners blend.
            float[] places = edge.Length > 14 ? [upper[i].X + .01f, upper[before].X - .01f] : [(upper[before].X + upper[i].X) / 2];
            tones.AddRange(places.Select(x => ((x - left) / width, paint)));
            front.AddRange([before, i]);
        }
        tones.Sort((a, b) => a.Place.CompareTo(b.Place));
        // Inner corners stand in the list twice, once for each edge they join, which does no harm
        // to the outlines drawn from it.
        front.Sort((a, b) => upper[a].X.CompareTo(upper[b].X));
        pen.Path(Sums.Outline(Hull.Around(upper.Concat(lower))), new([.. tones.Select(t => t.Colour)], [.. tones.Select(t => t.Place)], new(1, 0)), c);
        if (h > 12)
            pen.Path(Sums.Outline(front.Select(i => lower[i]).Concat(front.Select(i => lower[i] - new SKPoint(0, 4)).Reverse())), Shadow, o: .14f);
        pen.Path(Sums.Outline(upper), Inks.Down(Light(top, .3f), Light(top, .14f)));
        // The outermost two entries are dropped, so the bright rim stops short of the silhouette;
        // a single visible edge gets none.
        if (front.Count > 2)
            pen.Line(Sums.Outline(front[1..^1].Select(i => upper[i]), ""), Light(top, .7f), 1.4f, .8f);
    }

    static float SideTone(float looks)
    {
        // The outer entries lie just past ±1, so rounding can't push a direction off the table.
        // Halfway between two entries the tone is halfway too: .355 lies between 0 and .71 and
        // gives −.18.
        int next = Math.Max(1, Array.FindIndex(sideTones, entry => looks <= entry.Looks));
        var (a, b) = (sideTones[next - 1], sideTones[next]);
        return float.Lerp(a.Tone, b.Tone, (looks - a.Looks) / (b.Looks - a.Looks));
    }

    static List<SKPoint> Rounded(float w, float d, float r)
    {
        if (w <= 0 || d <= 0)
            throw new FormatException("a box needs a width and a depth");
        // A radius that is too large is cut to just under half the shorter side: a 20 by 10 box
        // asked for 8 gets 4.99.
        r = Math.Max(.01f, Math.Min(r, Math.Min(w, d) / 2 - .01f));
        var ring = new List<SKPoint>();
        for (int corner = 0; corner < 4; corner++)
            for (int step = 0; step <= 8; step++)
            {
                // Each corner takes nine points over its quarter turn, both ends included; corner
                // 1 at step 4 is 135°.
                float angle = (corner + step / 8f) * 90;
                ring.Add(new((corner is 0 or 3 ? 1 : -1) * (w / 2 - r) + r * Sums.Cos(angle), (corner < 2 ? 1 : -1) * (d / 2 - r) + r * Sums.Sin(angle)));
            }
        return ring;
    }

    /// <summary>
    /// Inner points only pull the curve, which passes through the midpoints between them: (0,0)
    /// (10,0) (10,10) gives a bend to (10,5) and a straight line to the end. Two points give just
    /// the line.
    /// </summary>
    static string Smooth(List<SKPoint> points)
        => string.Concat(points.Skip(1).Zip(points.Skip(2), (a, b) => Invariant($"Q{a.X} {a.Y} {(a.X + b.X) / 2} {(a.Y + b.Y) / 2}")))
            + Invariant($"L{points[^1].X} {points[^1].Y}");
}
