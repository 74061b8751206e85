using System.Globalization;

namespace AssetBuilder.Stories;

/// <summary>A line of a screenplay, read word by word. What stands behind its first colon is its text.</summary>
sealed class Cue
{
    internal readonly string File;
    internal readonly int Line;
    /// <summary>It begins together with the cue before it.</summary>
    internal readonly bool IsTogether;
    /// <summary>Null without a colon.</summary>
    internal readonly string Text;

    readonly Queue<string> words;

    Cue(string file, int line, string written)
    {
        (File, Line, IsTogether) = (file, line, written[0] == '&');
        string[] parts = written.TrimStart('&').Split(':', 2);
        Text = parts.Length > 1 ? parts[1].Trim() : null;
        words = new(parts[0].Split([' ', '\t', ',', '(', ')'], StringSplitOptions.RemoveEmptyEntries));
    }

    internal string Next => words.TryPeek(out string word) ? word : null;
    internal bool HasMore => words.Count > 0;

    /// <summary>A remark takes a whole line, or stands behind a cue without a text.</summary>
    internal static IEnumerable<Cue> Read(string file, string text) => text.Split('\n')
        .Select((line, i) => (Number: i + 1, Text: (line.IndexOf('#') is >= 0 and var at && !line[..at].Contains(':') ? line[..at] : line).Trim()))
        .Where(line => line.Text.Length > 0).Select(line => new Cue(file, line.Number, line.Text));

    internal string Word(string what) => words.TryDequeue(out string word) ? word : throw Fault($"{what} is missing");

    /// <returns>Whether that is the next word, which is then passed.</returns>
    internal bool Take(string word) => Next == word && words.TryDequeue(out _);

    internal void Expect(string word)
    {
        if (!Take(word))
            throw Fault($"'{word}' is missing");
    }

    /// <summary>One word at least, up to the end or to one of some others.</summary>
    internal List<string> Words(string what, params string[] until)
    {
        List<string> taken = [Word(what)];
        while (HasMore && !until.Contains(Next))
            taken.Add(words.Dequeue());
        return taken;
    }

    internal float Number(string what)
        => Word(what) is var word && float.TryParse(word, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
            ? number
            : throw Fault($"{what} should be a number, not '{word}'");

    /// <summary>"for 2", or what is usual.</summary>
    internal float Seconds(float usual) => !Take("for") ? usual : Number("the time") is > 0 and var seconds ? seconds : throw Fault("a time is above 0");

    /// <returns>The place of the next word among these.</returns>
    internal int OneOf(string what, params string[] choices)
        => Word(what) is var word && Array.IndexOf(choices, word) is >= 0 and var index ? index : throw Missing(what, word, choices);

    internal void End()
    {
        if (HasMore)
            throw Fault($"'{Next}' is not understood here");
    }

    internal PlayFault Fault(string text) => new(this, text);
    internal PlayFault Missing(string what, string name, IEnumerable<string> known) => Fault($"'{name}' is not {what}; there are {string.Join(", ", known)}");
}
