using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>A level on the stage, to be played by its events.</summary>
public abstract class BoardWorld : LevelWorld
{
    protected static GameViewLogic View => GuideManager.Instance.mGameViewLogic;
    protected static Plane Board => View.nowPlane;
    protected static PlaneLogicData Logic => Board.GetPlaneLogicData();

    /// <summary>A level of the test's own in the place of a real one.</summary>
    internal static void Write(int stage, string wheel, int width, int height, string words, string bonus,
        params (GamePlayType Type, string Elements, string Condition)[] rules)
    {
        CsvDataCached.LoadGamePlayData(1);
        var row = new GameCsvData
        {
            stage = stage, level_id = stage, word = wheel, width = width, height = height, wordPool = words, extraPool = bonus, reward = "1001;10", star = 2,
                passTime = 60,
            gameplay_id = string.Join(';', rules.Select((_, i) => 900 + i)),
        };
        row.Analysis();
        CsvDataCached.GetCsvFileDatas<GameCsvData>("stage_1_en")[stage] = row;
        for (int i = 0; i < rules.Length; i++)
        {
            var rule = new GamePlayCsvData { gameplay_Id = 900 + i, gameplay_type = (int)rules[i].Type, word_element = rules[i].Elements,
                condition = rules[i].Condition };
            rule.Analysis();
            CsvDataCached.GetCsvFileDatas<GamePlayCsvData>("gameplay_1_en")[900 + i] = rule;
        }
    }

    /// <summary>
    /// A second level that all tests know:
    /// <code>
    /// steal
    /// e   a
    /// a   s
    /// least
    /// </code>
    /// </summary>
    internal static void WriteSteal(string combo = "2")
        => Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal|4;0;V;last|0;3;H;least", "ale;tea", (GamePlayType.GPT_COMBO_WORD, "1001;15", combo));

    protected static void PlaySteal()
    {
        WriteSteal();
        Play(2);
    }

    protected static void Send(Level what, object data = null) => EventManager.Instance.DispatchEvent(what, data);

    /// <summary>Sends a word and waits until its letters have landed.</summary>
    protected static void Swipe(string word)
    {
        Send(Level.ADDWORDTOGAME, new TouchWordVo([], word, null));
        Frame.Run(1);
    }

    /// <summary>Finds all words that are still open.</summary>
    protected static void Solve()
    {
        foreach (string word in Board.GetUnDoneWordList())
            Send(Level.ADDWORDTOGAME, new TouchWordVo([], word, null));
    }

    /// <summary>Looks at the results and presses Next.</summary>
    protected static void GoOn()
    {
        Frame.Run(6);
        GameObject.FindComponent<SuccessViewLogic>().OnClickCollect();
        Frame.Run(2.2);
    }

    /// <summary>The board as one sees it: found letters, and dots for open cells.</summary>
    internal static string Seen()
    {
        var row = Logic.StageConfig;
        return string.Join('\n', Enumerable.Range(0, row.height)
            .Select(y => string.Concat(Enumerable.Range(0, row.width).Select(x => Board.GridObject[x + y * row.width] switch
        {
            null or { GameObject.ActiveSelf: false } => " ",
            { letterImg.GameObject.ActiveSelf: true } cell => cell.ConfigData.Letter,
            _ => ".",
        })).TrimEnd()));
    }
}
