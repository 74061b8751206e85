/*
 * Draws a person's torso as SVG text, seen from the front or from behind. Torso picks an outline
 * by build and asks Dress for the clothes, which come in two layers: one clipped to the outline,
 * the other laid over it and free to hang past it. The small helpers at the end draw pieces that
 * several outfits share. All is plain string building, where what comes later covers what came
 * before.
 */
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>The dressed torso, with the ground at 0.</summary>
static class Outfits
{
    /// <summary>What is painted within the torso, and what lies over it.</summary>
    readonly record struct Clothes(string Within, string Over = "");

    internal static string Torso(Person p, bool back)
    {
        // Straight takes the last outline. The curves run from shoulders near -135 down to hips
        // near -50, and are also the clip for the inner clothes.
        string shape = p.Build switch
        {
            Build.Slim => "M-8-134C-18-132-25-128-25-117C-25-104-20-98-20-88L-23-64Q0-52 23-65L21-88C22-96 27-102 25-116C24-128 18-132 9-134Z",
            Build.Broad => "M-10-136C-26-135-35-130-35-115L-29-63Q0-49 30-64C33-84 36-102 34-117C32-131 22-135 11-136Z",
            Build.Round => "M-10-136C-24-134-30-128-32-114C-40-92-40-72-30-62C-14-50 22-50 35-63C46-76 42-98 32-116C28-130 20-134 11-136Z",
            _ => "M-8-135C-20-133-27-129-27-116L-25-64Q0-51 25-65C27-84 28-102 26-117C25-129 18-133 9-135Z",
        };
        // Widens the clothes but not the outline itself.
        double wide = Limbs.WidthOf(p);
        var clothes = Dress(p, back);
        string neck = Box(-7, -146, 18, 18, 6, Tone(p.Skin, -0.25));
        // The skirt starts at -88, at the waist, and flares past the outline, so it can't be part
        // of the clipped layer.
        string skirt = !p.Skirt ? "" : Solid("M-20-88H21C29-74 36-58 37-47C26-32-24-31-36-46C-35-58-28-74-20-88Z", p.Bottom)
            + Line("M-20-70l-5 26M-4-62l-1 23M18-64l4 22", Tone(p.Bottom, -0.3), 1.5, 0.6);
        // The clothes are clipped, so they can't be softened: the shade is laid over them instead.
        string flank = Fill(shape, Define("<radialGradient id='@' cx='.44' cy='.36' r='.7'><stop offset='.55' stop-color='#8a2f14' stop-opacity='0'/>"
            + "<stop offset='1' stop-color='#8a2f14' stop-opacity='.34'/></radialGradient>"));
        // Base colour first, then the clipped clothes with a dark glow below the neck, then the
        // shade, which has to come last to darken the clothes too. Its middle is clear out to 55%
        // of the radius.
        string body = Fill(shape, Lit(p.Top)) + Inside(shape, At(0, 0, clothes.Within, wide: wide) + Glow(3, -134, 30, 13, "#7a2a14", 0.3)) + flank;
        // An open coat hangs over the skirt, so there the skirt is painted before the body, a
        // little lower and narrower. With the other outfits it covers the body's lower edge.
        return p.Outfit is Outfit.Jacket or Outfit.Cardigan or Outfit.Waistcoat
            ? neck + At(0, 5, skirt, wide: wide * 0.95) + body + At(0, 0, clothes.Over, wide: wide)
            : neck + body + At(0, 0, skirt + clothes.Over, wide: wide);
    }

    /// <summary>
    /// Dress itself falls to the last case: dots in five columns of four, where integer division
    /// gives the column and every other row shifts by 7. Dot 5 is in column 1, row 1, at x 14 - 28
    /// + 7 = -7 and y 11 - 122 = -111. Each stripe is a curve that sags in the middle: the first
    /// runs from -121 through a control point at -110 to -122.
    /// </summary>
    static Clothes Dress(Person p, bool back) => p.Outfit switch
    {
        Outfit.Apron => Apron(p, back),
        Outfit.Chef => Chef(p, back),
        Outfit.Waistcoat or Outfit.Jacket or Outfit.Cardigan => OpenFront(p, back),
        Outfit.Overalls => Overalls(p, back),
        Outfit.Stripes => new(Line(string.Concat(new[] { -121, -109, -97, -85 }.Select(y => $"M-40 {y}Q2 {y + 11} 40 {y - 1}")), p.Trim, 5.5)
            + Seat(p) + Neckline(p, back)),
        Outfit.Hoodie => Hoodie(p, back),
        Outfit.Coat => Coat(p, back),
        Outfit.Flowered => new(string.Concat(new[] { (-15, -112), (14, -104), (-4, -90), (22, -84), (-24, -84), (20, -124) }
            .Select(at => At(at.Item1, at.Item2, Hats.Blossom(p.Trim), 0.55))) + Seat(p) + Neckline(p, back), Collar(Tone(p.Top, 0.25), back)),
        _ => new(Dots(2.2, Cream, 0.9, [.. Enumerable.Range(0, 20).SelectMany(i => new double[] { i / 4 * 14 - 28 + i % 2 * 7, i % 4 * 11 - 122 })])
            + Neckline(p, back), Belt(p.Trim)),
    };

