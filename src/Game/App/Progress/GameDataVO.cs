using Newtonsoft.Json;

namespace QTK;

/// <summary>How far the player is on a line of levels, and how the present level stands. Saved whole: names and order are part of the save.</summary>
public class GameDataVO : BaseVO
{
    const int FirstLaterStarBox = 1056;

    public int stage = 1;
    /// <summary>The board being played, in a level with several.</summary>
    public int gameIndex;
    /// <summary>The number that the player sees.</summary>
    public int level_id = 1;
    public bool HasShowCollectPanel;
    public bool welcomeFinish;
    public bool openWordBox;
    public int comboRewardCount;
    public int commboCount;
    /// <summary>The last combo worth recovering.</summary>
    public int comboCountCache;
    public bool comboFinsh;
    public string comboRewardWord = "";
    /// <summary>The wheel's golden letter; −1 without one.</summary>
    public int comboRewardLetterIndex = -1;
    public string letterGridRecord = "";
    /// <summary>The bonus words found, joined by ";".</summary>
    public string extraRecord = "";
    public int extraWordCount;
    public int extraWordTargetNum;
    public int extraWordRewardNum;
    public bool settlementOpenAd;
    public int StarBoxId;
    public int UIStyleID;
    public int ItemChip;
    public int FoodCount;
    public int ExchangeCount;
    public bool newStage = true;
    /// <summary>Seconds of play up to <see cref="beginTime"/>.</summary>
    public float passTime;
    public float beginTime;
    public int biggestCombo;
    public bool completeNormalCombo;
    /// <summary>By board and word: the seconds it took to find.</summary>
    public Dictionary<int, Dictionary<string, float>> everyWordTimeTab = [];
    /// <summary>By board and rule: the second of play at which it was done with.</summary>
    public Dictionary<int, Dictionary<int, float>> everyGamePlayFinishTime = [];
    public Dictionary<int, float> everyStarFinishTime = [];
    public string everyStarFinishTimeStr = "";
    public string everyWordTimeStr = "";
    public string everyGamePlayFinishTimeStr = "";
    public int wrongWordTimes;
    public int flipWordTimes;
    public float lastRightWordTime;
    public int collectItemsCount;
    public int CurGetWords;
    /// <summary>The second since 1970 at which the level was first opened; 0 before that.</summary>
    public long openedAt;

    /// <summary>Seconds that this level has been played.</summary>
    float Played => passTime + Clock.SinceScene - beginTime;

    /// <summary>Makes everything new that belongs to a single level.</summary>
    public void restCacheData()
    {
        wrongWordTimes = CurGetWords = gameIndex = ItemChip = FoodCount = ExchangeCount = 0;
        commboCount = comboRewardCount = comboCountCache = biggestCombo = flipWordTimes = collectItemsCount = 0;
        HasShowCollectPanel = welcomeFinish = comboFinsh = openWordBox = completeNormalCombo = false;
        (passTime, openedAt) = (0, 0);
        beginTime = Clock.SinceScene;
        comboRewardLetterIndex = -1;
        newStage = true;
        comboRewardWord = letterGridRecord = extraRecord = "";
        everyWordTimeTab.Clear();
        everyGamePlayFinishTime.Clear();
        everyStarFinishTime.Clear();
    }

    /// <summary>A record of its own that stands as this one does.</summary>
    public GameDataVO Copy()
    {
        var copy = (GameDataVO)MemberwiseClone();
        copy.everyWordTimeTab = everyWordTimeTab.ToDictionary(static board => board.Key, static board => board.Value.ToDictionary());
        copy.everyGamePlayFinishTime = everyGamePlayFinishTime.ToDictionary(static board => board.Key, static board => board.Value.ToDictionary());
        copy.everyStarFinishTime = new(everyStarFinishTime);
        return copy;
    }

    public void NextGameIndex()
    {
        gameIndex++;
        comboRewardLetterIndex = -1;
        comboRewardWord = letterGridRecord = "";
    }

    /// <summary>Whoever had opened all boxes when there were fewer goes on with the first of the later ones.</summary>
    public void InitStarBoxID()
    {
        var boxes = StaticDataManager.instance.StarBoxMap;
        if (StarBoxId == 0)
            StarBoxId = boxes.list is [var first, ..] ? first.id : 0;
        else if (StarBoxId == int.MaxValue && boxes.GetItem(FirstLaterStarBox) is not null)
            StarBoxId = FirstLaterStarBox;
    }

    public void InitUIStyleID()
    {
        if (UIStyleID == 0)
            UIStyleID = StaticDataManager.instance.UIStyleMap.list is [var first, ..] ? first.id : 0;
    }

    public void addExtraWord(List<string> wordList)
    {
        if (wordList is not null)
            extraRecord = string.Join(';', wordList.Where(static word => word is not null));
    }

    public List<string> getExtraWordList() => [.. extraRecord.Split(';', StringSplitOptions.RemoveEmptyEntries)];

    public void AddGamePlayFinishTime(int stage, int gameplay)
    {
        if ((GamePlayType)gameplay is GamePlayType.GPT_COMBO_NORMAL or GamePlayType.GPT_COMBO_WORD)
            stage = GameViewLogicData.Instance.StageData.m_mainStage?.stage ?? stage;
        if (!everyGamePlayFinishTime.TryGetValue(stage, out var times))
            everyGamePlayFinishTime[stage] = times = [];
        times[gameplay] = Played;
        Player.gameDataModel.SaveGameData();
    }

    /// <summary>A word's time counts from the last right word, and once only.</summary>
    public void AddWordFlipTime(int stage, string word)
    {
        if (!everyWordTimeTab.TryGetValue(stage, out var times))
            everyWordTimeTab[stage] = times = [];
        if (times.TryAdd(word, Clock.SinceScene - lastRightWordTime))
            lastRightWordTime = Clock.SinceScene;
    }

    /// <summary>Takes up play again: the times that a record cannot hold as it is, and clocks that begin anew with each run.</summary>
    internal void AfterLoading()
    {
        everyStarFinishTime = Times<Dictionary<int, float>>(everyStarFinishTimeStr);
        everyWordTimeTab = Times<Dictionary<int, Dictionary<string, float>>>(everyWordTimeStr);
        everyGamePlayFinishTime = Times<Dictionary<int, Dictionary<int, float>>>(everyGamePlayFinishTimeStr);
        beginTime = lastRightWordTime = Clock.SinceScene;
    }

    /// <summary>Counts the time of play, and writes down what a record cannot hold as it is.</summary>
    internal void BeforeSaving()
    {
        // The scene's clock begins anew with each run, so only the distance counts. A level that has not begun takes no time.
        if (!newStage)
            passTime = Math.Abs(passTime) + Math.Abs(Clock.SinceScene - beginTime);
        beginTime = Clock.SinceScene;
        everyStarFinishTimeStr = SerializeHelper.ToJson(everyStarFinishTime, Formatting.None);
        everyWordTimeStr = SerializeHelper.ToJson(everyWordTimeTab, Formatting.None);
        everyGamePlayFinishTimeStr = SerializeHelper.ToJson(everyGamePlayFinishTime, Formatting.None);
    }

    /// <summary>Times are worth having, but no fault in them keeps a level from going on.</summary>
    static T Times<T>(string text) where T : class, new()
    {
        try
        {
            return text.IsNullOrEmpty() ? new() : Json.Read<T>(text) ?? new();
        }
        catch (JsonException fault)
        {
            Log.W($"[GameDataModel] times of play can't be read: {fault.Message}");
            return new();
        }
    }
}
