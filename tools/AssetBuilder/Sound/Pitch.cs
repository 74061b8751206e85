namespace AssetBuilder.Sound;

/// <summary>Notes by name: a letter, then # or b, then the octave. c4 is middle C, number 60.</summary>
static class Pitch
{
    const string Letters = "c d ef g a b";

    /// <summary>Reads a letter and its sign at the start of a text.</summary>
    /// <returns>0 to 11, or −1 when there is none, and how much of the text it took.</returns>
    public static (int Step, int Length) ReadStep(string text, int at)
    {
        int step = at < text.Length && text[at] != ' ' ? Letters.IndexOf(char.ToLowerInvariant(text[at])) : -1;
        if (step < 0)
            return (-1, 0);
        if (at + 1 < text.Length && text[at + 1] == '#')
            return ((step + 1) % 12, 2);
        if (at + 1 < text.Length && text[at + 1] == 'b')
            return ((step + 11) % 12, 2);
        return (step, 1);
    }

    public static bool TryParse(string text, out int pitch)
    {
        pitch = 0;
        var (step, length) = ReadStep(text, 0);
        if (step < 0 || !int.TryParse(text[length..], out int octave) || octave is < 0 or > 9)
            return false;
        int letter = Letters.IndexOf(char.ToLowerInvariant(text[0]));
        // b#4 is c5 and cb4 is b3.
        if (length == 2 && Math.Abs(step - letter) > 1)
            octave += step < letter ? 1 : -1;
        pitch = 12 * (octave + 1) + step;
        return true;
    }

    public static double ToHertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);
}
