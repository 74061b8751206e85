namespace AssetBuilder.Sound;

/// <summary>A chord by its usual name, such as Dm9, G13, Cmaj7, F#m7b5, Bb6/D.</summary>
sealed record Chord(string Name, int Root, int Bass, int[] Colours, int Third, int Fifth, int Seventh)
{
    /// <summary>
    /// What the hands play above a bass that has the root: the tones that make the chord's colour, the most telling first. Then third, fifth
    /// and seventh (or sixth) for lines that walk through the chord.
    /// </summary>
    static readonly Dictionary<string, (int[] Colours, int Third, int Fifth, int Seventh)> kinds = new()
    {
        [""] = ([4, 7, 0, 2], 4, 7, 9),
        ["6"] = ([4, 9, 7, 2], 4, 7, 9),
        ["69"] = ([4, 9, 2, 7], 4, 7, 9),
        ["add9"] = ([4, 2, 7, 0], 4, 7, 9),
        ["maj7"] = ([4, 11, 7, 2], 4, 7, 11),
        ["maj9"] = ([4, 11, 2, 7], 4, 7, 11),
        ["maj13"] = ([4, 11, 2, 9], 4, 7, 11),
        ["maj7#11"] = ([4, 11, 6, 2], 4, 7, 11),
        ["m"] = ([3, 7, 0, 2], 3, 7, 10),
        ["m6"] = ([3, 9, 7, 2], 3, 7, 9),
        ["m69"] = ([3, 9, 2, 7], 3, 7, 9),
        ["m7"] = ([3, 10, 7, 0], 3, 7, 10),
        ["m9"] = ([3, 10, 2, 7], 3, 7, 10),
        ["m11"] = ([3, 10, 5, 2], 3, 7, 10),
        ["mmaj7"] = ([3, 11, 7, 2], 3, 7, 11),
        ["m7b5"] = ([3, 10, 6, 0], 3, 6, 10),
        ["dim"] = ([3, 9, 6, 0], 3, 6, 9),
        ["dim7"] = ([3, 9, 6, 0], 3, 6, 9),
        ["aug"] = ([4, 8, 0, 4], 4, 8, 10),
        ["7"] = ([4, 10, 7, 0], 4, 7, 10),
        ["9"] = ([4, 10, 2, 7], 4, 7, 10),
        ["13"] = ([4, 10, 9, 2], 4, 7, 10),
        ["7b9"] = ([4, 10, 1, 7], 4, 7, 10),
        ["7#9"] = ([4, 10, 3, 7], 4, 7, 10),
        ["7b13"] = ([4, 10, 8, 2], 4, 7, 10),
        ["13b9"] = ([4, 10, 9, 1], 4, 7, 10),
        ["7#11"] = ([4, 10, 6, 2], 4, 7, 10),
        ["7alt"] = ([4, 10, 8, 1], 4, 8, 10),
        ["sus"] = ([5, 7, 0, 2], 5, 7, 10),
        ["7sus"] = ([5, 10, 7, 2], 5, 7, 10),
        ["9sus"] = ([5, 10, 2, 7], 5, 7, 10),
        ["13sus"] = ([5, 10, 9, 2], 5, 7, 10),
    };

    public static Chord Parse(string name)
    {
        var (root, length) = char.IsUpper(name[0]) ? Pitch.ReadStep(name, 0) : (-1, 0);
        int slash = name.LastIndexOf('/');
        int bass = slash > 0 ? Pitch.ReadStep(name, slash + 1).Step : root;
        var kind = slash > 0 ? name[length..slash] : name[length..];
        if (root < 0 || bass < 0 || !kinds.TryGetValue(kind, out var found))
            return null;
        return new(name, root, bass, found.Colours, found.Third, found.Fifth, found.Seventh);
    }
}
