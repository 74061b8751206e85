/*
 * Reads lines that declare joints, poses and moves, and writes each move as a clip. Take sorts a
 * line by its first word; a line that starts with a number adds keys to the last move declared, so
 * the order of lines matters. Clips are built only after the whole file is read, so a joint
 * declared below a move still gets its track there. A line that can't be read becomes a fault with
 * its row, and reading goes on.
 */
using System.Text;
using System.Xml.Linq;

namespace AssetBuilder.People;

/// <summary>
/// Turns a file of moves into clips. Each clip gets a track for every joint, so that nothing is left over from the clip before it.
/// people/README.md says how moves are written.
/// </summary>
sealed class Moves
{
    /// <param name="Path">The node; empty for the object that plays the clip.</param>
    sealed record Joint(string Path, string Property, string[] Rest);

    /// <param name="IsEven">It goes from key to key at an even pace, as a stride does.</param>
    sealed record Move(string Name, double Seconds, bool Loops, bool IsEven, Move Like)
    {
        /// <summary>For each joint its values by the share of the move that has passed.</summary>
        internal Dictionary<string, SortedDictionary<double, string>> Keys { get; } = [];
    }

    readonly Dictionary<string, Joint> joints = [];
    readonly Dictionary<string, string[]> poses = [];
    readonly List<Move> moves = [];

    internal static void Write(string file, Output output)
    {
        var read = new Moves();
        foreach (var (row, line) in output.Assets.Read(file).Split('\n').Index())
        {
            try
            {
                // Trimming the words also drops the carriage return that Windows line ends leave
                // behind, so such a blank line yields no words.
                read.Take(line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
            }
            catch (FormatException fault)
            {
                output.Faults.Add(file, row + 1, null, fault.Message);
            }
        }
        foreach (var move in read.moves)
        {
            string path = $"clips/people/{move.Name}.xml";
            output.Write(path, Encoding.UTF8.GetBytes(read.ClipOf(move).ToString()));
            output.Add(new(move.Name, "clip", path));
        }
    }

    void Take(string[] words)
    {
        // A keyword with too few words falls through to the share case, where parsing it as a
        // number fails, or to the default while there is no move yet.
        switch (words)
        {
            case []:
                break;
            case ["joint", var name, var path, var property, .. var rest]:
                joints[name] = new(path == "." ? "" : path, property, rest);
                break;
            case ["pose", var name, .. var rest]:
                poses[name] = rest;
                break;
            case ["move", var name, var seconds, .. var rest]:
                // "like" and its name must be the last two words. Only moves above are found, so a
                // chain of likes can't form a circle.
                var like = rest is [.., "like", var other] ? moves.Find(move => move.Name == other) ?? throw new FormatException($"no move '{other}'") : null;
                moves.Add(new(name, double.Parse(seconds), !rest.Contains("once"), rest.Contains("even"), like));
                break;
            case [var share, .. var rest] when moves.Count > 0:
                TakeKeys(double.Parse(share), rest);
                break;
            default:
                throw new FormatException($"'{words[0]}' is not known here");
        }
    }

    void TakeKeys(double share, ReadOnlySpan<string> words)
    {
        // Each turn uses up at least the name. Poses are looked up before joints and expanded
        // here, so a pose may name joints or poses declared after it. Keys stored before a fault
        // stay.
        while (words is [var name, .. var rest])
        {
            words = rest;
            if (poses.TryGetValue(name, out var pose))
            {
                TakeKeys(share, pose);
                continue;
            }
            if (!joints.TryGetValue(name, out var joint) || rest.Length < joint.Rest.Length)
                throw new FormatException(joint is null ? $"no joint or pose '{name}'" : $"'{name}' takes {joint.Rest.Length} values");
            moves[^1].Keys.TryAdd(name, []);
            // The same joint named again at the same share replaces its earlier values.
            moves[^1].Keys[name][share] = string.Join(' ', rest[..joint.Rest.Length]);
            words = rest[joint.Rest.Length..];
        }
    }

    XElement ClipOf(Move move)
        => new("clip", new XAttribute("length", move.Seconds), new XAttribute("wrap", move.Loops ? "Loop" : "Once"),
            joints.Select(joint => new XElement("node", new XAttribute("path", joint.Value.Path), KeysOf(move, joint.Key, joint.Value))));

    static IEnumerable<XElement> KeysOf(Move move, string name, Joint joint)
    {
        // Keys are inherited joint by joint and whole: one key of its own for a joint hides all
        // that the model has for it.
        var source = move;
        while (!source.Keys.ContainsKey(name) && source.Like is not null)
            source = source.Like;
        // A copy, since the keys added below must not reach other moves that share this source.
        var keys = new SortedDictionary<double, string>(source.Keys.GetValueOrDefault(name, []));
        keys.TryAdd(0, string.Join(' ', joint.Rest));
        // Closes the loop. Keys at 0.25 and 0.75 in a looping move of 0.8 seconds give times 0,
        // 0.2, 0.6 and 0.8, the last with the values of the first.
        if (move.Loops && keys.Count > 1)
            keys.TryAdd(1, keys[0]);
        // The pace comes from the move that owns the keys, the length from the move being written.
        // Joints whose rest value is a word get no ease.
        bool isEven = source.IsEven && double.TryParse(joint.Rest[0], out _);
        return keys.Select(key => new XElement("key", new XAttribute("at", Math.Round(key.Key * move.Seconds, 4)),
            new XAttribute(joint.Property, key.Value == "nothing" ? "" : key.Value), isEven ? new XAttribute("ease", "Linear") : null));
    }
}
