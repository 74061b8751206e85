/*
 * Runs a script against the game line by line and reports through say. Play gives each line to Do,
 * which first tries the commands that prepare something or set up a stage of their own. Other
 * commands pass through Begin, which starts the real game unless something is open already. Go
 * lets time pass in ticks, so waits are counted in game time, not real time. A LookFault ends the
 * script at its line, while faults that the game logs only spoil the result, which isGood
 * collects.
 */
using System.Diagnostics;
using System.Globalization;
using AssetBuilder.Town;

namespace Look;

/// <summary>Plays a script on the real game, as fast as the machine can, and tells what it saw and what went wrong.</summary>
public sealed class Player(string folder, Action<string> say)
{
    /// <summary>
    /// Used twice in a tap: how long the finger stays down, and how long the game runs after it is
    /// lifted.
    /// </summary>
    const double TapSeconds = 0.06;
    /// <summary>
    /// Each move gets a tick of its own, so the game sees the finger on its way and not just at the
    /// end.
    /// </summary>
    const int MovesBetweenLetters = 6;
    /// <summary>
    /// Game seconds that a wait without a limit, or one step of a guide, may take before it is a
    /// fault.
    /// </summary>
    const double LongestWait = 20;

    /// <summary>A Wednesday morning outside all seasons: the day on which scripts and tests play unless they say otherwise.</summary>
    public static readonly DateTime PlainDay = new(2025, 3, 12, 10, 0, 0, DateTimeKind.Local);

    readonly Film film = new(folder);
    /// <summary>
    /// Set by whatever puts something on the stage. Once true, Begin does nothing, so a tap after
    /// "view" or "level" acts on that stage instead of starting the game over it.
    /// </summary>
    bool isOpen;
    /// <summary>
    /// Goes only from true to false, and stays false for later scripts on the same player.
    /// </summary>
    bool isGood = true;
    int pictures;

    /// <returns>Whether all that was expected was there and the game reported no fault.</returns>
    public bool Play(string script)
    {
        // The finally below takes the listener off again however the script ends, so a finished
        // player doesn't go on reporting.
        Logger.Written += Listen;
        // Set afresh for each script. The commands "guides" and "daily" turn them off, and have to
        // come before the command that starts the game, because Begin writes them out.
        SeenSave.KnowsGuides = SeenSave.IsGreeted = true;
        try
        {
            foreach (var line in Script.Read(script))
            {
                // Only a LookFault is turned into a message with the line's number. Other
                // exceptions leave Play, after the finally.
                try
                {
                    Do(line);
                }
                catch (LookFault fault)
                {
                    isGood = false;
                    say($"line {line.Number}, {line.Command} {string.Join(' ', line.Words)}: {fault.Message}");
                    return false;
                }
            }
            return isGood;
        }
        finally
        {
            Logger.Written -= Listen;
        }
    }

