/*
 * Compares the needs that the screenplays noted while compiling with the assets that were built,
 * and reports each missing one at its cue's line.
 */
using Engine;

namespace AssetBuilder.Stories;

/// <summary>Looks for the pictures, sounds and views that screenplays name.</summary>
sealed class StoryCheck : ICheck
{
    public void Check(Sources assets, IReadOnlyList<AssetEntry> built, Faults faults) => Check(Screenplays.Of(assets), built, faults);

    internal static void Check(Screenplays plays, IEnumerable<AssetEntry> built, Faults faults)
    {
        // Kind and name form one key without regard to case, so a sound can't stand in for a
        // sprite of the same name.
        var known = built.Select(entry => $"{entry.Kind} {entry.Name}").ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var (kind, name, cue) in plays.Needs.Where(need => !known.Contains($"{need.Kind} {need.Name}")))
            cue.Fault($"there is no {kind} '{name}'").Report(faults);
    }
}
