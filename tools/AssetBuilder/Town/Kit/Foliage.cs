/*
 * Draws leaves and leafy balls with the pen, taking its chances from the dice. Clump lays a dark
 * copy of its outline a little lower, the shaded ball over it, and then scatters leaves coloured
 * by where they sit.
 */
using SkiaSharp;
using static AssetBuilder.Town.Tones;
using static System.FormattableString;

namespace AssetBuilder.Town;

/// <summary>What all plants are made of.</summary>
sealed class Foliage(Pen pen, Dice dice)
{
    /// <summary>
    /// The path is 20 high with its stem at the origin, so a size of 10 halves it.
    /// </summary>
    public void Leaf(float x, float y, float size, float turn, SKColor c, bool vein = false) => pen.Moved(() =>
    {
        pen.Path("M0 0C-9 -5 -7 -15 0 -20C7 -15 9 -5 0 0", c);
        if (vein)
            pen.Path("M0 0C9 -5 7 -15 0 -20Z", Dark(c, .25f));
    }, x, y, turn, size / 20);

    /// <summary>A scalloped ball, cool below, with leaves that catch the light.</summary>
    public void Clump(float x, float y, float r, SKColor c)
    {
        bool isGreen = c.Green > c.Red;
        var deep = Mix(Dark(c, .3f), new(isGreen ? 0xFF1C6B58 : 0xFFC0487C), isGreen ? .4f : .2f);
        var bright = Mix(Light(c, .25f), isGreen ? new(0xFFF4F470) : White, .3f);
        // A radius of 30 gives 12 scallops, one of 10 the least, 8.
        int bays = Math.Max(8, (int)(r / 2.4f));
        var rim = dice.Rim(x, y, r, r * .86f, bays, .92f, 1.04f);
        float bend = r * 3.5f / bays;
        // Starts at the last point, so that the arcs close the ring.
        var outline = Invariant($"M{rim[^1].X} {rim[^1].Y}") + string.Concat(rim.Select(point => Invariant($"A{bend} {bend} 0 0 1 {point.X} {point.Y}")));
        pen.Moved(() => pen.Path(outline, Dark(deep, .12f)), r * .03f, r * .08f);
        pen.Path(outline, new([bright, c, deep], null, new(.36f, .2f), .85f));
        for (int left = (int)(r * r / 38) + 3; left > 0; left--)
        {
            // The root spreads leaves evenly over the area instead of crowding the middle.
            float angle = dice.Between(0, 360), reach = MathF.Sqrt(dice.Between(.02f, .8f));
            float dx = reach * Sums.Cos(angle), dy = reach * Sums.Sin(angle);
            // Light comes from the upper left: dx and dy of -.5 give .95 before chance.
            float lit = Math.Clamp(.5f - dx * .3f - dy * .6f + dice.Between(-.15f, .15f), 0, 1);
            Leaf(x + dx * r, y + dy * r * .8f - 3, dice.Between(7, 10), 180 - dx * 70 + dice.Between(-25, 25),
                lit < .5f ? Mix(deep, c, lit * 1.2f + .4f) : Mix(c, Light(bright, .2f), lit * 2 - 1));
        }
    }
}