    void Do(Script.Line line)
    {
        var words = line.Words;
        // Missing words stay null, so a command can fall back on a default. Where a word is
        // required, Need makes the null a fault.
        string first = words.Length > 0 ? words[0] : null;
        string second = words.Length > 1 ? words[1] : null;
        // These cases return instead of breaking, which keeps them from reaching Begin: a date or
        // a stored value must be in place before the game starts.
        switch (line.Command)
        {
            // Before the game begins.
            case "store": Store.Set(Need(first), Need(second)); return;
            // The words are joined again because a date with a time contains a space.
            case "date": WallClock.Set(DateIn(string.Join(' ', words))); return;
            case "seed": Rng.Seed((int)NumberIn(Need(first))); return;
            case "debug": PackConfigVO.ToolMode = "debug"; return;
            case "sub": PackConfigVO.ToolType = "sub"; return;
            case "daily": SeenSave.IsGreeted = false; return;
            case "guides": SeenSave.KnowsGuides = false; return;
            case "size": Resize(Need(first)); return;
            case "view": View(Need(first)); return;
            case "all": All(first); return;
            case "open": Open(Need(first)); return;
            case "level": Level((int)NumberIn(Need(first))); return;
            case "pass": Pass((int)NumberIn(Need(first)), (int)NumberIn(Need(second))); return;
            case "piece": DrawTown(Need(first), town => town.Pieces(words)); return;
            // Need checks the first two words before the range is taken, so a short line ends in a
            // fault with a message and not in a range error.
            case "map": DrawTown($"map-{string.Join('-', words)}", town => town.Map((int)NumberIn(Need(first)), Need(second), words[2..])); return;
            case "story": Story(Need(first)); return;
            case "read": Read(Need(first)); return;
            // The first word names the file and the others are views, hence the shift by one: "row
            // pair A B" makes two pictures, from words 1 and 2.
            case "row": say(film.Row(Need(first), words.Length - 1, i => Show(words[i + 1]))); return;
        }
        Begin();
        switch (line.Command)
        {
            case "wait": Wait(Need(first), second); break;
            case "option": SetOption(Need(first), second); break;
            case "home": ComeHome(); break;
            case "follow": Follow(first is null ? 1 : (int)NumberIn(first)); break;
            case "speed": Clock.Scale = NumberIn(Need(first)); break;
            case "tap": Tap(Need(first)); break;
            // Only where the finger comes down must the node be in reach. Moves and releases may
            // end on something covered.
            case "press": Input.Press(Place(Need(first), true)); Go(); break;
            case "move": Glide(Place(Need(first), false)); break;
            case "release": Input.Release(first is null ? Input.PointerPosition : Place(first, false)); Go(); break;
            case "drag": Drag(Need(first), Need(second)); break;
            case "swipe": Swipe(Need(first), second ?? "LetterPanel"); break;
            case "wheel": Input.Turn(new(0, NumberIn(Need(first)))); Go(); break;
            case "key": PressKey(Need(first)); break;
            case "type": Input.Type(Need(first)); Go(); break;
            case "away": Frame.Pause(true); break;
            case "back": Frame.Pause(false); break;
            case "picture": say(film.Picture(first ?? $"picture-{++pictures}")); break;
            // Without more words it is 8 pictures over 1 second. "film x 2 5" takes the first at
            // once and the others 2 / (5 - 1) = 0.5 seconds apart.
            case "film": Record(Need(first), second is null ? 1 : NumberIn(second), words.Length > 2 ? (int)NumberIn(words[2]) : 8); break;
            case "expect": Expect(Need(first), second); break;
            case "no": ExpectNo(Need(first)); break;
            case "tree": Tree(first); break;
            case "seen": Seen(words); break;
            default: throw new LookFault("no such command; tools/Look/README.md has them all");
        }
    }

    /// <summary>
    /// Draws without starting the game. Faults in the town's data become a LookFault, so that they
    /// are reported with the script's line like any other.
    /// </summary>
    void DrawTown(string name, Func<TownPreview, byte[]> draw)
    {
        try
        {
            say(film.Save(name, draw(new())));
        }
        catch (Exception fault) when (fault is TownFault or InvalidDataException)
        {
            throw new LookFault(fault.Message);
        }
    }

    static DateTime DateIn(string text)
        => DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : throw new LookFault("a date is written 2025-12-24 18:30");

    /// <summary>The game starts with the first command that needs it, as it does for a player.</summary>
    void Begin()
    {
        if (isOpen)
            return;
        // Set before the work, so a start that fails is not tried again by the next command.
        isOpen = true;
        EnsureServer();
        Phone.Handset.Start();
        Opening.Begin();
        SeenSave.Write();
        Go();
    }

    static void EnsureServer()
    {
        // A server that is already there is kept, since several views or levels can be opened in
        // one run.
        if (WebRequest.Inside is null)
            Backend.InsideServer.Start(new());
    }

    /// <summary>For a stage that the game has not set up itself.</summary>
    static void ConnectPhone()
    {
        Phone.Handset.Start();
        QTK.SDKManager.CreateSDKMessenger(GameObject.Find("GameCamera"));
        QTK.SDKManager.Instance.InitSDK();
    }

