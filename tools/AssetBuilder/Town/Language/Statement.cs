/*
 * Turns the text of a map or piece file into a tree of statements. Read finds each line's parent
 * by indent, ReadLine builds the statements of one line from the tokens that Split cuts, and Add
 * sorts the arguments into Plain and Named. Readers then ask for arguments by position or by name
 * and throw Fault, which carries the file and line.
 */
namespace AssetBuilder.Town;

/// <summary>A line of a piece or a map: a word, its arguments, and the lines indented below it or written behind its colon.</summary>
sealed class Statement
{
    internal string File;
    internal int Line;
    internal string Word;
    /// <summary>The arguments without names, as written.</summary>
    internal readonly List<string> Plain = [];
    /// <summary>The arguments written name=value.</summary>
    internal readonly List<(string Name, string Text)> Named = [];
    internal readonly List<Statement> Body = [];

    /// <summary>All that it says, without notes and layout.</summary>
    internal string Source => $"{Word} {string.Join(' ', Plain)} {string.Join(' ', Named)} [{string.Join(';', Body.Select(inner => inner.Source))}]";

    /// <summary>
    /// Null when the argument is missing, since Find then returns a default tuple; of duplicates
    /// the first counts.
    /// </summary>
    internal string this[string name] => Named.Find(argument => argument.Name == name).Text;

    internal TownFault Fault(string text) => new(File, Line, text);

    internal static List<Statement> Read(string file, string text)
    {
        var top = new List<Statement>();
        var open = new Stack<(int Indent, List<Statement> Body)>([(-1, top)]);
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.Split("//")[0].TrimEnd();
            if (line.Length == 0)
                continue;
            int indent = line.Length - line.TrimStart().Length;
            // Indents 0, 4, 2 put the second and the third line both below the first; the -1 at
            // the bottom is never popped.
            while (open.Peek().Indent >= indent)
                open.Pop();
            // Peek is evaluated before Push, so it still gives the parent's body.
            open.Push((indent, ReadLine(file, number, line, open.Peek().Body).Body));
        }
        return top;
    }

    /// <returns>The last statement of the line, to which indented lines belong.</returns>
    static Statement ReadLine(string file, int number, string line, List<Statement> into)
    {
        Statement current = null, last = null;
        foreach (var token in Split(line) ?? throw new TownFault(file, number, "a bracket or quote is left open"))
        {
            bool ends = token[^1] is ':' or ';';
            var word = ends ? token[..^1] : token;
            if (current is null)
                into.Add(last = current = new() { File = file, Line = number, Word = word });
            else if (word.Length > 0)
                current.Add(word);
            // In "a: b 1; c 2" the colon moves into a's body, while the semicolon only ends b, so
            // c becomes its sibling.
            if (token[^1] == ':')
                into = current.Body;
            if (ends)
                current = null;
        }
        return last;
    }

    void Add(string argument)
    {
        int cut = argument.IndexOf('=');
        // "x=3" is named, while "a==b", "a<=b", "=3" and "x=" stay plain, so comparisons are kept
        // whole.
        if (cut > 0 && cut < argument.Length - 1 && argument[cut + 1] != '=' && argument[..cut].All(c => char.IsLetterOrDigit(c) || c == '_'))
            Named.Add((argument[..cut], argument[(cut + 1)..]));
        else
            Plain.Add(argument);
    }

    /// <summary>Cuts at blanks outside brackets and quotes; null when these don't close.</summary>
    internal static List<string> Split(string line)
    {
        var tokens = new List<string>();
        int depth = 0, start = 0;
        bool isQuoted = false;
        // Runs one step past the end, where a made-up blank closes the last token.
        for (int i = 0; i <= line.Length; i++)
        {
            char c = i < line.Length ? line[i] : ' ';
            if (c == '"')
                isQuoted = !isQuoted;
            else if (!isQuoted)
                depth += c is '(' or '[' ? 1 : c is ')' or ']' ? -1 : 0;
            if (c != ' ' || isQuoted || depth != 0)
                continue;
            if (i > start)
                tokens.Add(line[start..i]);
            start = i + 1;
        }
        return depth == 0 && !isQuoted ? tokens : null;
    }
}
