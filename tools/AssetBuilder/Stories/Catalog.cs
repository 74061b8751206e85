/*
 * Turns the names in screenplays into the ids of the game's tables. All tables are read when the
 * catalog is made, each row through JSON into its type, while maps are read when first asked for
 * and then kept. Lookups that are given a cue throw its fault when a name is unknown, mostly with
 * the names that would do. Those without one answer with null, false, 0 or an empty list, and the
 * caller decides.
 */
using AssetBuilder.Town;
using Engine;

namespace AssetBuilder.Stories;

/// <summary>What screenplays can name: the cast with its moods and actions, thoughts, texts, tasks and maps.</summary>
sealed class Catalog(Sources assets)
{
    /// <summary>The owner of the actions that all people can do.</summary>
    const string Everybody = "Person";

    /// <summary>
    /// The same tables that the fields below load.
    /// </summary>
    internal static readonly string[] Tables = ["CharacterList", "PotraitList", "CharacterActionList", "ImagineList", "Task", "Language_Story_en",
        "ChaAIAction"];

    readonly List<ICharacterItem> cast = Rows<ICharacterItem>(assets, "CharacterList");
    readonly List<IPotraitItem> moods = Rows<IPotraitItem>(assets, "PotraitList");
    readonly List<ICharacterActionItem> actions = Rows<ICharacterActionItem>(assets, "CharacterActionList");
    readonly List<IImagineItem> thoughts = Rows<IImagineItem>(assets, "ImagineList");
    readonly List<ITownTaskVO> tasks = Rows<ITownTaskVO>(assets, "Task");
    readonly List<ICharacterAiActionItem> pastimes = Rows<ICharacterAiActionItem>(assets, "ChaAIAction");
    /// <summary>
    /// Only the keys are kept, as screenplays just ask whether a text exists.
    /// </summary>
    readonly HashSet<string> texts = [.. Rows<ILangVO>(assets, "Language_Story_en").Select(row => row.key)];
    readonly Dictionary<int, TownPlan> maps = [];

    internal ICharacterItem Find(string name) => cast.Find(row => row.chaName == name);
    /// <summary>
    /// The suggestions are those with portraits, not the whole cast.
    /// </summary>
    internal ICharacterItem Person(Cue cue, string name) => Find(name) ?? throw cue.Missing("a cue or one of the cast", name, Speakers);
    internal bool HasText(string key) => texts.Contains(key);

    /// <summary>What somebody does on a stroll; for those without rows of their own, what everybody does.</summary>
    internal List<int> Pastimes(ICharacterItem who, ChaAiActType occasion)
    {
        // A single row of his own, for whatever occasion, shuts out the shared ones under 0.
        // Somebody with rows only for arriving therefore gets an empty list for a click.
        int owner = pastimes.Exists(row => row.ChaID == who.id) ? who.id : 0;
        return [.. pastimes.Where(row => row.ChaID == owner && row.Type == (int)occasion).Select(row => row.id)];
    }

    /// <summary>The task that plays a story; 0 when none does.</summary>
    internal int TaskOf(int story) => tasks.Find(task => task.StoryID == story || task.FinishStory == story)?.TaskID ?? 0;

    internal int Mood(Cue cue, ICharacterItem who, string name)
    {
        var own = moods.FindAll(row => row.chaName == who.chaName);
        // Told apart from an unknown mood, since without a portrait there are no moods to suggest.
        if (own.Count == 0)
            throw cue.Missing("somebody with a portrait", who.chaName, Speakers);
        return own.Find(row => row.expressName == name)?.id ?? throw cue.Missing($"a mood of {who.chaName}", name, own.Select(row => row.expressName));
    }

    internal int Action(Cue cue, ICharacterItem who, string name)
        => FindAction(who, name) ?? throw cue.Missing($"an action of {who.chaName}", name, ActionsOf(who).Select(row => row.actionName));

    /// <summary>
    /// For callers that can do without, such as a line whose speaker may have no "talk". If his own
    /// and a shared action have the same name, the earlier row in the table counts.
    /// </summary>
    internal int? FindAction(ICharacterItem who, string name) => ActionsOf(who).FirstOrDefault(row => row.actionName == name)?.id;

    /// <summary>
    /// Screenplays leave out the prefix: "coffee" finds "imagine_coffee", and the suggestions are
    /// shortened likewise.
    /// </summary>
    internal int Thought(Cue cue, string name)
        => thoughts.Find(row => row.resName == "imagine_" + name)?.id
            ?? throw cue.Missing("a thought", name, thoughts.Select(row => row.resName.Replace("imagine_", "")));

    internal TownPlan Map(Cue cue, int number)
    {
        // Asked first, so that a wrong number becomes a fault of the cue instead of a failed read.
        if (!assets.Files.Contains(TownPlan.FileOf(number)))
            throw cue.Fault($"there is no map {number}");
        return maps.TryGetValue(number, out var known) ? known : maps[number] = TownPlan.Read(assets, number);
    }

    IEnumerable<string> Speakers => moods.Select(row => row.chaName).Distinct();

    /// <summary>
    /// "And" binds before "or": his own actions count for anybody, the shared ones only for
    /// figures.
    /// </summary>
    IEnumerable<ICharacterActionItem> ActionsOf(ICharacterItem who)
        => actions.Where(row => row.chaName == who.chaName || row.chaName == Everybody && who.chaType == CharacterType.Figure);

    /// <summary>What is wrong with a table is told by the tables' own check.</summary>
    static List<T> Rows<T>(Sources assets, string table) => [.. Fragments.Of(assets).Where(files => files.Key == table).SelectMany(files => files)
        .SelectMany(file => Fragments.RowsOf(file, assets.Read(file), new())).Select(row => RecordJson.Read<T>(row.ToString()))];
}