    GameObject Open(string view)
    {
        // Checked before anything is opened, whatever the case of the letters, so a misspelt name
        // gets the list of views as its answer.
        if (!ReadNames().Contains(view, StringComparer.OrdinalIgnoreCase))
            throw new LookFault($"there is no such view. There are {string.Join(", ", ReadNames())}");
        isOpen = true;
        EnsureServer();
        var opened = GalleryStage.Open(view, static () =>
        {
            ConnectPhone();
            // The first question fetches the catalogue, the second its prices.
            for (int i = 0; i < 2; i++)
            {
                ObjectManager.instance.shopDataModel.GetAllShopList();
                Go(0.1);
            }
        });
        Go();
        return opened;
    }

    /// <summary>Opens a view and waits until what moves in has arrived.</summary>
    void Show(string view)
    {
        Open(view);
        Go(ViewSampleAttribute.SecondsOf(view));
    }

    void Level(int stage)
    {
        isOpen = true;
        LevelStage.Prepare();
        GuideManager.Instance.Init();
        LevelStage.PlayLevel(stage);
        ConnectPhone();
        EnsureServer();
        Go();
    }

    /// <summary>
    /// Read passes the returned function on to StoryReader.Moments. The command "story" drops it
    /// and leaves the story on the stage for the commands that follow.
    /// </summary>
    Func<bool> Story(string name)
    {
        isOpen = true;
        return StoryReader.Start(name, Go);
    }

    void Read(string story)
    {
        foreach (string sheet in film.Sheets(story, StoryReader.Moments(Story(story), Go)))
            say(sheet);
    }

    /// <summary>The robot plays these levels.</summary>
    void Pass(int first, int last)
    {
        isOpen = true;
        LevelStage.Prepare();
        var watch = Stopwatch.StartNew();
        int won = LevelPass.Play(first, last, (level, faults) =>
        {
            // A level with faults spoils the result even if it was played to its end.
            isGood &= faults.Count == 0;
            foreach (string fault in faults)
                say($"level {level}: {fault}");
        });
        // Both ends count: levels 5 to 8 are 8 - 5 + 1 = 4.
        say($"{won} of {last - first + 1} levels played to their end in {watch.Elapsed.TotalSeconds:0} s");
        isGood &= won == last - first + 1;
    }

    void View(string view)
    {
        Show(view);
        say(film.Picture(view));
    }

    /// <summary>Every view gets a player of its own, so that what one sample did doesn't show in the next.</summary>
    void All(string part)
    {
        // Read once, before the loop changes them: each view's folder then lies directly below
        // home, not inside that of the view before, and each view starts at the same time of day.
        var (home, now) = (DataFolder.Path, WallClock.Now);
        bool isFull = new Album(film, view =>
        {
            Frame.Reset();
            DataFolder.Path = Directory.CreateDirectory(Path.Combine(home, view)).FullName;
            WallClock.Set(now);
            return Open(view);
        }, Go, say).Fill([.. ReadNames().Where(view => view.Contains(part ?? "", StringComparison.OrdinalIgnoreCase))]);
        // Leaves nothing of the last view behind and puts the data folder back for the commands
        // that follow.
        Frame.Reset();
        DataFolder.Path = home;
        isGood &= isFull;
    }

    /// <summary>What happens in some seconds.</summary>
    void Record(string name, float seconds, int count) => say(film.Row(name, count, i => Go(i == 0 ? 0 : seconds / (count - 1))));

    static List<string> ReadNames()
    {
        if (Assets.Entries.Count == 0)
            Opening.ReadContent();
        return [.. Views.Names];
    }

    static void Resize(string size)
    {
        var (width, height) = Script.Size(size) ?? throw new LookFault("a size looks like 640x1136");
        Screen.Resize(width, height);
    }

    /// <summary>Some seconds, or until a node is there.</summary>
    static void Wait(string what, string most)
    {
        // A number is always taken as seconds, so a node whose name is a number can't be waited
        // for.
        if (Script.Number(what, out float seconds))
        {
            Go(seconds);
            return;
        }
        double left = most is null ? LongestWait : NumberIn(most);
        // Looks before it checks the limit, so a node that is already there costs no tick, even
        // with a limit of 0.
        for (; Nodes.Find(what) is null; left -= Clock.Step)
        {
            if (left <= 0)
                throw new LookFault("it did not come");
            Go();
        }
    }

