[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>An empty world for a test, and proof that nothing went wrong in it unless the test says so.</summary>
public abstract class World : IDisposable
{
    protected readonly List<string> Faults = [];

    protected World()
    {
        Frame.Reset();
        Logger.Written += Listen;
    }

    public virtual void Dispose()
    {
        Logger.Written -= Listen;
        Frame.Reset();
        Assert.Empty(Faults);
        GC.SuppressFinalize(this);
    }

    void Listen(string text, string trace, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            Faults.Add(text + "\n" + trace);
    }
}
