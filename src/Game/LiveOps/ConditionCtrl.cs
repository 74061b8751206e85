/// <summary>Answers whether the player has come far enough for a feature. The numbers are those of the table "Condition"; an unknown one never holds.</summary>
public static class ConditionCtrl
{
    const int NoParameter = -100;
    /// <summary>A value that fails the whole condition.</summary>
    const int NoValue = -200;

    static readonly Dictionary<int, ConditionItem> dic = [];
    static readonly HashSet<int> hideNextList = [];

    static ConditionCtrl() => Frame.Resetting += static () => Use([]);

    public static void Init() => Use(StaticDataManager.instance.ConditionList.list);

    /// <summary>Takes the conditions of another table, if there is one of that name.</summary>
    public static void ReloadDataForABTest(string conditionName)
    {
        var table = new QTK.SerializableDataList<ConditionItem>();
        StaticDataManager.instance.LoadStaticList(conditionName, table);
        if (table.list.Count > 0)
            Use(table.list);
    }

    public static void Use(IEnumerable<ConditionItem> conditions)
    {
        dic.Clear();
        hideNextList.Clear();
        foreach (var condition in conditions)
            dic[condition.Id] = condition;
        foreach (var condition in dic.Values.Where(condition => condition.DisappearNext == 1))
            hideNextList.Add(GetConditionParmByIndex(condition.Id, 0));
    }

    public static bool GetConditionById(int id)
    {
        if (dic.GetValueOrDefault(id) is not { contentList: { } tests } condition)
            return false;
        bool? result = null;
        foreach (var test in tests)
        {
            int value = GetNumByType((ConditionType)test.ConditionType, test.Param);
            if (value == NoValue)
                return false;
            result = GetResultByOperation(condition.LogicType, test.Operation, test.Param, result, value);
        }
        return result ?? false;
    }

    /// <summary>The bound of one of its tests, or -100.</summary>
    public static int GetConditionParmByIndex(int id, int index) => GetConditionConentListById(id)?.ElementAtOrDefault(index)?.Param ?? NoParameter;

    /// <summary>Its tests; null for an unknown condition.</summary>
    public static List<ConditionContent> GetConditionConentListById(int id) => dic.GetValueOrDefault(id)?.contentList;

    /// <summary>Levels before which the player is led home, not on.</summary>
    public static bool IsHideNext(int level_Id) => hideNextList.Contains(level_Id);

    public static int GetNumByType(ConditionType type, int completeTaskId) => type switch
    {
        ConditionType.Level => Player.gameDataModel.GetStageId(GameCSVType.MainLine) is >= 1 and var level ? level : NoValue,
        ConditionType.TaskComplete => Player.townTaskModel.IsTaskCompleteById(completeTaskId) ? completeTaskId : 0,
        ConditionType.TodayPassStage => Player.userDataModel.GetTodayPassLevelNum(),
        ConditionType.ProsperityLevel => ProsperityLevelManager.Instance.GetCurProsperityLevel(),
        _ => NoValue,
    };

    /// <summary>Applies one test and joins it to what the tests before it gave.</summary>
    public static bool? GetResultByOperation(int logicType, int operation, int param, bool? result, int thanNum)
    {
        bool holds = (Operation)operation switch
        {
            Operation.LessThan => thanNum < param,
            Operation.GreaterThan => thanNum > param,
            Operation.LessThan_or_EqualTo => thanNum <= param,
            Operation.GreaterThan_or_EqualTo => thanNum >= param,
            _ => false,
        };
        return (LogicType)logicType switch
        {
            LogicType.And => holds && result != false,
            LogicType.Or => holds || result == true,
            _ => result,
        };
    }
}
