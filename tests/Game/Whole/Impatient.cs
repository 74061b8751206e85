using System.Text.RegularExpressions;
using Look;
using QTK;

namespace Tests;

/// <summary>
/// Somebody who never waits. He taps during every animation, twice where once is enough, draws, holds, presses Escape, changes the date and ends the game.
/// </summary>
/// <param name="restart">Ends the game at this very moment and starts it again.</param>
/// <param name="complain">Hears what a key or a tap did that it shouldn't.</param>
sealed class Impatient(Random chance, Action restart, Action<string> complain)
{
    /// <summary>What he is keen on: the buttons that he likes best.</summary>
    static readonly (string Name, string Likes)[] tastes =
    [
        ("tasks", "TaskBtn|_starBtn|completeBtn|QuickBuild|[sS]kip|OkBtn"), ("challenge", "Challenge|LevelButton"), ("dates", "btnAnimation"),
        ("props", "Tishi|Shandian|Shouzhi|FingerHint|PlayGameBtn|ComboBtn"), ("town", "Map|Cosplay|Npc|Event|Booming|Recipe|CookBook"),
        ("seasons", "Halloween|Christmas|Easter|NewYear"), ("play", "PlayGameBtn|TaskBtn"), ("all", "PlayGameBtn"),
    ];

    readonly (string Name, string Likes) taste = tastes[chance.Next(tastes.Length)];
    readonly Dictionary<string, int> visits = [];
    double lastDeed;

    /// <summary>What he has done, each with the seconds since the one before, and which screens opened.</summary>
    public List<string> Deeds { get; } = [];
    public string Taste => taste.Name;
    public bool WantsPlay => Taste == "play";

    static GuideManager Guides => GuideManager.Instance;

    Vector2 Anywhere => new(chance.Next(Screen.Width), chance.Next(Screen.Height));

    public void Note(string what)
    {
        Deeds.Add($"{Clock.Time - lastDeed:0.00} {what}");
        lastDeed = Clock.Time;
    }

    public void Act()
    {
        var (name, act) = Choose();
        Note(name);
        act();
    }

    /// <summary>Seconds until his next deed: often too few for what he has just done.</summary>
    public double Pause => chance.Next(5) switch
    {
        0 or 1 => 0.02 + chance.NextDouble() * 0.25,
        2 or 3 => 0.3 + chance.NextDouble() * 0.7,
        _ => 1 + chance.NextDouble() * 2,
    };

    (string, Action) Choose()
    {
        int draw = Taste == "dates" && chance.Next(8) == 0 ? chance.Next(97, 100) : chance.Next(100);
        if (chance.Next(Taste == "tasks" ? 60 : 150) == 0)
            return ("kill", restart);
        if (draw < 50 && Regular.IsInLevel && Guides.mGameViewLogic.nowPlane.GetUnDoneWordList() is [_, ..] words && (Taste != "props" || words.Count > 1))
            return draw < 25 ? ("words", () => Swipe(words.SkipLast(Taste == "props" ? 1 : 0))) : ("word", () => Swipe(words.Take(1)));
        if (draw < 50 && GuideFollower.Shown() is not null)
            return ("follow", static () => GuideFollower.Follow(Frame.Tick));
        if (draw < 74 && Choose(TouchMap.Reachable().FindAll(IsAllowed)) is { Button: not null } chosen)
            return Press(chosen.Button, chosen.Place);
        var at = Anywhere;
        return draw switch
        {
            < 79 => ("tap " + Write(at), () => Hand.Tap(at)),
            < 82 => ("drag " + Write(at), () => Hand.Draw([at, Anywhere, Anywhere])),
            < 86 => ("hold " + Write(at), () => Hand.Draw([.. Enumerable.Repeat(at, 18)])),
            < 97 => ("Escape", Escape),
            97 => ("midnight", static () => WallClock.Set(WallClock.Today.AddDays(1).AddSeconds(-0.5))),
            98 => ("clock put back", static () => WallClock.Skip(TimeSpan.FromHours(-30))),
            _ => ("away for days", () =>
            {
                Frame.Pause(true);
                WallClock.Skip(TimeSpan.FromHours(chance.Next(10, 200)));
                Frame.Pause(false);
            }),
        };
    }

    /// <summary>Not what would end the game, or begin it anew.</summary>
    static bool IsAllowed((Button Button, Vector2) found) => !Regex.IsMatch(Nodes.PathOf(found.Button.GameObject), "QuitGame.*Confirm|Delete|Language");

    /// <summary>Mostly one that he likes, and rather one that he has not pressed yet.</summary>
    (Button Button, Vector2 Place) Choose(List<(Button Button, Vector2 Place)> buttons)
    {
        var liked = buttons.FindAll(found => Regex.IsMatch(Nodes.PathOf(found.Button.GameObject), taste.Likes + "|Panel/Confirm"));
        return (liked.Count > 0 && chance.Next(3) > 0 ? liked : buttons)
            .OrderBy(found => (visits.GetValueOrDefault(NameOf(found.Button)) + 1) * chance.NextDouble()).FirstOrDefault();
    }

    (string, Action) Press(Button button, Vector2 place)
    {
        string name = NameOf(button);
        visits[name] = visits.GetValueOrDefault(name) + 1;
        double again = chance.Next(3) == 0 ? 0.05 + chance.NextDouble() * 0.15 : 0;
        return (again > 0 ? $"{name} twice" : name, () =>
        {
            Hand.Tap(place);
            if (again == 0)
                return;
            Frame.Run(again);
            if (GameObject.FindComponent<QuitGameAlertViewLogic>() is null)
                Hand.Tap(place);
        });
    }

    static void Swipe(IEnumerable<string> words)
    {
        foreach (string word in words)
        {
            if (Regular.IsInLevel && TouchMap.StrokeOf(word) is { } stroke)
                Hand.Draw(stroke);
            Frame.Run(0.7);
        }
    }

    /// <summary>The key must reach the uppermost screen, not what lies below it.</summary>
    void Escape()
    {
        var before = Rest.Stack;
        var inReach = TouchMap.Reachable().Select(found => NameOf(found.Button).Split('/')[0]).Distinct().Where(before.Contains)
            .Except(["GameUIView", "GameView"]).Except(Rest.HomeViews).ToList();
        Hand.Escape();
        if (inReach.Count == 0)
            return;
        if (Rest.Stack.Except(before).FirstOrDefault(static view => view is "QuitGameAlertView" or "GameStageSettingView") is { } laid)
            complain($"Escape lays {laid} over {inReach[^1]}");
        else if (ViewManager.viewLogicList.Find(Rest.IsLeaving) is { } leaving && Rest.NameOf(leaving) is var name && !inReach.Contains(name)
            && before.IndexOf(name) < before.IndexOf(inReach[^1]))
            complain($"Escape closes {name} below {inReach[^1]}");
    }

    static string NameOf(Button button) => Regex.Replace(Nodes.PathOf(button.GameObject), "^.*?Layer/([^/]+).*?(/[^/]+)?(/[^/]+)$", "$1$2$3");
    static string Write(Vector2 place) => $"{place.X},{Screen.Height - place.Y}";
}
