/// <summary>Words that the letters of a wheel should not read as, in whatever order they are shuffled.</summary>
public static class RefusedWords
{
    static string[] words;

    static RefusedWords() => Frame.Resetting += static () => words = null;

    /// <summary>Whether one of them stands on the ring, from any letter on and in either direction.</summary>
    public static bool AreReadIn(string ring)
    {
        string round = ring + ring, back = string.Concat(round.Reverse());
        return Array.Exists(words ??= Read(), word => word.Length <= ring.Length
            && (round.Contains(word, StringComparison.Ordinal) || back.Contains(word, StringComparison.Ordinal)));
    }

    static string[] Read() => !Assets.Has<TextAsset>("refused") ? []
        : [.. Assets.Load<TextAsset>("refused").Text.Split('\n').Where(static line => line is [not ('#' or '['), ..])
            .SelectMany(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            .Select(static word => word.TrimEnd('*'))];
}
