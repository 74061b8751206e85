namespace LevelMaker;

/// <summary>The plan of the main line: ever longer and rarer words, a hard level after three or four others, and a kind one to recover.</summary>
static class MainLine
{
    public const int Levels = 500;
    /// <summary>Up to this level guides name words, so both spellings share their boards where they can.</summary>
    public const int LastGuided = 110;
    /// <summary>Levels before a twist may come again.</summary>
    const int TwistRest = 6;
    const int Star = (int)EItemID.Star, Diamond = (int)EItemID.Money, Recipe = (int)EItemID.CookBook;

    /// <summary>The tutorials lead through these, so they stay as they are.</summary>
    static readonly string[] opening =
    [
        "tae 0;0;H;eat|2;0;V;tea|2;2;H;ate",
        "bolw 0;0;H;bowl|1;0;V;owl|0;2;H;blow",
        "ontw 0;0;H;town|0;0;V;two|3;0;V;now",
        "tcao 0;0;H;coat|0;0;V;cat|0;2;H;taco",
        "sotp 0;0;H;pot|0;0;V;post|3;1;V;stop|0;2;H;spot|1;4;H;top",
        "tyra 0;0;V;art|3;0;V;try|0;2;H;tray",
        "tneo 0;0;H;tone|0;0;V;ten|2;0;V;net|0;2;H;note",
        "reda 0;0;H;read|0;0;V;red|3;0;V;dare|0;2;H;dear",
        "gato 1;0;H;ago|3;0;V;oat|0;2;H;goat|0;2;V;got|0;4;H;tag",
        "setal 0;0;H;steal|0;0;V;seal|4;0;V;last|0;3;H;least",
    ];

    /// <summary>Each comes first in a kind level, and takes turns with the others from then on.</summary>
    static readonly (int Level, Twist Twist, int Boards)[] arrivals =
    [
        (10, Twist.Collect, 1), (20, Twist.HiddenWord, 1), (28, Twist.GoldLetter, 1), (40, Twist.Moving, 1), (55, Twist.Turning, 1),
        (70, Twist.Cube, 3), (90, Twist.Fan, 3), (110, Twist.Tiles, 3), (125, Twist.Moving | Twist.MovingTwice, 1),
        (140, Twist.HiddenWord | Twist.GoldLetter, 1), (155, Twist.Moving | Twist.Turning, 1), (170, Twist.Fan, 4),
        (185, Twist.Collect | Twist.Moving, 1), (200, Twist.Cube, 4),
    ];

    /// <summary>The foods of the recipes in the order in which their pages come back, so that each is in the basket before it is needed.</summary>
    static readonly int[][] foods =
    [
        [5001, 5004], [5016, 5013], [5012, 5015, 5027], [5021, 5012, 5002], [5001, 5013, 5007], [5003, 5002, 5020], [5021, 5010, 5014],
        [5019, 5016, 5004], [5023, 5025], [5022, 5012, 5015], [5009, 5008, 5011], [5024, 5014, 5023], [5017, 5003, 5015], [5018, 5005, 5030],
        [5026, 5012, 5015], [5028, 5014], [5006, 5029],
    ];

    /// <summary>What lies on a letter now and then: a star or diamonds beside foods, and by itself a recipe that only levels have.</summary>
    static readonly Dictionary<int, (int Item, int Count)> finds = new()
    {
        [50] = (Star, 1), [80] = (Diamond, 2), [100] = (Star, 1), [116] = (Recipe, 20), [160] = (Diamond, 3), [210] = (Star, 1), [236] = (Recipe, 21),
        [280] = (Diamond, 3), [330] = (Star, 1), [370] = (Diamond, 3), [420] = (Star, 1), [460] = (Diamond, 3),
    };

    /// <summary>Some wins pay diamonds.</summary>
    static readonly Dictionary<int, int> diamonds = new() { [65] = 2, [135] = 3, [225] = 3, [300] = 5, [400] = 5, [500] = 10 };

    static readonly (int Level, double Value)[] letters = [(10, 4.3), (25, 4.9), (50, 5.4), (100, 6), (200, 6.6), (300, 7.1), (400, 7.5), (500, 7.9)];
    static readonly (int Level, double Value)[] words = [(10, 4), (25, 5), (50, 6), (100, 7), (200, 8), (350, 9), (500, 10)];
    static readonly (int Level, double Value)[] rarest = [(10, 0.62), (100, 0.8), (250, 0.95), (500, 1.1)];

