/*
 * Builds a head as drawing markup from a person and a mood, in layers that are joined as strings,
 * where later text lies over earlier. Front, Eyes, Mouth and Over must be stacked in that order,
 * as Whole does, while Back is complete by itself. Eyes and Mouth read the same table of looks, so
 * a mood changes nothing in the other layers. Hair and hats come from Hairdos and Hats and are
 * slotted in between skin, ears and nose.
 */
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>Skulls and what is on them, around the middle of the skull.</summary>
static class Faces
{
    enum Lid { Open, Wide, Sad, Keen, Arc, Shut }

    /// <param name="Tilt">Of the brows, inner end up.</param>
    readonly record struct Look(Lid Lid, string Mouth, double Lift, double Tilt, double GazeX = 0, double GazeY = 0);

    /// <summary>
    /// A path that ends in Z is an open mouth, filled with teeth or tongue; one without it is a
    /// mere stroke. Lips tells them apart by that last letter and also compares the text with these
    /// constants, so a changed copy of a path would lose its special teeth and tongue.
    /// </summary>
    const string Smile = "M-9.5-2.4Q0 .6 9.5-3Q11.2-3.2 10.6-1C9 5 5 8 0 8S-8.5 5-10.4-.5Q-11-2.6-9.5-2.4Z";
    const string Laugh = "M-11-4Q0-2 11-5Q13-5 12.5-2C11.5 6 7 11 0 11S-11 6-12.3-1Q-13-4-11-4Z";
    const string Oh = "M0-2C3.6-2 5.6 1 5.6 4S3.5 9.5 0 9.5S-5.6 7-5.6 4S-3.6-2 0-2Z";
    const string Grin = "M-11-1Q1 1 12-5C11 3 6 7 0 7C-5 7-9 4-11-1Z";
    const string Closed = "M-10-1Q0 8 10-1.8", Frown = "M-6.5 5Q0-.5 6.5 4.5", Hmm = "M-3 4Q3 4 8 1";

    /// <summary>
    /// Every mood that is drawn needs an entry, because Eyes and Mouth index the table directly and
    /// a missing key throws.
    /// </summary>
    static readonly Dictionary<FaceMood, Look> looks = new()
    {
        [FaceMood.Calm] = new(Lid.Open, Closed, 0, 2),
        [FaceMood.Smile] = new(Lid.Open, Smile, 0, 2),
        [FaceMood.Joy] = new(Lid.Arc, Laugh, 2, 6),
        [FaceMood.Surprised] = new(Lid.Wide, Oh, 5, 8, 0, -0.5),
        [FaceMood.Sad] = new(Lid.Sad, Frown, 1, 22, 0, 0.8),
        [FaceMood.Determined] = new(Lid.Keen, Grin, -2, -13),
        [FaceMood.Thinking] = new(Lid.Open, Hmm, 2, 10, 2, -2),
        [FaceMood.Content] = new(Lid.Shut, Closed, 1, 6),
    };

    /// <summary>
    /// The same closed path is the skin, the clip for the cheeks and the clip for the shadow under
    /// the hair. Hair and hats are drawn with fixed numbers that do not follow the skull, so a new
    /// shape has to stay close to these extents, about 50 units to each side.
    /// </summary>
    internal static string Outline(Person p) => p.Skull switch
    {
        Skull.Heart => "M-47-6C-47-36-28-50 1-50S47-34 47-8C47 0 47 6 47.5 13C48.5 32 28 50.5 9 51C-16 51-47 34-47-6Z",
        Skull.Square => "M-47-6C-47-36-28-50 1-50S47-34 47-8L48 18C48 39 32 50 8 50C-22 50-47 40-47-6Z",
        Skull.Plump => "M-48-6C-48-36-28-50 1-50S47-34 48-8C49 2 53 9 53 20C53 40 32 52 6 52C-26 52-51 38-48-6Z",
        _ => "M-48-6C-48-36-28-50 1-50S48-34 48-8C48 0 49 6 49.5 14C50 33 30 48 8 48C-20 48-48 32-48-6Z",
    };

    /// <summary>The head from the front, with all that no mood changes and that lies under eyes and mouth.</summary>
    internal static string Front(Person p)
    {
        // The cheeks come after the hair and are clipped to the skull, so their glow cannot spill
        // past the face.
        string art = Bare(p) + Hairdos.OnTop(p) + Inside(Outline(p), Glow(-23, 25, 14, 10, Blush, 0.45) + Glow(37, 24, 11, 9, Blush, 0.45));
        if (p.Freckles)
            art += Dots(0.8, "#d9774a", 0.75, -22, 23.5, -16.5, 24.5, -20, 27.5, 30, 24, 35, 23, 33.5, 27);
        if (p.Wrinkles)
            art += Line("M-29 12l-4 2M-28 16l-3 3M-5 26q-5 3-6 8M24 25q4 3 4 8", Tone(p.Skin, -0.35), 1.3, 0.8);
        // The skin-coloured oval reopens the beard around the mouth; Mouth shrinks to 0.9 to fit
        // into it.
        if (p.Beard)
            art += Solid("M-45 4C-38 12-38 28-22 28C-10 28-4 22 9 22S26 28 34 27C44 26 46 16 48.5 8C56 40 38 60 9 60C-24 60-48 44-45 4Z", p.Hair)
                + Oval(8.5, 35, 14.5, 9.5, p.Skin);
        // Bob and Long cover the side of the head, so the ear is left out; otherwise it goes over
        // the hair.
        return p.Style is HairStyle.Bob or HairStyle.Long ? art : art + At(-47, 14, Ear(p));
    }

