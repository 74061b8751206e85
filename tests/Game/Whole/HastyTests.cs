/*
 * Lets an impatient player act in bursts while the game still moves, waits until it is calm and
 * then looks for broken state. A test prepares a seeded world, brings it to a level and calls
 * Play, which alternates Burst and ComeToRest; Wait passes all time in these and looks for faults
 * after each stretch. Every fault goes through Complain, which collects it with a picture and the
 * last deeds, so a test fails only at its end and with the whole list. After a broken rest the
 * next burst starts the game again, so that later faults are not mere consequences.
 */
using System.Globalization;
using Look;
using QTK;

namespace Tests;

/// <summary>
/// Players who act during every animation, in short bursts. After each burst the game comes to rest and must be sound: see <see cref="Rest"/> and
/// <see cref="Probes"/>. <c>HASTY_RUNS=300 ./test --filter Hasty</c> plays so many games more, from saves early to late; HASTY_SEED names the first.
/// </summary>
public sealed class HastyTests : RobotWorld
{
    /// <summary>The levels at which saved games stand. The first is a new player's.</summary>
    static readonly int[] marks = [1, 2, 3, 4, 9, 16, 24, 33, 45, 62, 85, 110, 140, 175, 215, 260, 300, 340, 420];
    /// <summary>Levels of the package that has nothing else.</summary>
    static readonly int[] subMarks = [1, 12, 90, 230];
    static readonly string[] seasonDays = ["2025-10-22", "2025-11-02", "2025-12-05", "2025-12-20", "2025-12-26", "2026-01-05", "2026-03-25", "2026-04-05"];
    static readonly string folder = Path.Combine(AssetBuilder.Builder.Root, "artifacts", "robots");

    /// <summary>Every fault once, with the way there.</summary>
    readonly List<string> found = [];
    /// <summary>
    /// The bare texts of the faults of one game, so that each is reported once in it. Prepare
    /// clears them, while found grows over all games of a test.
    /// </summary>
    readonly HashSet<string> met = [];
    Random chance;
    Impatient player;
    Probes probes;
    Leftovers leftovers;
    Eyes eyes;
    string run;
    /// <summary>What comes next would only be its consequence.</summary>
    bool isSpoilt;