    static Clothes Apron(Person p, bool back)
    {
        // From behind only the crossed straps, the belt and its bow are seen.
        if (back)
            return new(Line("M-14-132L8-88M14-132L-12-88", Cream, 4.5),
                Belt(Cream) + Line("M-3-84q-6 8-6 18M-3-84q6 8 5 17", Cream, 5) + At(-3, -86, Bow(Cream), 1.4));
        string bib = Line("M-7-110L-14-131M17-110L18-131", Cream, 4) + Solid("M-10-112Q5-109 20-113L20-86H-11Z", Cream, 1);
        // Goes into the outer layer, as it is wider than the waist; the bib stays in the clipped
        // one.
        string skirt = Solid("M-13-86H22C27-74 31-64 31-56C24-45-8-44-18-53C-18-64-16-76-13-86Z", Cream, 2)
            + Line("M-4-72Q7-70 18-73L19-62Q8-55-4-61Z", "#e8c79c", 1.3) + Line("M-16-55Q8-44 29-57", p.Trim, 1.8);
        return new(Neckline(p, false) + bib + Fill("M5-95C-4-101 1-107 5-103C9-107 14-101 5-95Z", p.Trim) + Buttons(-6.5, -108) + Buttons(16.5, -108.5),
            skirt + Belt(Cream) + Collar(White, false));
    }

    static Clothes Chef(Person p, bool back)
    {
        // The scarf is the same on both sides; the front adds the knot and its ends.
        string scarf = Solid("M-15-135Q2-126 17-135L18-128Q3-117-16-128Z", p.Trim, 1);
        if (back)
            return new(Seat(p), scarf);
        return new(Seat(p) + Line("M18-122Q24-96 20-74", Tone(p.Top, -0.2), 1.4) + Buttons(-3, -107, -95, -83) + Buttons(14, -108, -96, -84),
            scarf + Solid("M4-123C-4-120-7-114-6-109C0-111 4-116 4-123C6-116 10-113 15-112C15-118 10-122 4-123Z", p.Trim, 1)
                + Oval(4, -123, 3.6, 3.4, Tone(p.Trim, -0.15)));
    }

    static Clothes OpenFront(Person p, bool back)
    {
        // A waistcoat is painted in Trim and leaves Top for the cloth under it; jacket and
        // cardigan are painted in Top.
        string coat = p.Outfit == Outfit.Waistcoat ? p.Trim : p.Top;
        if (back)
            return new(Seat(p) + Fill("M-50-140H50V-72Q0-58-50-72Z", Lit(coat)) + Line("M-12-84Q-2-81 8-84", Tone(coat, -0.35), 3), Collar(White, true));
        // The pale shirt is laid first and the coat over it, with a notch down to (5, -98) that
        // lets the shirt show.
        string art = Seat(p) + Fill("M-14-140H22V-80H-14Z", "#fffdf6") + (p.Outfit == Outfit.Cardigan ? Neckline(p, false) : "")
            + Fill("M-50-140H-13Q-8-112 5-98Q16-112 18-140H50V-72L13-65L5-73L-4-63L-50-70Z", Lit(coat))
            + Line("M5-98V-73", Tone(coat, -0.4), 1.2) + Buttons(8.5, -92, -81);
        // The beads follow the lower half of a circle, since y grows downwards: the seventh of 13
        // stands at 90 degrees, at y -130 + 13 = -117. This returns early, so a cardigan gets
        // neither collar nor bow.
        if (p.Outfit == Outfit.Cardigan)
            return new(art + Line("M-20-84h11v7q-5 4-11 0Z", Tone(coat, -0.3), 1.3), At(3, 0, Curls(White, 13, 13, -130, 10, 170, 8, 2.4)));
        if (p.Outfit == Outfit.Jacket)
            art += Solid("M-12-134L-19-120L-12-117L-14-112L5-97Q-8-114-12-134ZM17-134L23-121L18-117L20-113L5-97Q15-114 17-134Z", Tone(coat, 0.22), 1)
                + Box(-19, -104, 11, 4.5, 1.5, Gold);
        // A waistcoat already wears Trim, on which a bow of that colour would not stand out.
        return new(art, Collar(White, false) + At(4, -121, Bow(p.Outfit == Outfit.Waistcoat ? Tomato : p.Trim)));
    }

