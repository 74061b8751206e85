/*
 * Draws the parts of arms and legs for one person and one side of the body, each as separate
 * markup to be hung from its joint. The constructor settles girth and colours, and most parts are
 * then made by Sausage. Lengths come from Skeleton, so the drawing matches the joints. Adjoining
 * parts share a radius where they meet: 7.8 or 6.8 at the elbow and 0.9 of the leg radius at the
 * knee. Changing one side of a pair means changing the other.
 */
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>Arms and legs, each hanging down from its joint at 0. Their round ends overlap, so that no bend opens a gap.</summary>
/// <param name="isFlat">For a whole arm that is rounded as one afterwards.</param>
sealed class Limbs(Person p, bool isFar, bool isFlat = false)
{
    readonly double thick = p.Build switch { Build.Slim => 0.92, Build.Broad => 1.2, Build.Round => 1.15, _ => 1 };
    /// <summary>
    /// The far limbs are slightly darker, which sets them apart from the near ones.
    /// </summary>
    readonly string sleeve = Tone(p.Top, isFar ? -0.08 : 0);
    /// <summary>
    /// With a skirt the legs are bare, so they take the skin colour and a smaller radius.
    /// </summary>
    readonly string leg = Tone(p.Skirt ? p.Skin : p.Bottom, isFar ? -0.1 : 0);
    readonly double legRadius = p.Skirt ? 8 : 10.5;

    /// <summary>How far apart clothes, shoulders and hips are set.</summary>
    internal static double WidthOf(Person p) => p.Build switch { Build.Slim => 0.95, Build.Straight => 1.05, _ => 1.3 };

    /// <summary>
    /// A bare arm is skin for its whole length, with a wider sleeve of 13 laid over its top and a
    /// hem across the sleeve's end.
    /// </summary>
    internal string UpperArm() => !p.BareArms
        ? Sausage(Skeleton.UpperArm, 8.8, 7.8, sleeve)
        : Sausage(Skeleton.UpperArm, 7.6, 6.8, p.Skin) + Sausage(13, 9.6, 9.2, sleeve, isCut: true)
            + Line($"M{-7.8 * thick:0.#} 13q{7.8 * thick:0.#} 4 {15.6 * thick:0.#} 0", p.Outfit == Outfit.Apron ? Cream : Tone(sleeve, 0.3), 4);

    /// <summary>
    /// The sleeve stops 3 short of the wrist, and the cuff runs from 5 before it to 1 past it,
    /// covering the cut.
    /// </summary>
    internal string Forearm() => p.BareArms
        ? Sausage(Skeleton.Forearm, 6.8, 5.2, p.Skin)
        : Sausage(Skeleton.Forearm - 3, 7.8, 7.2, sleeve, isCut: true)
            + Box(-7.6 * thick, Skeleton.Forearm - 5, 15.2 * thick, 6, 2.5, p.Outfit == Outfit.Jacket ? Cream : Tone(sleeve, 0.35));

    internal string Thigh() => Sausage(Skeleton.Thigh, legRadius, legRadius * 0.9, leg);
    internal string Shin() => Sausage(Skeleton.Shin - 2, legRadius * 0.9, legRadius * 0.76, leg, isCut: true);

    /// <summary>Fingers down, thumb to the right.</summary>
    internal string Hand(HandShape shape)
    {
        var (fingers, creases) = shape switch
        {
            HandShape.Open => ("M-5 8L-9 15.5M-2 9L-3.5 19M1.5 9L2.5 19.5M4 8L7.5 17M4 4L11.5 7", "M-2 7q3 0 5-3"),
            HandShape.Fist => ("M-5 7v5.5M-1.5 7v7M2 7v7M5 7v5.5M4 3L8 8", "M-3.3 11v4M.3 11v4.5M3.7 11v4"),
            HandShape.Point => ("M-5 7v4M-1.7 7v5M1.5 7v5.5M5 5L7.5 20", "M-3.4 9.5v3.5M0 10v4M3.5 10.5v3"),
            _ => ("M-4.5 8L-4 14.5M-.5 8L0 16M3 8L3.8 15M4 4L9 9", "M-2 12.5v4M2 12.5v4"),
        };
        string art = Fill("M-5-1H5L7.2 8H-7.2Z", p.Skin) + Oval(0, 7, 7.1, 6.5, p.Skin) + Line(fingers, p.Skin, 4.7);
        // The square root lets hands grow less than limbs: 1.2 gives about 1.1. Flat hands skip
        // the rounding, which comes later for the whole arm.
        return At(0, 0, (isFlat ? art : Soft(art, 1)) + Line(creases, Tone(p.Skin, -0.4), 0.8, 0.8), Math.Sqrt(thick));
    }

    internal string Shoe(bool back)
    {
        string d = back ? "M-9-3C-12 4-11 11-3 12C5 12 16 6 18 1C19-5 12-7 6-5Z" : "M-8-4C-11 2-11 8-6 10C0 13 11 16 17 13C22 9 17 1 7-4Q0 0-8-4Z";
        // The dark copy 2.4 lower shows below the shoe as its sole.
        return At(0, 2.4, Fill(d, Tone(p.Shoes, -0.6))) + Solid(d, p.Shoes, 2) + (back ? "" : Line("M8 2q5 2 7 5", White, 2, 0.4));
    }

    /// <summary>Its shade runs across only, so that no seam shows where two of them overlap.</summary>
    string Sausage(double length, double from, double to, string colour, bool isCut = false)
    {
        (from, to) = (Math.Round(from * thick, 1), Math.Round(to * thick, 1));
        string fill = isFlat ? colour : RampAcross(Tone(colour, -0.13), Tone(colour, 0.1), colour, Tone(colour, -0.24));
        // A round end is a half circle that reaches past the length by its radius, and so fills
        // the bend with the next part. A cut end bulges by 2.5 only, for places that a cuff, hem
        // or shoe finishes.
        string end = isCut ? $"q{-to} 5 {-2 * to} 0" : $"a{to} {to} 0 0 1 {-2 * to} 0";
        return Fill($"M{-from} 0a{from} {from} 0 0 1 {2 * from} 0L{to} {length}{end}Z", fill);
    }
}
