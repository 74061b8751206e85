[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>An empty world for a test, with a player's folder of its own, and proof that nothing went wrong in it unless the test says so.</summary>
public abstract class World : IDisposable
{
    protected readonly List<string> Faults = [];
    /// <summary>Made when somebody first asks for <see cref="DataFolder.Path"/>.</summary>
    protected readonly string Home = Path.Combine(Path.GetTempPath(), $"vornel-test-{Guid.NewGuid():N}");

    protected World()
    {
        GameStatics.Remember();
        Frame.Reset();
        WallClock.Set(Look.Player.PlainDay);
        Rng.Seed(1);
        SeenSave.KnowsGuides = SeenSave.IsGreeted = true;
        BackgroundWork.IsImmediate = true;
        DataFolder.Path = Home;
        Logger.Written += Listen;
    }

    public virtual void Dispose()
    {
        Logger.Written -= Listen;
        Frame.Reset();
        Screen.Resize(640, 1136);
        (Device.Current, Logger.IsEnabled, DataFolder.Path) = (new(), true, null);
        // Content of the test's own may still be read in the background.
        if (Assets.Folder?.StartsWith(Home, StringComparison.Ordinal) == true)
            Assets.AwaitQuiet();
        if (Directory.Exists(Home))
            Directory.Delete(Home, true);
        Faults.AddRange(GameStatics.LeftOver());
        Assert.True(Faults.Count == 0, string.Join('\n', Faults));
        GC.SuppressFinalize(this);
    }

    void Listen(string text, string trace, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            Faults.Add(text + "\n" + trace);
    }
}
