/*
 * Draws hair as markup for three places: what hangs behind the body, what lies on the skull in
 * front, and the whole head of hair from behind. The table of cuts supplies the shapes, and each
 * method adds shadows, strands and gloss in the person's hair colour. Curls has no entry there and
 * is composed of ovals and rings of curls, so it must be handled before any lookup. Faces places
 * OnTop over the bare skull and FromBehind over the back of the head.
 */
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>Hair, around the middle of the skull.</summary>
static class Hairdos
{
    /// <param name="Hanging">What hangs behind the body.</param>
    /// <param name="Locks">What lies on the skull, the lowest first.</param>
    /// <param name="Nape">How low it ends, seen from behind.</param>
    sealed record Cut(string[] Hanging, string[] Locks, string Strands, int Nape);

    /// <summary>From the ear over the crown to the far temple, for full and for short hair.</summary>
    const string Full = "M-42 14C-50 8-55 2-56-10C-58-42-34-61 0-61S57-43 55-12C54-2 52 5 46.5 12";
    /// <summary>
    /// Like Full, this outline stops at the far temple without a Z. Each lock that starts with it
    /// goes on from (47.5, 3) with its own hairline back to the ear and closes there, so moving the
    /// end point bends the hairlines of all short cuts.
    /// </summary>
    const string Crop = "M-41 12L-46 6C-52 0-53-8-53-16C-53-44-30-57 0-57S52-42 52-16C52-8 50-2 47.5 3";