    internal static string Back(Person p)
    {
        // Curls and Bunches hide the ear here but not in Front, so the two lists differ on purpose
        // of view. The ear is mirrored for this side.
        bool hidesEar = p.Style is HairStyle.Bob or HairStyle.Long or HairStyle.Curls or HairStyle.Bunches;
        return Bare(p) + Glow(39, 24, 7, 8, Blush, 0.4) + Hairdos.FromBehind(p) + (hidesEar ? "" : At(35, 11, Ear(p), 0.9, wide: -1))
            + At(0, p.Hat == Hat.Ribbon ? 0 : 3, Hats.Draw(p, true), turn: -6);
    }

    /// <summary>With their brows.</summary>
    internal static string Eyes(Person p, FaceMood mood)
    {
        const string Arch = "M-8 .6Q1-5.5 10 1.8Q1-2.5-8 1.2Z";
        var look = looks[mood];
        double size = p.Lashes || p.ButtonEyes ? 1 : 0.92;
        // A bald person's brows are barely darker than the hair colour, all others' much darker.
        // The stroke around the filled arch sets how bushy they are.
        string colour = Tone(p.Hair, p.Style == HairStyle.Bald ? -0.05 : -0.45), brow = Fill(Arch, colour) + Line(Arch, colour, p.Brows);
        // The near brow is turned first and mirrored afterwards, so one Tilt moves the inner ends
        // of both the same way: 22 raises them for Sad, -13 presses them down for Determined. Lift
        // is subtracted because y grows downwards: Surprised puts the brows at -15, Determined at
        // -8.
        string art = At(-12, 9, Eye(p, look, -1), size) + At(27, 9, Eye(p, look, 1), size, wide: 0.88)
            + At(-13, -10 - look.Lift, At(0, 0, brow, turn: look.Tilt), wide: -1) + At(28, -10 - look.Lift, brow, turn: look.Tilt, wide: 0.88);
        return mood == FaceMood.Sad ? art + Fill("M-20 17C-25 24-24 28-20.5 28S-16 24-20 17Z", "#a9e4fa") + Oval(-21.5, 25, 0.9, 1.4, White) : art;
    }

    /// <summary>
    /// A moustache pushes the mouth down by 4 to make room.
    /// </summary>
    internal static string Mouth(Person p, FaceMood mood) => At(8, p.Moustache ? 35.5 : 31.5, Lips(p, looks[mood].Mouth), p.Beard ? 0.9 : 1);

    /// <summary>What lies over eyes and mouth.</summary>
    internal static string Over(Person p)
    {
        const string Half = "M0 1C6-5 14-3 19 0C23 2 26 0 27-3C30 6 22 12 13 10C7 9 2 7 0 4Z";
        const string Rims = "M-28.5 9a15.5 15 0 1 0 31 0a15.5 15 0 1 0-31 0M15 9a14 15 0 1 0 28 0a14 15 0 1 0-28 0";
        // The dark oval sits lower than the skin one, so a rim of about 1.3 shows under the nose
        // as its shadow.
        string nose = Oval(0, 1.2, 4.9, 3.4, Tone(p.Skin, -0.35), 0.8) + Oval(-0.3, -0.3, 4.9, 3.6, p.Skin) + Glow(0, 0.4, 6, 4.4, Blush, 0.3)
            + Glow(-0.4, -1.2, 2.8, 1.7, White, 0.5);
        // Order matters: the nose overlaps the moustache, the glasses sit on the nose, and the hat
        // covers whatever reaches under it.
        return (p.Moustache ? At(9.5, 25, Soft(Mirrored(Fill(Half, p.Hair)) + At(-0.5, 0, Fill(Half, p.Hair), wide: 0.85), 2)) : "")
            + At(10, 20.5, nose, p.Nose)
            + (p.Glasses ? Fill(Rims, White, 0.12) + Line(Rims + "M2.5 7Q9 3 15 7M-28.5 6L-45 3", Tone(p.Trim, -0.2), 2.4) : "")
            + Hats.Draw(p, false);
    }

    internal static string Whole(Person p, FaceMood mood) => Front(p) + Eyes(p, mood) + Mouth(p, mood) + Over(p);

    static string Bare(Person p) => Soft(Fill(Outline(p), Ramp(Tone(p.Skin, 0.2), p.Skin, p.Skin)), 4);

    static string Ear(Person p)
        => Soft(Oval(0, 0, 8.5, 10.5, p.Skin), 2) + Line("M2-4Q-4-6-3.5 1Q-3 4 0 4.5", Tone(p.Skin, -0.35), 2)
            + (p.Earring ? Oval(0, 12, 3.6, 3.6, Lit(Gold)) + Oval(-1, 11, 1.2, 1.2, White) : "");

