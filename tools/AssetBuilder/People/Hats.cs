/*
 * Draws the hat of a person as markup, picked by its kind, in one or two colours of that person.
 * Faces adds it as the last layer of the head, both from the front and from behind. Ribbon, Cap,
 * Captain and Flower differ between the two views; the rest look the same. Within a hat the order
 * of the pieces decides what covers what, so they cannot be swapped freely.
 */
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>What people wear on their heads, around the middle of the skull.</summary>
static class Hats
{
    /// <summary>
    /// No hat gives an empty string, so callers can append the result without a test. Flower
    /// changes sides with the view, from -40 to 30, because it sits on one side of the head.
    /// </summary>
    internal static string Draw(Person p, bool back) => p.Hat switch
    {
        Hat.Ribbon => Ribbon(p.HatColour, back),
        Hat.Toque => Toque(p.HatColour),
        Hat.Helmet => Helmet(p.HatColour),
        Hat.Cap => Cap(p.HatColour, back),
        Hat.Straw => Straw(p.HatColour, p.Trim),
        Hat.Beret => Line("M-8-68l-2-8", p.HatColour, 5) + Solid("M-52-20C-76-30-62-66-10-70C30-72 62-54 50-32Q0-42-52-20Z", p.HatColour, 5),
        Hat.Bowler => Bowler(p.HatColour, p.Trim),
        Hat.Captain => Captain(p.HatColour, back),
        Hat.Kerchief => Kerchief(p.HatColour),
        Hat.Beanie => Beanie(p.HatColour),
        Hat.Pillbox => At(-8, -54, Solid("M-27 4L-25-20Q0-30 25-20L27 4Q0-4-27 4Z", p.HatColour) + Line("M-25-3Q0-11 25-3", Gold, 3.5), turn: -12),
        Hat.Flower => At(back ? 30 : -40, -34, Blossom(p.HatColour), 1.7),
        _ => "",
    };

    /// <summary>
    /// Five petals over 288 degrees stand 72 apart, so the last does not land on the first. The
    /// gold middle covers their inner ends.
    /// </summary>
    internal static string Blossom(string colour) => Curls(colour, 6.5, 6.5, 0, 0, 288, 5, 5) + Oval(0, 0, 4, 4, Gold);

    static string Spots(params double[] points) => Dots(1.9, White, 0.9, points);

    /// <summary>
    /// Both loops start at 0, where the knot hides their tips; callers can therefore turn and scale
    /// the bow around its knot. The spots are set by hand on the loops and must move with them.
    /// </summary>
    static string Bow(string c)
        => Solid("M0 0C-8-20-28-22-30-10C-31 2-14 6 0 0Z", c, 2) + Solid("M0 0C4-22 24-28 29-17C33-5 14 4 0 0Z", c, 2)
            + Line("M-4-3L-13-7M4-4L12-10", Tone(c, -0.45), 1.6) + Soft(Oval(0, -1, 6.5, 6.5, Lit(c)), 2) + Spots(-22, -11, -19, -2, 21, -17, 21, -7, 13, -16);

    /// <summary>
    /// From the front the band runs over the crown to the near side; from behind it is on the other
    /// side, and the bow is turned less.
    /// </summary>
    static string Ribbon(string c, bool back) => back
        ? Solid("M35 2C40-30 22-54-8-60Q2-62 10-60C34-50 47-26 42 2Z", c, 2) + Spots(39, -14, 33, -33, 20, -49) + At(-10, -34, Bow(c), turn: -8)
        : Solid("M-54 8C-60-38-24-64 14-61C24-60 32-56 38-51C0-60-46-42-46 8Z", c, 2) + Spots(-50, -14, -45, -29, -8, -55, 6, -57, 20, -56.5)
            + At(-28, -51, Bow(c), turn: -24);

    /// <summary>
    /// The puffs and the box are rounded together to look like one piece of cloth. The band comes
    /// last and hides their lower edge.
    /// </summary>
    static string Toque(string c)
        => Soft(Dots(23, c, 1, -34, -72, 34, -72, -12, -84, 14, -84) + Box(-40, -76, 80, 34, 6, c), 5)
            + Line("M-22-56q-5-10-3-22M2-58v-24M24-56q5-10 3-22", "#e6cdb4", 2) + Solid("M-49-47Q0-62 48-48L53-27Q54-23 49-24Q0-38-49-20Q-55-19-54-24Z", c);