    /// <summary>
    /// Every style but Curls needs an entry. The number and order of shapes carry meaning:
    /// FromBehind takes the second lock of Quiff as its forelock, the two Hanging shapes of Bunches
    /// as far and near, and a lone Hanging shape as a tail to move to the back.
    /// </summary>
    static readonly Dictionary<HairStyle, Cut> cuts = new()
    {
        [HairStyle.Ponytail] = new(["M-30-50C-44-74-84-66-88-30C-90-8-78 4-80 20C-81 28-86 32-91 33C-82 48-54 44-50 18C-48-4-40-30-30-50Z"],
            [
                Full + "C46-8 38-26 22-34C0-34-28-26-35-10C-38-2-40 6-42 14Z",
                "M19-41C38-48 57-30 54-4C53 6 50 16 45 22C48-2 38-24 21-32Z",
                "M24-40C22-26 6-17-12-17C-8-19-5-22-4-25C-14-17-26-14-35-11C-39-2-40 10-37 22C-48 12-54-8-48-26C-40-50 4-58 24-40Z",
            ],
            "M16-36Q8-28-4-25M6-36Q-18-32-36-17M29-33Q42-24 47-8", 34),
        [HairStyle.Bob] = new(["M-54-20C-64 4-68 30-56 44C-44 54 44 54 55 42C66 28 62 2 53-20Z"],
            [Full + "C47-2 46-10 43-18Q28-21 20-21L17-30L13-21Q-14-22-33-16C-38 4-38 28-28 47C-46 52-62 42-62 20C-62 8-58-2-56-10Z"],
            "M-8-50Q-20-38-21-24M28-48Q36-38 36-26M-44-20Q-54 10-46 36", 50),
        [HairStyle.Long] = new(["M-54-24C-66 0-58 16-68 38C-76 58-62 78-42 76H38C58 78 70 58 63 38C56 18 64 0 53-24Z"],
            [Full + "C44-8 24-18 12-36C0-20-26-16-35-6C-42 10-34 26-34 42C-34 54-40 62-48 66C-44 52-62 44-60 22C-59 8-57 0-56-10Z"],
            "M12-38Q10-50 6-58M2-42Q-24-36-44-14Q-52 8-46 32M22-42Q40-32 48-14", 72),
        [HairStyle.Bun] = new(["M-34-64C-36-80-24-88-10-88S16-78 14-63C12-50 0-45-11-45S-32-51-34-64Z"],
            [Full + "C46-10 40-24 14-35C0-22-24-24-35-10C-38-2-40 6-42 14Z"],
            "M14-37Q12-50 6-58M4-44Q-26-42-44-16M24-44Q42-36 49-18", 32),
        [HairStyle.Buns] = new(
            ["M-57-56C-59-72-47-80-36-79S-16-70-18-54C-20-42-30-37-39-38S-56-46-57-56Z", "M20-60C20-74 31-81 41-79S58-67 56-54C54-43 45-38 36-40S20-50 20-60Z"],
            [Full + "C46-6 44-16 39-24Q30-20 22-24L14-36Q8-22-8-19L-10-27Q-20-15-34-14C-38-4-40 6-42 14Z"],
            "M12-56Q-14-48-26-28M14-56Q32-46 40-30M13-58V-40", 32),
        [HairStyle.Braid] = new(["M-50 8C-64 14-64 30-56 36C-66 44-62 58-55 61C-62 68-58 78-53 81C-60 88-58 96-52 101C-44 96-42 88-47 81"
                + "C-39 77-38 67-43 61C-34 56-33 44-39 37C-30 30-30 16-38 8Z"],
            [Full + "C46-6 32-20 10-36C0-20-24-20-35-8C-38-2-40 6-42 14Z"],
            "M10-38Q9-50 5-58M0-42Q-26-38-44-14M20-42Q40-32 48-14", 34),
        [HairStyle.Bunches] = new(
            ["M-46-6C-70-14-86 10-80 32C-78 42-72 48-64 50C-66 38-50 34-46 14Z", "M46-8C68-16 82 8 77 28C75 38 70 44 62 46C64 34 50 30 46 12Z"],
            [Full + "C47-4 44-14 38-22Q32-18 26-19L22-28Q14-18 2-19L0-27Q-14-15-33-16C-38-6-40 6-42 14Z"],
            "M8-56Q-14-48-24-28M14-56Q32-46 37-32", 32),
        [HairStyle.Quiff] = new([],
            [
                Crop + "C46-10 44-20 38-28C16-34-12-32-30-26C-36-18-35-4-36 12Z",
                "M-32-32C-42-50-20-68 8-68C22-68 34-72 42-77C48-70 47-64 45-60C52-60 56-62 59-64C62-40 44-24 20-25C2-26-16-36-32-32Z",
            ],
            "M-18-43Q6-50 22-42Q38-38 49-47M0-58Q20-54 36-62", 26),
        [HairStyle.Tousled] = new([],
            [
                Crop + "C46-6 44-14 40-20Q34-20 30-27Q20-17 8-19Q12-23 12-28Q-2-17-18-19Q-14-23-14-27Q-22-20-32-19C-36-10-35 2-37 12Z"
                    + "M-10-55Q-14-68-6-73Q-3-64 4-62Q6-70 16-70Q12-62 16-54Z",
            ],
            "M-6-48Q-20-44-28-32M14-48Q28-44 35-34", 26),
        [HairStyle.Short] = new([], [Crop + "C46-10 44-20 38-28C16-35-12-34-30-27C-36-18-35-4-36 12Z"], "", 26),
        [HairStyle.Bald] = new([],
            [
                "M-39 10C-48 12-58 6-56-3C-64-8-61-19-54-20C-55-30-43-35-38-29C-30-26-32-17-36-14C-32-6-35 4-39 10Z",
                "M41-29C48-34 56-27 54-20C60-16 59-8 54-6C55 0 51 4 47 3C47-10 45-20 41-29Z",
            ],
            "", 0),
    };

    /// <summary>What hangs behind the body, seen from the front.</summary>
    internal static string Hanging(Person p) => p.Style == HairStyle.Curls ? Cloud(p) : Hanging(p, -0.14);