    /// <param name="side">-1 for the near eye, 1 for the far one: the shape is mirrored, the light in it is not.</param>
    static string Eye(Person p, Look look, int side)
    {
        // Closed eyes have no iris, so gaze and button eyes play no part and the lash line is the
        // whole eye.
        if (look.Lid is Lid.Arc or Lid.Shut)
        {
            var (d, flick) = look.Lid == Lid.Arc
                ? ("M-10.5 5C-8-8 8-8 11.5 5C6-2.5-5-2.5-10.5 5Z", "M9 1.5L14-.5")
                : ("M-10.5 1C-7 11 8 11 11.5 1C6 6-5 6-10.5 1Z", "M9 4L14 4.5");
            return At(0, 0, Fill(d, Ink) + Line(d, Ink, 1.4) + (p.Lashes ? Line(flick, Ink, 2) : ""), wide: side);
        }
        // The two handles of the upper lid's curve, and the size of the iris.
        var (inner, outer, size) = look.Lid switch
        {
            Lid.Wide => (-18, -18, 0.9),
            Lid.Sad => (-17, -9.5, 1.04),
            Lid.Keen => (-12, -16, 1),
            _ => (-16, -16, 1),
        };
        // The corners stay put and the handles set the opening. Midway the curve is at (3 + 3 *
        // inner + 3 * outer + 2) / 8: about -11.4 for an open lid, -12.9 for Wide and -9.3 for
        // Sad. The path is left unclosed because button eyes and normal eyes close it differently.
        string upper = $"M-10.5 3C-11 {inner} 10 {outer} 11.5 2";
        if (p.ButtonEyes)
        {
            string button = Oval(0, 0, 7, 9.2, Ramp("#2e1814", "#2e1814", "#6b4038")) + Oval(-2.2, -3.2, 2.8, 2.8, White)
                + Oval(2.6, 4.2, 1.4, 1.4, White, 0.55);
            // The button is mirrored inside and again with the whole eye, which cancels out and
            // keeps its highlights on the same side in both eyes.
            return At(0, 0, Inside(upper + "V14H-10.5Z", At(-1, 0, button, wide: side)), wide: side);
        }
        string white = upper + "C10.5 12-8.5 12.5-10.5 3Z";
        string iris = Oval(0, 0, 8.6, 10.2, Tone(p.Eyes, -0.8)) + Oval(0, 0.3, 7.6, 9.2, Ramp(Ink, p.Eyes, Tone(p.Eyes, 0.45)))
            + Oval(0, -0.6, 5, 6.2, "#26120e") + Oval(-3, -3.8, 3.1, 3.1, White) + Oval(3.6, 4.2, 1.5, 1.5, White, 0.8);
        // GazeX is multiplied by side because the finished eye is mirrored. For Thinking, 2
        // becomes -2.6 in the near eye, which mirrors to 2.6, and 1.4 in the far one, so both look
        // the same way. The constant 0.6 draws each iris towards the nose.
        string ball = Fill(white, Ramp("#e3cfc8", White, White)) + At(look.GazeX * side - 0.6, look.GazeY - 0.3, iris, size * 1.06, wide: side);
        double thick = p.Lashes ? 4.8 : 3.4;
        // The upper edge rises by half the thickness at the inner handle and by all of it at the
        // outer, so the lid thickens outwards. Its lower edge dips 0.5 into the white to leave no
        // gap.
        string lid = Fill($"M-10.7 3.5C-12.6 {inner - thick / 2} 11 {outer - thick} 12.6 2.5L11.2 3C10 {outer + 0.5}-10.6 {inner + 0.5}-10.3 3.5Z", Ink);
        // The lash follows the outer handle: no shift at -16, 1.95 lower for Sad, 0.6 higher for
        // Wide.
        if (p.Lashes)
            lid += At(0, (outer + 16) * 0.3, Fill("M7-8.5Q12-6.5 16-9Q15.5-3.5 10.5-1.5Z", Ink));
        return At(0, 0, Inside(white, ball) + lid, wide: side);
    }

    static string Lips(Person p, string d)
    {
        if (!d.EndsWith('Z'))
            return (p.Lips is null ? "" : Oval(0, d == Closed ? 7.5 : 6.5, 4.5, 1.6, p.Lips, 0.45)) + Line(d, "#7c2a2c", 2.3);
        string teeth = d == Oh ? "" : Fill(d == Laugh ? "M-14-6H14V-2Q0 4-14-1Z" : "M-14-6H14V-1Q0 6.5-14 0Z", White);
        string tongue = Oval(1, d switch { Laugh => 10, Oh => 9.5, _ => 8.5 }, 7.5, d == Laugh ? 5.5 : 4.4, "#ff8085");
        // The stroke goes first, so the fill hides its inner half and leaves a thin lip. Teeth lie
        // over the tongue, and both are clipped to the mouth.
        return Line(d, p.Lips is null ? Tone(p.Skin, -0.55) : Tone(p.Lips, -0.3), 1.2) + Fill(d, "#7c2638") + Inside(d, tongue + teeth);
    }
}