    static Clothes Overalls(Person p, bool back)
    {
        // Half-clear lines in a darker Top, so that the checks deepen where they cross.
        string checks = Line("M-18-140v70M-6-140v70M6-140v70M18-140v70M-40-124h80M-40-112h80M-40-100h80", Tone(p.Top, -0.4), 4, 0.35);
        string bib = Line("M-8-108L-15-134M16-108L18-134", p.Bottom, 6) + Solid("M-12-112H20L22-90L50-88V-40H-50V-87L-14-89Z", p.Bottom, 1);
        string belt = Solid("M-24-76Q0-68 24-77V-69Q0-60-24-68Z", Wood, 1);
        // Left and right change places from behind, so the bib is mirrored. Buttons, pocket and
        // buckle belong to the front alone.
        if (back)
            return new(checks + Mirrored(bib), belt);
        return new(checks + Neckline(p, false) + bib + Buttons(-7.5, -107) + Buttons(15.5, -107) + Line("M-3-100H12V-93Q4-87-3-93Z", Tone(p.Bottom, 0.45), 1.2),
            belt + Box(1, -73.5, 9, 10, 2, Gold) + Box(3.5, -71, 4, 5, 1, Wood));
    }

    /// <summary>
    /// The hood lies in the outer layer, since it rises above the shoulders; behind it hangs down
    /// to about -110, in front it only rings the neck.
    /// </summary>
    static Clothes Hoodie(Person p, bool back) => back
        ? new(Seat(p), Solid("M-20-134Q0-142 20-134C22-104-24-102-20-134Z", Tone(p.Top, 0.15), 2))
        : new(Seat(p) + Line("M-8-92H17L21-79Q4-74-13-78Z", Tone(p.Top, -0.28), 1.4),
            Solid("M-22-134Q2-128 22-135C26-122 12-116 4-119C-8-115-26-120-22-134Z", Tone(p.Top, 0.15), 2) + Line("M-1-118v13M10-118v11", Cream, 2));

    /// <summary>Belted, with tails and a scarf.</summary>
    static Clothes Coat(Person p, bool back)
    {
        string dark = Tone(p.Top, -0.3);
        // The tails reach well below the torso and are wider than it, so they are not clipped.
        // They also stand in for Seat, which this outfit leaves out.
        string tails = Solid("M-23-88H23C29-74 33-62 34-52C24-40-22-39-33-51C-32-62-28-74-23-88Z", p.Top) + Line("M5-82L7-44", dark, 1.5) + Belt(dark);
        string scarf = Solid("M-17-136Q2-128 19-136Q24-128 19-123Q2-113-18-123Q-22-130-17-136Z", p.Trim, 2);
        if (back)
            return new("", tails + scarf);
        // The scarf comes last, to cover the upper end of its own hanging piece.
        return new(Line("M5-122V-86", dark, 1.4) + Buttons(11, -110, -99),
            tails + Box(1, -89, 9, 9, 2, Gold) + Solid("M-13-124L-3-121L-5-98Q-11-96-16-100Z", p.Trim, 1) + scarf);
    }

    /// <summary>
    /// Far wider than any outline, so it only works in the clipped layer, where the torso trims it
    /// to trousers or skirt cloth.
    /// </summary>
    static string Seat(Person p) => Fill("M-50-76Q0-62 50-78V-40H-50Z", Lit(p.Bottom));
    static string Belt(string colour) => Solid("M-22-92Q0-85 23-93L23.5-86Q0-78-22.5-85Z", colour, 1);
    /// <summary>
    /// Bare skin at the throat, hence nothing from behind.
    /// </summary>
    static string Neckline(Person p, bool back) => back ? "" : Fill("M-9-137Q-6-122 4-122T14-137Z", Tone(p.Skin, -0.12));
    /// <summary>
    /// Drawn around 0, so that callers place and size it with At.
    /// </summary>
    static string Bow(string colour) => Solid("M0 0L-9-5Q-12 0-9 6L0 1L8 5.5Q11 0 8-5Z", colour, 1) + Oval(0, 0.4, 2.6, 3, Tone(colour, -0.2));

    /// <summary>
    /// One column of buttons at x, each with a darker disc 0.6 lower as its shadow.
    /// </summary>
    static string Buttons(double x, params double[] heights)
        => string.Concat(heights.Select(y => Oval(x, y + 0.6, 2.2, 2.2, Tone(Gold, -0.5)) + Oval(x, y, 2, 2, Gold)));

    /// <summary>
    /// The front's two wings meet at x 4, not 0, in line with the seams and buttons of the other
    /// front pieces.
    /// </summary>
    static string Collar(string colour, bool back) => Solid(back
        ? "M-15-132Q0-138 15-132L14-127Q0-131-14-127Z"
        : "M4-124C0-115-13-116-15-130L-9-135Q-4-127 4-124C10-127 12-131 13-135L18-130C18-118 9-116 4-124Z", colour, 1);
}