    /// <summary>What lies on the head, seen from the front.</summary>
    internal static string OnTop(Person p)
    {
        // Two rings of different height and radius overlap, so the fringe has no gaps; they are
        // rounded together as one mass.
        if (p.Style == HairStyle.Curls)
            return Soft(Curls(p.Hair, 44, 38, -2, 186, 345, 8, 12.5) + Curls(p.Hair, 46, 40, -12, 190, 345, 8, 13), 2) + CurlMarks(p);
        var cut = cuts[p.Style];
        // The locks of Ponytail sweep in different directions, so it has two highlights of its own
        // in place of the common arc.
        string gloss = p.Style != HairStyle.Ponytail ? Gloss(p)
            : Fill("M-28-30Q-14-44 8-42Q-12-39-28-30ZM33-38Q44-33 48-22Q42-31 33-38Z", Tone(p.Hair, 0.5), 0.85);
        // The shadow is the locks themselves, 3.5 lower and clipped to the skull so that it falls
        // on skin alone. They are joined into one path because separate half-transparent fills
        // would darken where they overlap. The real locks follow in table order, then strands and
        // gloss.
        return Inside(Faces.Outline(p), At(0, 3.5, Fill(string.Concat(cut.Locks), Tone(p.Skin, -0.45), 0.4)))
            + string.Concat(cut.Locks.Select(d => Solid(d, p.Hair))) + Line(cut.Strands, Dark(p), 1.5, 0.5) + gloss;
    }

    internal static string FromBehind(Person p)
    {
        string c = p.Hair;
        if (p.Style == HairStyle.Curls)
            return Soft(Oval(-2, 14, 44, 28, c) + Curls(c, 38, 22, 10, 20, 160, 6, 14)) + Cloud(p) + CurlMarks(p);
        // Baldness is settled before the nape is used, leaving a fringe of hair around a bare
        // crown.
        if (p.Style == HairStyle.Bald)
            return Soft(Fill("M-52-22C-30-6 12-8 38-26C46-14 40-4 32 4C30 40-46 48-52-22Z", c) + Curls(c, 45, 34, -6, 100, 200, 6, 10))
                + Line("M-30 0l2 16M-10 2v18M10 0l-2 16", Tone(c, -0.2), 1.6);
        var cut = cuts[p.Style];
        int low = cut.Nape;
        // Loose hair is one sheet whose hem hangs on the nape: for Bob, with 50, the sides end at
        // 34 and 30; for Long, with 72, at 56 and 52. The strand lines use the same value and so
        // grow with it.
        if (p.Style is HairStyle.Bob or HairStyle.Long)
            return Solid($"M-56-10C-58-42-34-61 0-61S57-43 54-12C52 6 44 14 48 {low - 16}Q46 {low} 26 {low - 3}Q10 {low + 8}-8 {low}"
                    + $"Q-26 {low + 6}-38 {low - 4}Q-58 {low - 2}-61 {low - 20}C-64 {low - 34}-57 10-56-10Z", c, 5)
                + Line($"M-14-44Q-44-10-38 {low - 12}M-6-40Q-14 0-8 {low - 6}M6-42Q28-10 24 {low - 10}", Dark(p), 1.6, 0.5) + Gloss(p);
        // The right edge turns in from (44, -1) to (28, 14) to leave room for the ear that
        // Faces.Back adds. The path is kept apart because it also clips the shadow of a tail.
        string mass = $"M-54-10C-57-42-34-60 0-60S56-43 53-14C52-8 48-3 44-1C34-6 27 2 28 14C24 {low + 6} 2 {low + 10}-12 {low + 9}C-38 {low + 6}-53 16-54-10Z";
        // The forelock of Quiff goes under the mass, so it shows just where it rises above the
        // crown.
        string art = (p.Style == HairStyle.Quiff ? Solid(cut.Locks[1], c) : "") + Solid(mass, c, 5)
            + Line("M44-20Q24-38-2-36M22 2Q16-18-6-28M2 24Q2 0-12-22M-34 14Q-38-6-24-26", Tone(c, 0.2), 2, 0.6) + Gloss(p);
        // One bunch lies behind the head and is darker; the other is shifted inwards over the
        // mass, with its tie on top.
        if (p.Style == HairStyle.Bunches)
            return Solid(cut.Hanging[0], Tone(c, -0.14), 5) + art + At(-14, -4, Solid(cut.Hanging[1], c, 5)) + Oval(35, -2, 5, 9, p.Trim);
        if (p.Style == HairStyle.Buns)
            return string.Concat(cut.Hanging.Select(d => At(0, 2, Solid(d, c, 5)))) + BunMarks(p) + art;
        // Quiff, Tousled and Short have nothing hanging and end here; Ponytail, Bun and Braid have
        // exactly one shape and go on.
        if (cut.Hanging is not [var tail])
            return art;
        // Tails are drawn for the front view, so they are moved to the back of the head: the root
        // of Ponytail goes from (-30, -50) to (-8, -30).
        var (x, y) = p.Style switch { HairStyle.Ponytail => (22, 20), HairStyle.Braid => (36, 4), _ => (-4, 18) };
        // The shadow lies 3 right and 4 down of the tail and is clipped to the mass, so none falls
        // beside the head. The tail is lighter here than from the front, where it is behind
        // everything.
        return art + Inside(mass, At(x + 3, y + 4, Fill(tail, Dark(p), 0.6))) + At(x, y, Hanging(p, 0.06));
    }