    /// <param name="lean">−1 for players who take long, 1 for quick ones: their levels part from the others' after <see cref="LastGuided"/>.</param>
    public static IReadOnlyList<LevelPlan> Plan(int levels = Levels, int lean = 0)
    {
        var road = new List<LevelPlan>(levels);
        var lastUsed = new int[arrivals.Length];
        int hard = 5, rests = 0, stage = 1, baskets = 0;
        for (int level = 1; level <= levels; level++)
        {
            var mood = level == hard ? Mood.Hard : level == 1 || IsArrival(level) || road[^1].Mood == Mood.Hard ? Mood.Kind : Mood.Easy;
            if (mood == Mood.Hard)
            {
                // Presents and news are never hard, so the hard one comes sooner or later.
                int rest = 4 + rests++ % 2;
                hard += (hard + rest) % 10 == 0 || IsArrival(hard + rest) ? 9 - rest : rest;
            }
            var plan = Sized(level, mood, level > LastGuided ? lean : 0) with { Given = opening.ElementAtOrDefault(level - 1) };
            if (TwistAt(level, mood, stage, lastUsed) is >= 0 and var which)
            {
                lastUsed[which] = level;
                plan = Twisted(plan, arrivals[which].Twist, arrivals[which].Boards);
            }
            road.Add(plan with
            {
                HasBox = level > 11 && level % 3 == 0 && plan.Twist == Twist.None,
                Items = plan.Has(Twist.Collect) ? foods[baskets++ % foods.Length] : [],
                Find = finds.TryGetValue(level, out var find) ? find : null,
                Diamonds = diamonds.GetValueOrDefault(level),
            });
            stage += plan.Boards;
        }
        return road;
    }

    static bool IsArrival(int level) => Array.Exists(arrivals, arrival => arrival.Level == level);

    /// <summary>Every tenth level collects; three more in ten take the twist that has waited longest. Less than 0 for none.</summary>
    static int TwistAt(int level, Mood mood, int stage, int[] lastUsed)
    {
        if (IsArrival(level))
            return Array.FindIndex(arrivals, arrival => arrival.Level == level);
        if (level % 10 == 0)
            return 0;
        if (level % 10 is not (3 or 5 or 7) || level < 17)
            return -1;
        return Enumerable.Range(0, arrivals.Length)
            .Where(i => arrivals[i].Level < level && level - lastUsed[i] >= TwistRest && (mood != Mood.Hard || (level > 100 && arrivals[i].Boards == 1))
                && CsvDataCached.FileNumber(stage) == CsvDataCached.FileNumber(stage + arrivals[i].Boards - 1))
            // What is new comes again soon, while the player remembers it.
            .OrderBy(i => lastUsed[i] == arrivals[i].Level ? 0 : lastUsed[i])
            .FirstOrDefault(-1);
    }

    static LevelPlan Sized(int level, Mood mood, int lean)
    {
        int swing = (int)mood - (int)Mood.Easy;
        // Between two lengths the longer one comes ever more often.
        double dither = 0.2 + 0.6 * (level * 0.618 % 1);
        int length = Math.Clamp((int)(Along(letters, level) + 0.4 * swing + 0.5 * lean + dither), 4, RealWords.Longest);
        int count = (int)(Along(words, level) + dither) + (mood == Mood.Hard && level > 60 ? 2 : swing) + lean;
        return new(level, mood, length, Math.Clamp(count, 3, 2 * length - 4), Along(rarest, level) + 0.12 * (swing + lean));
    }

    /// <summary>The more boards a level has, the smaller they are.</summary>
    static LevelPlan Twisted(LevelPlan plan, Twist twist, int boards) => boards == 1 ? plan with { Twist = twist } : plan with
    {
        Twist = twist, Boards = boards,
        Letters = Math.Clamp(plan.Letters - 1, 5, boards > 3 ? 5 + plan.Level / 300 : 6),
        Words = boards > 3 ? 4 : Math.Clamp(plan.Words / 2 + 1, 4, 5),
    };

    static double Along((int Level, double Value)[] curve, int level)
    {
        int next = Array.FindIndex(curve, point => point.Level >= level);
        if (next <= 0)
            return curve[next == 0 ? 0 : ^1].Value;
        var (from, to) = (curve[next - 1], curve[next]);
        return double.Lerp(from.Value, to.Value, (double)(level - from.Level) / (to.Level - from.Level));
    }
}
