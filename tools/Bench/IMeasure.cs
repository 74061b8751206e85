namespace Bench;

/// <summary>Something that the bench measures. Any class here that is one is found by itself and runs in the order of the names.</summary>
interface IMeasure
{
    /// <summary>What it is about, as the heading of its lines.</summary>
    string Name { get; }

    void Run(Report report);
}
