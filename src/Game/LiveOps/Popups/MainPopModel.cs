using QTK;

/// <summary>When each screen last popped up by itself, by the number of its <see cref="MainPopId"/>.</summary>
public class MainPopModel : BaseModel
{
    public const string PopDataKey = "MAIN_POP_KEY";
    public const int ShownToday = 0, NeverShown = 1, ShownEarlier = 2;

    public Dictionary<int, MainPopVo> mainPopVoDic = [];
    /// <summary>Those that were closed in this visit of the main screen.</summary>
    readonly HashSet<int> markPopDic = [];

    public override void InitModel() => Restore(PopDataKey, text => mainPopVoDic = DicFromJson<int, MainPopVo>(text));
    public void SaveMainPopVoDic() => SaveItem(PopDataKey, DicToJson(mainPopVoDic));
    public MainPopVo GetMainPopVo(int idx) => mainPopVoDic.GetValueOrDefault(idx);

    public int CheckPopSign(int idx)
        => GetMainPopVo(idx) is not { } marks ? NeverShown : TimeManager.Instance.isEqualToDay(marks.time) > 0 ? ShownEarlier : ShownToday;

    /// <summary>Very many when it has never popped up.</summary>
    public int DaysSince(int idx)
        => GetMainPopVo(idx) is { time: var time } ? (WallClock.Today - TimeManager.Instance.GetDateTimeByTimeSpan(time, false).Date).Days : int.MaxValue;

    /// <summary>For today it has been seen. Screens that home has an icon for say so themselves: who has just been there needs no invitation.</summary>
    public void SavePopSign(int idx)
    {
        MarksOf(idx).time = TimeManager.Instance.GetTimeStamp(false);
        SaveMainPopVoDic();
    }

    /// <summary>It may pop up again today.</summary>
    public void RemovePopSign(MainPopId popId)
    {
        if (GetMainPopVo((int)popId) is not { time: not 0 } marks)
            return;
        marks.time = 0;
        SaveMainPopVoDic();
    }

    public int GetPopLevelSign(int idx) => GetMainPopVo(idx)?.level ?? 0;

    public void SavePopLevelSign(int idx)
    {
        MarksOf(idx).level = Player.gameDataModel.GetStageId(GameCSVType.MainLine, 0);
        SaveMainPopVoDic();
    }

    public bool MarkPopCheck(int idx) => !markPopDic.Contains(idx);
    public void MarkPopClose(int idx) => markPopDic.Add(idx);
    public void MarkPopClear() => markPopDic.Clear();

    public void ClearSaveData()
    {
        foreach (var marks in mainPopVoDic.Values)
            marks.time = 0;
    }

    MainPopVo MarksOf(int idx) => GetMainPopVo(idx) ?? (mainPopVoDic[idx] = new());
}
