/*
 * Holds the markup of things to carry, ready made under their names. The strings are built once,
 * when the class is first used, and depend on no person, so everyone shares the same colours and
 * sizes. Each thing is placed so that its grip is at or near 0, where the hand is, with negative y
 * above it. Both pans come from one helper and differ in the egg alone.
 */
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>What people hold in clips and portraits, upright, with the middle of the hand at 0.</summary>
static class HeldThings
{
    /// <summary>
    /// Constants, so they are already set when the table below is built.
    /// </summary>
    const string Steel = "#8f9bbd", Handle = "#c98548", Paper = "#fffdf6";

    /// <summary>
    /// Later pieces of an entry cover earlier ones. A turn around 0 tilts the thing in the hand
    /// without moving the grip, which is why tilted things are wrapped in a whole At. An entry
    /// whose name is already taken replaces the earlier one silently, so new names need a check.
    /// </summary>
    internal static readonly Dictionary<string, string> All = new()
    {
        ["spoon"] = At(0, 0, Line("M0 14V-28", Handle, 4.5) + Soft(Oval(0, -36, 8, 11.5, Lit("#dd9d5a")), 2) + Oval(0, -36, 4.6, 7.5, "#b9733d", 0.6),
            turn: 12),
        ["fork"] = At(0, 0, Line("M0 6V-14M-3.5-22v6q3.5 4 7 0v-6", Steel, 3) + Soft(Oval(0, -22, 6, 5, "#ffcf5c"), 1), 1.2, -8),
        ["pan"] = Pan(Oval(42, -9, 15, 4.5, White) + Oval(43, -10, 6, 3, "#ffb52e")),
        ["pan_tossing"] = Pan(At(46, -38, Soft(Oval(0, 0, 16, 8, White), 2) + Soft(Oval(1, -2, 6.5, 5, "#ffb52e"), 1), turn: -22)
            + Line("M35-17l-1-7M48-17l1-7", White, 2, 0.9)),
        ["tray"] = At(6, -14, Oval(0, 3, 26, 9, "#b9733d") + Oval(0, 0, 26, 9, Lit("#e9b26e")) + Solid("M-19-1C-19-27 19-27 19-1Q0 7-19-1Z", "#cfd6ea")
            + Oval(0, -22, 4, 3.5, Lit(Gold))),
        ["hammer"] = Line("M0 12V-32", Handle, 6) + Solid("M-18-36Q-14-46-2-46H17Q20-38 17-29H-3Q-10-37-18-36Z", Steel, 2),
        ["broom"] = Line("M0-34V52", Handle, 5) + Solid("M-7 48H7Q17 62 19 78Q0 85-19 78Q-17 62-7 48Z", "#f5c65a", 2)
            + Line("M-7 64l-3 15M1 64v16M8 64l3 15", "#c98d2c", 1.4) + Line("M-8 54H8", Tomato, 4),
        ["phone"] = Soft(Box(-7, -24, 17, 29, 4, "#55506e"), 1) + Box(-4.5, -21, 12, 21, 2, Ramp("#c9f0fa", "#62b8ec")),
        ["notepad"] = At(2, -12, Soft(Box(-13, -18, 28, 34, 3, Handle), 1) + Box(-10, -14, 22, 27, 2, Paper) + Box(-4, -20, 10, 7, 2, Gold)
            + Line("M-6-7H8M-6-1H8M-6 5H3", Steel, 1.6), turn: 8),
        ["letter"] = At(4, -16, Soft(Box(-16, -22, 34, 40, 2, Paper), 1) + Line("M-10-14H6M-10-7H12M-10-1H12M-10 5H4", "#c9a47c", 1.6)
            + Oval(10, 10, 3.5, 3.5, Tomato), turn: 8),
        ["microphone"] = At(0, 0, Line("M0 10V-14", "#55506e", 6) + Soft(Oval(0, -20, 8, 8.5, "#cfd6ea"), 2) + Line("M-6-14H6", Gold, 2.5), turn: -16),
        ["brush"] = At(0, 0, Line("M0 14V-24", Tomato, 4) + Line("M0-22v-6", Gold, 5) + Solid("M-4-29Q-7-38 1-47Q7-37 4-29Z", "#3f9fd8", 1), turn: 16),
        ["camera"] = At(2, -12, Box(-11, -17, 12, 8, 2, Steel) + Soft(Box(-18, -13, 38, 26, 5, Lit(Tomato)), 2) + Oval(4, 0, 10, 10, Cream)
            + Oval(4, 0, 7, 7, "#3a3654") + Oval(2, -2, 2.4, 2.4, White)),
        ["shaker"] = Solid("M-7 14L-10-14Q-9-22-4-24V-30H4V-24Q9-22 10-14L7 14Z", "#cfd6ea", 2) + Line("M-9-13H9", Steel, 1.6),
        ["cup"] = At(9, -4, Line("M-8-5q-9 4 0 10", Paper, 3) + Solid("M-10-10H10Q10 11 0 11T-10-10Z", Paper, 1) + Oval(0, -10, 10, 3, "#8a4a26")
            + Line("M-8-1Q0 2 8-1", Tomato, 2)),
        ["ruler"] = At(0, 0, Soft(Box(-5, -62, 10, 78, 2, Gold), 1) + Line("M-5-52h5M-5-42h3M-5-32h5M-5-22h3M-5-12h5", Ink, 1.2)),
        ["suitcase"] = Line("M-8 10V2Q0-4 8 2V10", "#6d3718", 4) + Soft(Box(-27, 9, 54, 38, 7, Lit("#c77b45"))) + Line("M-15 11V45M15 11V45", "#6d3718", 4)
            + Oval(0, 29, 7, 7, Cream) + Oval(0, 29, 3.5, 3.5, Tomato),
    };

    /// <summary>
    /// The handle passes almost through 0, where the hand closes on it. The egg is added last to
    /// lie on the dark inside, centred near (42, -8.5): the resting one is at (42, -9), the tossed
    /// one at (46, -38), about 29 higher.
    /// </summary>
    static string Pan(string egg)
        => Line("M-6 1L22-3", "#6d3718", 5.5) + Solid("M18-8C20 10 62 10 66-10Z", "#55506e", 2) + Oval(42, -9, 24, 8.5, "#7d7899")
            + Oval(42, -8.5, 21, 6.5, "#3a3654") + egg;
}
