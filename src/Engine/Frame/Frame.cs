namespace Engine;

/// <summary>
/// The heartbeat. A tick is: what came in from outside → input and widget events → start hooks → fixed steps → frame hooks → routines →
/// tweens, clips, puppets, particles → late hooks → layout → end-of-frame routines → deferred destroys.
/// </summary>
public static class Frame
{
    const int MostTicksToCatchUp = 3;
    /// <summary>The same on a computer that takes long for every picture.</summary>
    const int MostTicksWhenSlow = 15;

    static double owed;
    /// <summary>Seconds that a picture takes of late.</summary>
    static double usual;
    static double fixedOwed;

    /// <summary>Widget events: called once a tick, after the raw input of the tick is known.</summary>
    public static event Action Widgets = Pointers.Tick;
    /// <summary>Tweens and whatever else moves without being a component.</summary>
    public static event Action Motion;
    public static event Action Layout = Engine.Layout.Tick;

    /// <summary>Time stands still.</summary>
    public static bool IsPaused { get; private set; }
    /// <summary>The player is busy elsewhere.</summary>
    public static bool IsAway { get; private set; }
    /// <summary>Whether time also stands still while the window is in sight but another one has the keyboard.</summary>
    public static bool PausesInSight;

    /// <summary>The time that <see cref="Advance"/> was given, and the frames that came of it. Both stand still in tests and tools.</summary>
    public static double RealSeconds { get; private set; }
    public static long Shown { get; private set; }

    /// <summary>
    /// Lets real time pass. After a stall a few ticks catch up and the rest of the time is dropped. Where every picture takes long, all time counts.
    /// </summary>
    /// <returns>Whether anything has moved on and should be drawn.</returns>
    public static bool Advance(double seconds)
    {
        if (IsPaused)
            return false;
        double most = Math.Clamp(2 * usual, MostTicksToCatchUp * Clock.Step, MostTicksWhenSlow * Clock.Step);
        // However long a single stall is, it tells little.
        usual += (Math.Min(seconds, MostTicksWhenSlow * Clock.Step) - usual) / 10;
        owed = Math.Min(owed + seconds, most + Clock.Step / 2);
        // Screens are rarely exact: a tick that is due within a hair is due.
        bool moved = false;
        while (owed >= Clock.Step * 0.95)
        {
            owed -= Clock.Step;
            Tick();
            moved = true;
        }
        RealSeconds += seconds;
        Shown += moved ? 1 : 0;
        return moved;
    }

    /// <summary>Seconds of real time until the next tick is due.</summary>
    public static double UntilTick => Math.Max(0, Clock.Step - owed);

    /// <summary>One step of the game.</summary>
    public static void Tick()
    {
        Clock.Advance();
        WallClock.Tick();
        MainThread.Run();
        Input.BeginTick();
        Call(Widgets);
        Hooks.RunStarts();
        for (fixedOwed += Clock.Delta; fixedOwed >= Clock.FixedStep - 0.0001; fixedOwed -= Clock.FixedStep)
            Hooks.RunAll(Hook.Fixed);
        Hooks.RunAll(Hook.Frame);
        Routines.Advance(false);
        Call(Motion);
        Hooks.RunAll(Hook.Motion);
        Hooks.RunStarts();
        Hooks.RunAll(Hook.Late);
        Call(Layout);
        Routines.Advance(true);
        DestroyQueue.EndTick();
        Sheets.EndTick();
        Store.EndTick();
    }

    /// <summary>Runs a number of seconds as fast as the machine can: for tests and tools.</summary>
    public static void Run(double seconds)
    {
        for (int i = (int)Math.Round(seconds * Clock.TicksPerSecond); i > 0; i--)
            Tick();
    }

    /// <summary>
    /// The player went elsewhere or came back: pause hooks hear of it, and time stands still. A window that only lost the keyboard to another one
    /// stays in sight, and the game goes on there: people keep a town open beside their work. <see cref="PausesInSight"/> decides otherwise.
    /// </summary>
    public static void Pause(bool away, bool inSight = false)
    {
        bool stands = away && (!inSight || PausesInSight);
        if (stands != IsPaused)
            owed = 0;
        IsPaused = stands;
        if (away == IsAway)
            return;
        IsAway = away;
        Hooks.RunAll(Hook.Pause, away);
        if (away)
            Store.Save();
    }

    /// <summary>Forgets everything: the next test starts with an empty world.</summary>
    public static void Reset()
    {
        (owed, usual, fixedOwed, IsPaused, IsAway, PausesInSight) = (0, 0, 0, false, false, false);
        Hooks.Reset();
        Routines.Reset();
        DestroyQueue.Reset();
        Clock.Reset();
        Scenes.Reset();
        Input.Reset();
        Resetting?.Invoke();
    }

    /// <summary>For whoever keeps a state of their own beside the tree.</summary>
    public static event Action Resetting;

    static void Call(Action phase)
    {
        try
        {
            phase?.Invoke();
        }
        catch (Exception fault)
        {
            Logger.Exception(fault);
        }
    }
}
