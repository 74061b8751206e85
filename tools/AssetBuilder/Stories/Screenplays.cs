/*
 * Compiles the screenplays cue by cue into files, table rows and a list of needed assets, and
 * collects faults instead of stopping at the first. A "story" cue finishes the play before it and
 * opens a new one; the cues behind it go to Staging or, if their first word is no cue there, to
 * Blocking as a person's line. FinishPlay turns the play into its file and its StoryList row. The
 * build step and the checks get the same compilation through Of.
 */
using System.Runtime.CompilerServices;
using AssetBuilder.Town;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>All screenplays, compiled: the files that the game plays and the rows that they add to its tables. See stories/README.md.</summary>
sealed class Screenplays
{
    /// <summary>The tables that get rows from screenplays, and the folders that they are built into.</summary>
    internal static readonly Dictionary<string, string> Tables = new()
    {
        ["StoryList"] = "tables",
        ["StorySlotAction"] = "tables",
        ["MsgStory"] = "tables",
        ["Language_Story_en"] = "texts",
    };

    static readonly ConditionalWeakTable<Sources, Screenplays> compiled = [];

    internal readonly Catalog Catalog;
    internal readonly Faults Faults = new();
    internal readonly Dictionary<string, string> Files = [];
    internal readonly List<(string Table, string File, JObject Row)> Rows = [];
    /// <summary>Pictures, sounds and views, which can be looked for only when everything is built.</summary>
    internal readonly List<(string Kind, string Name, Cue Cue)> Needs = [];

    /// <summary>
    /// The ids claimed so far across all files, each with the cue that claimed it, so that a
    /// duplicate can point to the first.
    /// </summary>
    readonly Dictionary<int, Cue> ids = [];
    Play play;

    internal Screenplays(Sources assets, IEnumerable<(string File, string Text)> plays)
    {
        Catalog = new(assets);
        foreach (var (file, text) in plays)
        {
            // After a first line that is wrong, the story's other lines would only repeat that.
            bool isLost = false;
            // The filter runs lazily, just before each cue is read, so it sees the isLost that the
            // cue before has set.
            foreach (var cue in Cue.Read(file, text).Where(cue => !isLost || cue.Next is "story" or "script"))
            {
                Try(() => Read(cue));
                isLost = play is null && Faults.Any;
            }
            // No "story" cue follows the last story of a file, so it is finished here and can't
            // run on into the next file.
            Try(FinishPlay);
        }
    }

    /// <summary>
    /// Racing threads may run the factory more than once, but GetValue hands all of them the same
    /// result.
    /// </summary>
    internal static Screenplays Of(Sources assets)
        => compiled.GetValue(assets, _ => new(assets, assets.In("stories", ".play").Select(file => (file, assets.Read(file)))));

    /// <summary>
    /// The object's property names become the row's columns, so they must be spelled like the
    /// fields of the table's class.
    /// </summary>
    internal void AddRow(string table, Cue cue, object row) => Rows.Add((table, cue.File, JObject.FromObject(row)));

    internal void AddFile(string name, Cue cue, string text)
    {
        if (!Files.TryAdd(name, text))
            throw cue.Fault($"the name {name} is taken");
    }

    void Read(Cue cue)
    {
        string word = cue.Word("a cue");
        // Tried on its own, so that a fault in finishing the old story doesn't cost the new one
        // its first line.
        if (word is "story" or "script")
            Try(FinishPlay);
        // The play is set before Claim can throw: a story with a taken id is still read, and its
        // other lines are checked too.
        if (word == "story")
            Claim((play = new(cue, this)).Id, cue);
        else if (word == "script")
            ListScript(cue);
        else if (play is null)
            throw cue.Fault("a story begins with its id and name: 'story 12 sign'");
        else if (word == "stroll")
            AddFile(cue.Word("the file's name"), cue, Blocking.WriteStroll(cue, play, Catalog.Person(cue, cue.Word("a name")), cue.Words("a spot")));
        else if (play.Gone.Contains(word))
            throw cue.Fault($"{word} has left the town; who comes back 'fades out' instead");
        else if (!new Staging(play, cue).Read(word))
            new Blocking(play, cue, play.RoleOf(cue, word)).Read();
        // Words left over are a fault, though what the cue has added by then stays.
        cue.End();
    }

    /// <summary>"script 9001 story_rehearsal": a row for a story that is written in commands.</summary>
    void ListScript(Cue cue)
    {
        var (id, name) = ((int)cue.Number("the story's id"), cue.Word("the script's file"));
        // Claimed before anything is added, so a duplicate leaves neither a need nor a row.
        Claim(id, cue);
        Needs.Add(("text", name, cue));
        AddRow("StoryList", cue, new { id, filePath = name });
    }

    void Claim(int id, Cue cue)
    {
        if (!ids.TryAdd(id, cue))
            throw cue.Fault($"a second story {id}; the first is at assets/{ids[id].File}:{ids[id].Line}");
    }

    void FinishPlay()
    {
        if (play is not { } done)
            return;
        // Cleared before Finish or AddFile can throw; otherwise the next call would finish the
        // same play again and add its end twice.
        play = null;
        // A taken name throws here, before the StoryList row is added.
        AddFile(done.Name, done.Head, done.Finish().ToString(Formatting.None));
        AddRow("StoryList", done.Head, new { id = done.Id, filePath = done.Name, SlotActionId = done.SlotActions });
    }

    /// <summary>
    /// Only these two kinds of fault become reports; any other exception goes on to the caller.
    /// </summary>
    void Try(Action work)
    {
        try
        {
            work();
        }
        catch (PlayFault fault)
        {
            fault.Report(Faults);
        }
        catch (TownFault fault)
        {
            fault.Report(Faults);
        }
    }
}