    /// <summary>
    /// The brim is laid over the feet of both dome and ridge.
    /// </summary>
    static string Helmet(string c)
        => Solid("M-55-20C-58-54-30-70 0-70S56-54 54-24Q0-36-55-20Z", c, 5) + Solid("M-4-72Q8-76 16-71Q26-54 25-31L7-32Q8-54-4-72Z", Tone(c, 0.2), 2)
            + Solid("M-58-22Q-4-42 54-30C70-27 72-18 62-17Q10-30-54-14C-60-14-61-20-58-22Z", Tone(c, -0.06), 2) + Line("M-42-42Q-36-56-20-61", White, 4, 0.6);

    static string Cap(string c, bool back)
    {
        string peak = Solid("M-4-30C20-44 66-40 76-24C70-14 30-26-4-25Z", Tone(c, -0.2), 2);
        string dome = Solid("M-55-14C-60-50-30-66 0-66S54-50 52-28Q0-36-55-14Z", c, 4) + Line("M-2-64Q-20-50-20-28", Tone(c, -0.3), 1.5)
            + Oval(-2, -66, 6, 3, Tone(c, -0.2));
        // From behind, the dome hides the root of the peak; from the front, the peak lies over the
        // dome and the badge.
        return back ? peak + dome : dome + Oval(18, -47, 7, 7.5, Cream) + peak;
    }

    /// <summary>
    /// Brim, crown, band: the band covers the seam between the first two.
    /// </summary>
    static string Straw(string c, string band)
        => At(0, -2, Solid("M-80-16C-78-40 70-52 80-30C84-16 50-28 4-26S-80 2-80-16Z", c) + Solid("M-46-30C-50-82 44-86 44-38Q0-42-46-30Z", c, 4)
            + Solid("M-46-42Q0-54 43-49L45-37Q0-42-47-29Z", band, 2) + At(-32, -40, Blossom(White)));

    /// <summary>
    /// Here the brim comes after the band, unlike in Straw, because its curled edge rises in front
    /// of the crown.
    /// </summary>
    static string Bowler(string c, string band)
        => Solid("M-47-32C-52-94 48-98 46-38Q0-44-47-32Z", c, 5) + Solid("M-47-45Q0-57 45-51L46-38Q0-44-48-31Z", band, 2)
            + Solid("M-66-30Q-62-35-50-32Q0-46 50-39Q62-43 65-38C64-24 44-30 2-29S-62-10-66-30Z", c, 2) + Line("M-30-60Q-24-72-10-75", White, 3.5, 0.3);

    static string Captain(string c, bool back)
    {
        const string Navy = "#434a7e";
        string peak = Solid("M-22-28C10-42 56-40 66-24C56-14 20-24-22-24Z", Tone(Navy, -0.3), 2);
        string crown = Solid("M-52-36C-76-52-50-70 4-76C50-80 72-62 50-44Z", c, 4) + Solid("M-53-38Q0-54 50-46L52-29Q0-38-54-18Z", Navy, 2);
        // The band and peak are navy whatever the hat's colour, which tints the crown alone. Cord
        // and badge are for the front.
        return back ? peak + crown : crown + peak + Line("M-18-33Q16-41 48-35", Gold, 2.5) + Oval(18, -55, 7, 7, Lit(Gold));
    }

    /// <summary>
    /// The bow goes first, so the cloth covers part of it and it seems tied underneath.
    /// </summary>
    static string Kerchief(string c)
        => At(-52, -4, Bow(c), 0.8, -110) + Solid("M-56 0C-64-44-34-65 0-65S58-48 54-20C30-44-26-40-56 0Z", c, 4)
            + Spots(-44, -26, -30, -44, -12, -41, -8, -56, 12, -46, 26, -54, 38, -40);

    /// <summary>
    /// The bobble reaches down to -68 and the dome up to -74, so the dome covers its foot and no
    /// gap opens.
    /// </summary>
    static string Beanie(string c)
        => Soft(Oval(-6, -80, 12, 12, Cream)) + Solid("M-53-24C-56-58-30-74 0-74S54-58 51-30Z", c, 5)
            + Solid("M-55-32Q0-54 52-40Q58-30 53-22Q0-36-54-12Q-60-20-55-32Z", Tone(c, 0.2), 2)
            + Line("M-40-33l2 10M-22-38l1 10M-3-41v10M16-42v10M35-40l-1 10", Tone(c, -0.2), 1.6);
}
