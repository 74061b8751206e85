using Look;
using QTK;

namespace Tests;

/// <summary>The whole game, started as a player starts it, with all its guides.</summary>
public abstract class RobotWorld : World
{
    /// <summary>Turns of the robot without any step forward.</summary>
    const int Patience = 900;

    private protected readonly Regular Robot = new();
    private protected readonly RobotCamera Camera = new();
    readonly Eyes eyes = new();

    /// <summary>Every screen that has been open.</summary>
    protected readonly SortedSet<string> Seen = [];

    protected static ObjectManager Models => ObjectManager.GetInstance();

    protected RobotWorld()
    {
        Content.Ready();
        SeenSave.KnowsGuides = SeenSave.IsGreeted = false;
    }

    protected static int Count(EItemID item) => Models.itemDataModel.GetItemNum((int)item);
    protected static int Setting(string name, int usual) => (Environment.GetEnvironmentVariable(name) ?? "").ToInt(usual);

    /// <summary>Only the package that has levels and nothing else.</summary>
    private protected bool IsSub { get; set; }

    protected void Start()
    {
        Frame.Reset();
        if (IsSub)
            PackConfigVO.ToolType = "sub";
        GameWorld.OpenGame();
        if (IsSub)
        {
            for (int i = 0; i < 1_000_000 && GameObject.FindComponent<TopUIViewLogic>() is null; i++)
                Frame.Tick();
            GameWorld.WaitFor(() => GameObject.FindComponent<LoadingSubViewLogic>() is null);
            return;
        }
        // Assets come from another thread, in their own time.
        for (int i = 0; i < 1_000_000 && GameObject.FindComponent<LoadingMainViewLogic>() is not { loginBtn.ActiveSelf: true }; i++)
            Frame.Tick();
        for (int i = 0; i < 60 && GameObject.FindComponent<LoadingMainViewLogic>() is not null; i++)
        {
            Frame.Run(0.5);
            Hand.Press("Play", "skipBtn", ".*Close.*");
        }
    }

    /// <summary>As if so much had been played, without the time that it takes.</summary>
    /// <param name="day">Of the story; 0 for the levels alone.</param>
    protected void JumpTo(int level, int day)
    {
        if (level == 1)
            return;
        if (IsSub)
            Start();
        else
            GameWorld.Start();
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        LevelOptions.JumpTo(level);
        if (day > 0)
            Models.townTaskModel.SetTaskDay(day, 0);
    }

    /// <summary>Fails with a picture when the game logs an error, shows less than it should, a count falls below zero, or nothing moves any more.</summary>
    protected void PlayUntil(Func<bool> isDone, string doing = "")
    {
        for (var (idle, last) = (0, Standing()); !isDone(); idle++)
        {
            Robot.Turn();
            Check(doing);
            Camera.Look($"{WallClock.Now:d MMMM}");
            if (Standing() != last)
                (idle, last) = (0, Standing());
            else if (idle > Patience)
                Fail($"There is no way on. {doing}");
        }

        static (int, int) Standing() => (GuideManager.Level, Models.townTaskModel.GetDoingTaskList().Sum() + Count(EItemID.Star));
    }

    protected void Check(string doing)
    {
        Seen.UnionWith(Hand.Screens);
        if (Faults.Count > 0)
            Fail($"{doing}\n{Faults[0]}");
        if (eyes.FindFault() is { } unseen)
            Fail($"{unseen} {doing}");
        foreach (var item in StaticDataManager.instance.ItemMap.list)
            if (Models.itemDataModel.GetItemNum(item.id) < 0)
                Fail($"Item {item.id} is below zero. {doing}");
    }

    static void Fail(string what)
    {
        string picture = new Film(Path.Combine(AssetBuilder.Builder.Root, "artifacts", "robots")).Picture($"{WallClock.Now:yyyyMMdd-HHmmss}");
        Assert.Fail($"{what}\nLevel {GuideManager.Level}, tasks {string.Join(' ', Models.townTaskModel.GetReceiveTaskList().Select(task => task.TaskID))}, "
            + $"guide {GuideManager.Instance.GuideID}, mask {ViewManager.Instance.touchMaskActive}, on {WallClock.Now:yyyy-MM-dd}\n"
            + $"{string.Join(", ", Hand.Screens)}\n{picture}");
    }
}