    /// <summary>
    /// The switch binds tighter than the plus, so its marks are added after the shapes. They use
    /// the same coordinates, which is why callers move the joined string and not its parts.
    /// </summary>
    static string Hanging(Person p, double light) => string.Concat(cuts[p.Style].Hanging.Select(d => Solid(d, Tone(p.Hair, light), 5))) + p.Style switch
    {
        HairStyle.Ponytail => Line("M-52-54Q-78-46-74-14Q-68 14-72 30M-54-36Q-64-20-60 10", Dark(p), 1.6, 0.55)
            + Line("M-62-57Q-78-50-81-32", Tone(p.Hair, 0.4), 3.4, 0.7),
        HairStyle.Bun => Line("M-25-62Q-24-78-8-79M-14-56Q-14-70 4-71", Dark(p), 1.5, 0.5) + Line("M-28-73q4-8 12-10", Tone(p.Hair, 0.4), 2.6, 0.6),
        HairStyle.Buns => BunMarks(p),
        HairStyle.Braid => Line("M-56 36q9 3 16 10M-55 61q7 1 12 7", Dark(p), 1.6, 0.6) + Oval(-50, 81, 6.5, 3.5, p.Trim),
        _ => "",
    };

    /// <summary>
    /// Shared by both views; the ties at the foot of the buns are drawn last to cover where they
    /// meet the head.
    /// </summary>
    static string BunMarks(Person p)
        => Line("M-48-52Q-48-68-34-70M-38-46Q-40-58-28-62M30-50Q28-66 42-69M38-46Q38-58 50-60", Dark(p), 1.5, 0.5)
            + Line("M-50-64q4-8 12-9M28-68q4-6 11-6", Tone(p.Hair, 0.4), 2.6, 0.6) + Oval(-30, -41, 10, 4, p.Trim) + Oval(32, -42, 10, 4, p.Trim);

    static string Dark(Person p) => Tone(p.Hair, -0.4);
    /// <summary>
    /// The ring runs from 135 to 400 degrees, past a full turn to 40, which leaves it open at the
    /// bottom, where the oval alone shows.
    /// </summary>
    static string Cloud(Person p) => Soft(Oval(0, -18, 56, 52, p.Hair) + Curls(p.Hair, 53, 47, -18, 135, 400, 12, 17), 5);
    static string CurlMarks(Person p) => Line("M-44-48q4-9 13-8M-14-66q7-6 14-2M24-62q9-1 13 6M-60-16q0-8 6-11", Tone(p.Hair, 0.22), 3);

    /// <summary>
    /// A hat would cover the shine and a bald head has no hair there, so both get none.
    /// </summary>
    static string Gloss(Person p)
        => p.Style == HairStyle.Bald || p.Hat != Hat.None ? "" : Line("M-38-36Q-28-49-10-51M-2-52h4", Tone(p.Hair, 0.42), 3.6, 0.65);
}
