using Engine;

namespace AssetBuilder;

/// <summary>Looks over everything together once all jobs are done: what one file says about another.</summary>
public interface ICheck
{
    void Check(Sources assets, IReadOnlyList<AssetEntry> built, Faults faults);
}