    /// <summary>
    /// The SUB package is asked only whether the player is at home; otherwise the main view must
    /// also show its buttons.
    /// </summary>
    static bool IsHome => Regular.IsAtHome && (GameConst.GAME_TYPE == GameConstType.SUB || GameObject.FindComponent<MainUIViewLogic>().m_SubVisible);
    static bool IsCalm => (IsHome || Regular.IsInLevel) && !ViewManager.Instance.touchMaskActive && Pointers.Enabled && Phone.Handset.Current.Sheet is null;

    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 3, 1)]
    [InlineData(3, 12, 2)]
    [InlineData(4, 60, 6)]
    [InlineData(5, 120, 7)]
    [InlineData(6, 340, 11)]
    [InlineData(7, 30, 0)]
    public void Whatever_is_interrupted_the_game_is_sound_at_rest(int seed, int level, int day)
    {
        Prepare(seed);
        // Day 0 in the data above stands for the package that has only levels.
        IsSub = day == 0;
        JumpTo(level, day);
        Play($"seed {seed}, level {level}", 5);
        Assert.True(found.Count == 0, string.Join('\n', found));
    }

    [Fact]
    public void So_it_is_for_many_more_players()
    {
        int first = Setting("HASTY_SEED", 1000);
        // With the default of 0 runs the loop does not start, and the test passes without playing.
        for (int seed = first; seed < first + Setting("HASTY_RUNS", 0); seed++)
        {
            Prepare(seed);
            // The lower bound -1 stands for the SUB package, 1 game in 20. Any other draw is an
            // index into marks.
            int save = chance.Next(-1, marks.Length);
            IsSub = save < 0;
            if (IsSub)
                JumpTo(save = subMarks[chance.Next(subMarks.Length)], 0);
            else
                Load(marks[save]);
            Play($"seed {seed}, {(IsSub ? $"sub {save}" : $"save {marks[save]}")}", 15);
        }
        Assert.True(found.Count == 0, string.Join('\n', found));
    }

    /// <summary>A new player, on a date of his own.</summary>
    void Prepare(int seed)
    {
        // A seed brings the same game whatever has been played and read before.
        chance = new(seed);
        Frame.Reset();
        Content.Ready();
        if (Directory.Exists(Home))
            Directory.Delete(Home, true);
        // The player, the probes and the draws below share one generator, so a draw that is added
        // or moved here changes the whole game of a known seed.
        player = new(chance, Begin, Complain);
        probes = new(chance, player, Complain);
        leftovers = new(Complain);
        eyes = new();
        met.Clear();
        SeenSave.KnowsGuides = chance.Next(2) == 0;
        WallClock.Set(player.Taste == "seasons" ? DateTime.Parse(seasonDays[chance.Next(seasonDays.Length)], CultureInfo.InvariantCulture).AddHours(12)
            : Look.Player.PlainDay.AddDays(chance.Next(365)));
    }

    /// <summary>Takes a game that a robot has really played, as far as it goes: some minutes, the first time.</summary>
    void Load(int level)
    {
        // The saves are made in rising order, so the folder of the last one shows that all are
        // there.
        if (!Directory.Exists(SaveAt(marks[^1])))
            PlayThrough();
        Copy(SaveAt(level), Home);
        // The clock is only moved forward, so a save is never played before the date at which it
        // was made. The first save has no date file; the check of the level comes first and keeps
        // it from being read.
        if (level > marks[0] && DateTime.Parse(File.ReadAllText(Path.Combine(Home, "date")), CultureInfo.InvariantCulture) is var date && date > WallClock.Now)
            WallClock.Set(date);
    }

    void PlayThrough()
    {
        // Clock and guides belong to the game just prepared. They are replaced here by fixed
        // values, so that the saves do not depend on the seed that happened to need them first,
        // and are put back at the end.
        var (now, knowsAll) = (WallClock.Now, SeenSave.KnowsGuides);
        SeenSave.KnowsGuides = false;
        WallClock.Set(Look.Player.PlainDay);
        Rng.Seed(1);
        // The first save is an empty folder: a new player has no files.
        Directory.CreateDirectory(SaveAt(marks[0]));
        Start();
        foreach (int level in marks[1..])
        {
            PlayUntil(() => GuideManager.Level >= level);
            // The robot must go home after the level instead of starting the next, because saves
            // are taken at home. It may play on afterwards.
            Robot.PlaysOn = false;
            PlayUntil(() => Regular.IsAtHome);
            Robot.PlaysOn = true;
            Frame.Run(3);
            Frame.Reset();
            Copy(Home, SaveAt(level));
            // The date is written before the clock skips 23 hours, so it is the moment of the
            // save. The robot then goes on from the saved files almost a day later.
            File.WriteAllText(Path.Combine(SaveAt(level), "date"), $"{WallClock.Now:s}");
            WallClock.Skip(TimeSpan.FromHours(23));
            Start();
        }
        Frame.Reset();
        Directory.Delete(Home, true);
        WallClock.Set(now);
        SeenSave.KnowsGuides = knowsAll;
    }

    static string SaveAt(int level) => Path.Combine(folder, "saves", $"{level}");

    static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.GetFiles(from))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)), true);
    }

    void Play(string name, int bursts)
    {
        run = $"{name}, {player.Taste}{(SeenSave.KnowsGuides ? "" : ", guides")}";
        Robot.PlaysOn = false;
        // Seeded here and not in Prepare, since PlayThrough may have run in between and set its
        // own seed.
        Rng.Seed(chance.Next());
        try
        {
            Begin();
            foreach (var (item, count) in ((EItemID, int)[])[(EItemID.Coin, 3000), (EItemID.Money, 150), (EItemID.Star, player.Taste == "tasks" ? 150 : 12),
                (EItemID.Energy, 20), (EItemID.ChallengeTicket, 10)])
                Models.itemDataModel.ChangeItemNum((int)item, count);
            // Starting as spoilt makes the first burst begin the game again, this time with the
            // items just given.
            for (isSpoilt = true; bursts > 0; bursts--)
            {
                player.Deeds.Clear();
                if (isSpoilt)
                    Begin();
                Burst();
                ComeToRest();
            }
        }
        catch (Exception fault)
        {
            // An exception ends this game only. It is reported like any other fault, and the next
            // seed still gets its turn.
            Complain($"{fault.GetType().Name}: {fault.Message}\n{fault.StackTrace}");
        }
    }

    void Begin()
    {
        // The listeners are added after each start. The names of opened views go among the
        // player's deeds, so a report shows what each deed brought up.
        Start();
        isSpoilt = false;
        leftovers.Listen();
        EventManager.Instance.AddEventListener(EventManager.EVENT_SHOW_VIEW, (_, name) => player.Deeds.Add($"<{name}>"));
    }

    void Burst()
    {
        for (int left = chance.Next(4, 40); left > 0; left--)
        {
            // Asked before the deed, because the deed itself may lead home. Only a way back from
            // elsewhere gives a chance to pounce, and a pounce that reaches a level ends the
            // burst, so that the level is examined at rest.
            bool wasAway = !IsHome && !GameWorld.IsPlaying;
            player.Act();
            if (player.WantsPlay && wasAway && Pounce())
                return;
            Wait(player.Pause);
        }
    }

    /// <summary>As soon as home's buttons are back he presses Play: a flow that has only paused would go on over the level.</summary>
    /// <returns>Whether he is in a level.</returns>
    bool Pounce()
    {
        // Waits at most 25 times 0.1 seconds for home. Even then he lets one chance in four go by.
        for (int i = 0; i < 25 && !IsHome; i++)
            Wait(0.1);
        if (!IsHome || chance.Next(4) == 0)
            return false;
        Wait(chance.NextDouble() * 0.3);
        player.Note("POUNCE");
        Hand.Press("PlayGameBtn|PlayBtn");
        Wait(4);
        if (!GuideManager.Instance.mGameUIViewLogic.Exists())
            return false;
        if (QZStoryManager.Instance.isStorying)
            Complain("a story plays in a level");
        return true;
    }

    void ComeToRest()
    {
        player.Note("REST");
        Wait(2);
        // Rest means five calm turns in a row, with 0.8 seconds after each; any unrest sets the
        // count back to 0. While it is not calm the robot takes a turn, and every 40th turn
        // presses Escape too. From turn 500 on the game counts as stuck.
        for (int turn = 0, calm = 0; calm < 5; turn++)
        {
            calm = IsCalm ? calm + 1 : 0;
            if (!IsCalm && turn % 40 == 39)
                Hand.Escape();
            if (!IsCalm)
                Robot.Turn();
            Wait(IsCalm ? 0.8 : 0);
            if (turn < 500)
                continue;
            Complain($"there is no way on: {string.Join(' ', Hand.Screens.Except(Rest.HomeViews))}, mask {ViewManager.Instance.touchMaskActive}, "
                + $"pointers {Pointers.Enabled}, guide {GuideManager.Instance.GuideID}, story {QZStoryManager.Instance.isStorying}");
            isSpoilt = true;
            return;
        }
        // Coins may still be on their way.
        if (Broken().Count > 0)
            Wait(6);
        // Asked anew after the wait, so only what is still wrong six seconds later is a fault.
        foreach (string what in Broken())
        {
            isSpoilt = true;
            Complain(what);
        }
        if (!isSpoilt && IsHome)
            probes.TryHome();
        else if (!isSpoilt && Regular.IsInLevel)
            probes.TryLevel();
        // Looks once more for faults, now for those that the probes have caused.
        Wait(0);
    }

    static List<string> Broken()
        => IsHome ? [.. Rest.AtHome().Select(what => "home: " + what)] : Regular.IsInLevel ? [.. Rest.InLevel().Select(what => "level: " + what)] : [];

    void Wait(double seconds)
    {
        Frame.Run(seconds);
        if (eyes.FindFault() is { } unseen)
            Complain(unseen);
        foreach (var item in StaticDataManager.instance.ItemMap.list)
            if (Models.itemDataModel.GetItemNum(item.id) < 0)
                Complain($"item {item.id} is below zero");
        // The list is emptied once it is passed on, or the same faults would come up at each later
        // wait.
        Faults.ForEach(Complain);
        Faults.Clear();
    }

    void Complain(string what)
    {
        if (!met.Add(what))
            return;
        // The name is made from the run: "seed 3, level 12, tasks" gives
        // hasty-seed-3-level-12-tasks-1 for the first fault of that game.
        string picture = new Film(folder).Picture($"hasty-{run.Replace(", ", "-").Replace(' ', '-')}-{met.Count}");
        found.Add($"{what}\n  {run}, {WallClock.Now:yyyy-MM-dd}, level {GuideManager.Level}; open: {string.Join(' ', Rest.Stack.Except(Rest.HomeViews))}\n"
            + $"  {string.Join(", ", player.Deeds.TakeLast(40))}\n  {picture}");
        // Written at once, so the findings of a long run remain even if it is broken off.
        File.AppendAllText(Path.Combine(folder, "hasty.txt"), found[^1] + "\n");
    }
}
