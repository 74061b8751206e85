using QTK;

/// <summary>What dining car and takeaway share: counts that travel with the player's save on the server, each marked with the run it belongs to.</summary>
public abstract class OrderEventModel : ActivityBaseDataModel
{
    const int CoinsForLetter = 10;

    protected string RunId => activityDataVo.activitySoleId ?? "";

    public bool IsPlaying => GetStatus(true) == ActivityStatus.PLAYING;
    /// <summary>Levels still bring what is ordered, or something waits to be served, paid or swapped.</summary>
    public bool HasMore => IsPlaying && MainLevel.IsLeft || HasWork;

    /// <summary>Nobody is shown a counter that no level can fill any more.</summary>
    public bool HasIcon => CheckOpen() && (MainLevel.IsLeft || HasWork);

    protected abstract bool HasWork { get; }

    public void UpdateIconViewUI(GameObject gameObj, Text timeText)
    {
        if (GetCountDownShow() is { Length: > 0 } text)
            timeText.Value = text;
        else
            gameObj.SetActive(false);
    }

    public override int GetPassStageLimit() => GetLevelLimit();
    public abstract int GetLevelLimit();
    public void AddAutoPopIdx(int value) => AddPassStageAutoPopIdx(value);
    public bool CheckAutoPopIdx() => CheckPassStageAutoPopIdx();
    public void ResetAutoPopIdx() => ResetPassStageAutoPopIdx();

    /// <summary>What is kept under a key, without its run id; empty when it belongs to another run.</summary>
    protected virtual string ReadOfRun(string key)
        => RunId.Length > 0 && ServerManager.Instance.GetServerItem(key)?.Split(';', 2) is [var run, var value] && run == RunId ? value : "";

    protected void WriteOfRun(string key, string value)
        => ServerManager.Instance.SaveServerItem(key, RunId.Length == 0 || value.Length == 0 ? "" : $"{RunId};{value}");

    protected int ReadCount(string key) => Math.Max(0, ReadOfRun(key).ToInt(0));
    protected void WriteCount(string key, int count) => WriteOfRun(key, FormattableString.Invariant($"{Math.Max(0, count)}"));

    protected Dictionary<int, int> ReadPairs(string key)
    {
        Dictionary<int, int> pairs = [];
        foreach (var pair in RewardText.Items(ReadOfRun(key), ';', ','))
            pairs[pair.id] = Math.Max(0, pair.num);
        return pairs;
    }

    protected void WritePair(string key, int name, int value)
    {
        var pairs = ReadPairs(key);
        pairs[name] = Math.Max(0, value);
        WriteOfRun(key, string.Join(';', pairs.Select(pair => $"{pair.Key},{pair.Value}")));
    }

    /// <summary>Counted from 0.</summary>
    protected static IEnumerable<int> ReadyChests(List<int> thresholds, int progress, Dictionary<int, int> opened)
        => Enumerable.Range(0, thresholds.Count).Where(chest => progress >= thresholds[chest] && opened.GetValueOrDefault(chest + 1) == 0);

    /// <summary>
    /// What an event still owes at its end comes as mail. A few coins are not worth one and are given at once, but not while the server is away: another
    /// computer may have given them already.
    /// </summary>
    protected static void SendMissed(string title, List<ItemVO> prizes)
    {
        var missed = prizes.FindAll(static prize => prize.num > 0);
        if (missed is [{ id: (int)EItemID.Coin, num: < CoinsForLetter and var coins }] && ServerManager.Instance.IsProcessingFinish)
            Player.itemDataModel.Give((int)EItemID.Coin, coins);
        else
            PrizeMail.Send(title, missed);
    }

    protected static void ClearOnServer(string[] keys)
    {
        foreach (string key in keys)
            ServerManager.Instance.SaveServerItem(key, "");
        ServerManager.Instance.UpdateServerItemToServer();
    }

    /// <summary>"4;8;12".</summary>
    internal List<int> NumbersOf(string parameter) => RewardText.Numbers(GetParametersProperty(parameter), ';', '|').ConvertAll(entry => entry[0]);

    /// <summary>"1|1001|50,1|2002|1;…": a list of rewards for each chest or customer.</summary>
    internal List<List<ItemVO>> PrizesOf(string parameter) => GetParametersProperty(parameter) is { Length: > 0 } text
        ? [.. text.Split(';').Select(group => RewardText.Prizes(group, ',', '|').ToList<ItemVO>())]
        : [];
}