    /// <summary>Past the loading screen, as somebody who has seen the opening story.</summary>
    static void ComeHome()
    {
        // The loading screen has to be up before its logic can be found, and the profile is
        // changed before EnterGame so that it is entered as that of a returning player.
        Wait("loginBtn", null);
        var profile = ObjectManager.GetInstance().userDataModel;
        profile.InitUserData();
        profile.SetIsPlayFirstStory(false);
        profile.SetFinishEnterGame(true);
        GameObject.FindComponent<LoadingMainViewLogic>().EnterGame();
        Wait("PlayGameBtn", null);
        Go(2);
    }

    /// <summary>Sets an option of the developer menu, presses its button, or says its value.</summary>
    void SetOption(string name, string value)
    {
        var option = DeveloperOption.Find(name) ?? throw new LookFault($"there are {string.Join(", ", DeveloperOption.All.Select(known => known.Name))}");
        // An option without a type is a button and is pressed, whatever the value. One with a type
        // is said when no value is given, else written.
        if (option.Type is not null && value is null)
            say($"{option.Name}: {option.Read()}");
        else if (!(option.Type is null ? option.Press() : option.Write(value)))
            throw new LookFault("it was not taken");
        Go();
    }

    /// <summary>Does what a guide's finger shows, so many times.</summary>
    static void Follow(int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            // Each step has the full wait to itself. It must end with something shown, because
            // GuideFollower.Follow asks again and uses the first place without a check.
            for (double left = LongestWait; GuideFollower.Shown() is null; left -= Clock.Step)
            {
                if (left <= 0)
                    throw new LookFault("no guide shows anything");
                Go();
            }
            GuideFollower.Follow(() => Go());
        }
    }

    static void Tap(string where)
    {
        // Worked out once, so the finger is lifted where it came down even if the node has moved
        // by then.
        var at = Place(where, true);
        Input.Press(at);
        Go(TapSeconds);
        Input.Release(at);
        Go(TapSeconds);
    }

    /// <summary>
    /// Both ends are fixed before the press. Script points count downwards and stage pixels
    /// upwards, so "+0,300" at a scale of 2 ends 600 pixels below the start.
    /// </summary>
    static void Drag(string from, string to)
    {
        var start = Place(from, true);
        // "+0,300" counts from where the drag begins.
        var end = to.StartsWith('+') && Script.Point(to[1..]) is { } way ? start + new Vector2(way.X, -way.Y) * Canvas.ScaleFactor : Place(to, false);
        Input.Press(start);
        Go();
        Glide(end);
        Input.Release(end);
        Go();
    }

    /// <summary>Draws the finger over the letters of a word. They are named by their letter or show it.</summary>
    static void Swipe(string word, string wheel)
    {
        var below = Nodes.Find(wheel)?.Transform ?? throw new LookFault($"there is no '{wheel}' with letters");
        var way = new List<GameObject>();
        // A node is used once, so a word with two E needs two nodes for it. A missing letter is a
        // fault before the finger comes down.
        foreach (char letter in word)
            way.Add(Nodes.All(letter.ToString(), below).Find(node => !way.Contains(node)) ?? throw new LookFault($"there is no {letter} left"));
        Input.Press(Nodes.Middle(way[0]));
        Go();
        // Each middle is asked for again when its turn comes, so letters that shift during the
        // swipe are still met.
        foreach (var letter in way)
            Glide(Nodes.Middle(letter));
        Input.Release(Nodes.Middle(way[^1]));
        Go();
    }

    static void Glide(Vector2 to)
    {
        var from = Input.PointerPosition;
        for (int i = 1; i <= MovesBetweenLetters; i++)
        {
            // Goes from 1/6 to 6/6 of the way, so the last move lands on the target. Without the
            // cast the division would give 0 until then.
            Input.MoveTo(Vector2.Lerp(from, to, i / (float)MovesBetweenLetters));
            Go();
        }
    }

    static void PressKey(string name)
    {
        if (!Enum.TryParse<Key>(name, true, out var key))
            throw new LookFault($"the game knows {string.Join(", ", Enum.GetNames<Key>()[1..])}");
        Input.PressKey(key);
        Go();
        Input.ReleaseKey(key);
        Go();
    }

    static void Expect(string name, string text)
    {
        var all = Nodes.All(name);
        if (all.Count == 0)
            throw new LookFault("it is not there");
        if (text is null)
            return;
        // The texts of all nodes with that name and of what is below them count, and one of them
        // must equal the expected text as a whole.
        var shown = all.SelectMany(node => node.GetComponentsInChildren<Text>()).Select(t => t.Value).ToList();
        if (!shown.Contains(text))
            throw new LookFault($"it shows '{string.Join("', '", shown)}'");
    }

    static void ExpectNo(string name)
    {
        // Only active nodes are searched, so one that is there but hidden passes as absent.
        if (Nodes.All(name).FirstOrDefault() is { } there)
            throw new LookFault($"there is {Nodes.PathOf(there)}");
    }

    void Tree(string name)
    {
        var top = name is null ? null : Nodes.Find(name)?.Transform ?? throw new LookFault("it is not there");
        Nodes.Visit(top, node =>
        {
            // The loop counts the node itself and what is above it up to top, so starting at -1
            // gives top 0 and its children 1. Without a top, the roots of the scenes get 0.
            int depth = -1;
            for (var at = node.Transform; at is not null && at != top?.Parent; at = at.Parent)
                depth++;
            string text = node.GetComponent<Text>() is { } shown ? $"  \"{shown.Value}\"" : "";
            say(new string(' ', depth * 2) + Nodes.NameOf(node) + text);
        });
    }

    /// <summary>How much of the pieces on these slots can be seen now.</summary>
    void Seen(string[] slots)
    {
        foreach (string piece in slots)
        {
            var row = StoryDataManager.Instance.GetAllTownSlot().Find(row => row.themePre == $"slot_{piece}_")
                ?? throw new LookFault($"no slot shows a piece '{piece}'");
            say($"{piece}: {new SeenPiece(row.id)}");
        }
    }

    /// <summary>A node's middle, or a point in design units from the upper left, as in the views.</summary>
    static Vector2 Place(string where, bool mustBeInReach)
    {
        // Turns the vertical axis over: at a scale of 1 on a screen 1136 high, the point 100,200
        // becomes 100,936. A point is never checked for reach.
        if (Script.Point(where) is { } point)
            return new(point.X * Canvas.ScaleFactor, Screen.Height - point.Y * Canvas.ScaleFactor);
        var node = Nodes.Find(where) ?? throw new LookFault("it is not there");
        if (mustBeInReach && Nodes.Above(node) is { } above)
            throw new LookFault($"{Nodes.PathOf(above)} lies above it");
        return Nodes.Middle(node);
    }

    /// <summary>Lets the game go on; whatever it reads meanwhile is there a tick later.</summary>
    static void Go(double seconds = Clock.Step)
    {
        // Rounded to whole ticks, so 0 runs none, as for the first picture of a film.
        for (int i = (int)Math.Round(seconds * Clock.TicksPerSecond); i > 0; i--)
        {
            Frame.Tick();
            Assets.AwaitReading();
        }
    }

    static string Need(string word) => word ?? throw new LookFault("a word is missing");

    static float NumberIn(string word) => Script.Number(word, out float number) ? number : throw new LookFault($"'{word}' is no number");

    void Listen(string text, string trace, LogKind kind)
    {
        // Plain messages are dropped. Warnings are said but leave the result good, and any other
        // kind spoils it.
        if (kind == LogKind.Log)
            return;
        isGood &= kind == LogKind.Warning;
        say($"{kind}: {text}");
        if (trace.Length > 0)
            say(trace);
    }
}
