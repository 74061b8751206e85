/*
 * Gives random numbers that the seed text alone decides. All methods draw from one sequence, so
 * the order of calls matters: one call more changes everything after it.
 */
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Chance for drawings: no two planks alike, yet the same ones in every build.</summary>
sealed class Dice(string seed)
{
    /// <summary>
    /// Summed by hand because string.GetHashCode differs from run to run; "ab" gives (17 * 31 + 97)
    /// * 31 + 98 = 19442.
    /// </summary>
    readonly Random random = new(seed.Aggregate(17, (sum, letter) => sum * 31 + letter));

    public float Between(float a, float b) => a + (b - a) * random.NextSingle();

    public bool Chance(float share) => random.NextSingle() < share;

    /// <summary>
    /// A single list is itself the choices.
    /// </summary>
    public object Pick(params object[] choices) => choices is [List<object> list] ? list[random.Next(list.Count)] : choices[random.Next(choices.Length)];

    public SKColor Vary(SKColor c, float t = .1f) => Tones.Tone(c, Between(-t, t));

    /// <summary>The outline of a stain or a hole.</summary>
    public string Ragged(float x, float y, float rx, float ry, int n = 14) => Sums.Outline(Rim(x, y, rx, ry, n, .68f, 1.05f));

    /// <summary>
    /// Points go round in even steps of angle; only their reach varies.
    /// </summary>
    internal List<SKPoint> Rim(float x, float y, float rx, float ry, int n, float least, float most)
    {
        var points = new List<SKPoint>();
        for (int i = 0; i < n; i++)
        {
            float reach = Between(least, most);
            points.Add(new(x + rx * reach * Sums.Cos(i * 360f / n), y + ry * reach * Sums.Sin(i * 360f / n)));
        }
        return points;
    }
}
