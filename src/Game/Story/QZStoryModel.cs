/*
 * Keeps a saved record of each story that has begun, and an index in memory of the items added
 * since the last clear. The manager adds a record when a story starts and drops it when the story
 * ends; what is left over is restored by InitModel. CheckInterruptStoryData then loads those
 * stories without playing them, so that the index fills and the character model can catch up. The
 * typed getters read that index, while the skip times come from a search through the story's JSON.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>
/// Remembers which story is playing, so that the town can finish what it would have done when the game was closed in the middle of it.
/// Also knows the items of the loaded story by their class.
/// </summary>
public class QZStoryModel : BaseModel
{
    public const string InterruptStoryIdKey = "InterruptStoryVoKey";

    public Dictionary<int, QZStoryVO> InterrupStoryVo = [];
    public readonly Dictionary<Type, List<object>> StoryDataMap = [];
    /// <summary>The tasks whose stories were cut off in the last run.</summary>
    public readonly List<ITownTaskVO> TaskVoList = [];
    public readonly List<int> CharacterIDList = [];
    /// <summary>Where the searches through a story's file look.</summary>
    public string BaseTrackGroup = "", TrackGroup = "", TrackItemGroup = "";

    public override void InitModel()
    {
        StoryDataMap.Clear();
        TaskVoList.Clear();
        InterrupStoryVo = [];
        Restore(InterruptStoryIdKey, text => InterrupStoryVo = DicFromJson<int, QZStoryVO>(text) ?? []);
    }

    /// <summary>The first call for a story counts.</summary>
    public void AddInterruptStoryId(int storyID, int taskID)
    {
        // Saves only when a record was really added; a story without an id (-1) leaves none.
        if (storyID != -1 && InterrupStoryVo.TryAdd(storyID, new() { InterruptStoryID = storyID, InterruptTaskID = taskID }))
            SaveData();
    }

    public void RemoveInterruptStory()
    {
        // Drops the records of all stories, not just the one that ended.
        InterrupStoryVo.Clear();
        SaveData();
    }

    public void SaveData() => SaveItem(InterruptStoryIdKey, DicToJson(InterrupStoryVo));
    public Dictionary<int, QZStoryVO> GetInterruptStoryVo() => InterrupStoryVo;

    /// <summary>Reads the stories that were cut off without playing them. Their records stay while a row is missing: an update may bring it.</summary>
    public void CheckInterruptStoryData()
    {
        TaskVoList.Clear();
        // Cleared once before the loop, so the items of all interrupted stories gather in one
        // index for the character model.
        ClearStoryDataBase();
        bool isAllFound = true;
        foreach (var record in InterrupStoryVo.Values)
        {
            Log.I($"[Story] story {record.InterruptStoryID} of task {record.InterruptTaskID} was interrupted");
            // The &= operator always calls its right side, so one missing row doesn't keep the
            // others from being recovered.
            if (record.InterruptStoryID >= 0)
                isAllFound &= RecoverStory(record.InterruptStoryID);
            if (record.InterruptTaskID >= 1)
                isAllFound &= RecoverTask(record.InterruptTaskID);
        }
        Player.characterModel.SynchronizedStoryCharacterData();
        // One missing row keeps the whole dictionary, including the records whose rows were found.
        if (isAllFound)
            RemoveInterruptStory();
    }

    /// <returns>False when there is no such story.</returns>
    internal bool ReadWithoutPlaying(int id)
    {
        ClearStoryDataBase();
        // Looks for the row first, so a missing one gives false without the error that
        // RecoverStory logs. The index has been emptied by then.
        return id > 0 && StaticDataManager.instance.storyMap.GetItem(id) is not null && RecoverStory(id);
    }

    public void AddStoryData(object data)
    {
        if (data is null)
            return;
        // The key is the runtime type: asking for a base class doesn't find items of its
        // subclasses.
        if (!StoryDataMap.TryGetValue(data.GetType(), out var list))
            StoryDataMap[data.GetType()] = list = [];
        if (!list.Contains(data))
            list.Add(data);
    }

    public void ClearStoryDataBase()
    {
        StoryDataMap.Clear();
        CharacterIDList.Clear();
    }

    public Dictionary<Type, List<object>> GetStoryDataList() => StoryDataMap;
    public List<T> GetAllStoryCmdDataByTpye<T>(Type type) => [.. (StoryDataMap.GetValueOrDefault(type) ?? []).OfType<T>()];
    public List<int> GetUnloadCharacterList() => [.. All<QZUnloadCharacterEvent>().Select(item => item.ChaId).Distinct()];

    /// <summary>
    /// Only the character's first move in the index counts. With no path, a negative fireTime or an
    /// end at X = 0 and Y = 0, whatever its Z, the initial location is the answer.
    /// </summary>
    public Vector3 GetCharacterEndMovePint(int ChaID)
        => First<QZLegecyMoveAction>(ChaID) is { fireTime: >= 0, path: [.., var end] } && (end.X != 0 || end.Y != 0) ? end : GetCharacterInitLocation(ChaID);

    public Vector3 GetCharacterInitLocation(int ChaID) => First<QZSetTransformEvent>(ChaID) is { fireTime: >= 0 } placing ? placing.TargetTransform : default;
    public string GetChaAiPath(int ChaID) => First<QZSetChaAIEvent>(ChaID)?.AIId ?? "";

    public List<QZPlaySlotAnimationEvent> GetQZPlaySlotAnimationEventData(bool isSort)
        => isSort ? [.. All<QZPlaySlotAnimationEvent>().OrderBy(item => item.fireTime)] : All<QZPlaySlotAnimationEvent>();

    public void mSetTrackGroup(string cmdType)
    {
        if (cmdType.IsNotNullAndEmpty() && Enum.IsDefined(typeof(QZStoryCmdEnum), cmdType))
            (BaseTrackGroup, TrackGroup) = (nameof(QZDirectorGroup), nameof(QZGlobalItemTrack));
    }

    /// <summary>
    /// Builds the list at once, before the next search can change the names that the lazy query
    /// reads.
    /// </summary>
    public List<float> GetStoryCmdFiretime(JObject json, string cmdType) => [.. Search(json, cmdType).Select(item => StoryClasses.NumberOf(item["fireTime"]))];

    /// <summary>The times to which the playing story can be skipped, in rising order.</summary>
    public List<float> GetSkipTimeList()
        => [.. Enum.GetNames<QZStoryCmdEnum>().SelectMany(name => GetStoryCmdFiretime(QZStoryManager.Instance.StoryJsonObj, name)).Order()];

    /// <param name="storyPath">The text of a story's file.</param>
    public List<T> GetStoryCmdByTtpe<T>(string storyPath, string cmdType)
        => [.. Search(QZStoryManager.GetJsonJobject(storyPath), cmdType).Select(item => Json.Read<T>(item.ToString(Formatting.None)))];

    IEnumerable<JObject> Search(JObject json, string cmdType)
    {
        mSetTrackGroup(cmdType);
        // Goes down three levels by type name: groups, their tracks, then the items of cmdType.
        return Below(json, BaseTrackGroup).SelectMany(group => Below(group, TrackGroup)).SelectMany(track => Below(track, cmdType));

        static IEnumerable<JObject> Below(JObject parent, string type) => StoryClasses.ListOf(parent).Where(child => StoryClasses.TypeOf(child) == type);
    }

    List<T> All<T>() => GetAllStoryCmdDataByTpye<T>(typeof(T));
    T First<T>(int chaId) where T : TimelineItem => All<T>().Find(item => item.ChaId == chaId);

    static bool RecoverStory(int id)
    {
        if (StaticDataManager.instance.storyMap.GetItem(id) is not { } row)
        {
            Log.E($"检测有上一次中断的剧情id-{id}-但是没有获取相应配表数据! (this story was interrupted, but no table has it)");
            return false;
        }
        // Needs the engine, which the manager's Init creates before this check, and replaces its
        // loaded timeline. A file that can't be read still counts as found, since only a missing
        // row keeps the records.
        if (QZStoryManager.Instance.ReadStory(row.filePath) is { } json)
            QZStoryManager.Instance.StoryEngine.InitData(json, false);
        return true;
    }

    bool RecoverTask(int id)
    {
        if (StaticDataManager.instance.TaskMap.GetItem(id) is not { } row)
        {
            Log.E($"检测有上一次中断的任务id-{id}-但是没有获取相应任务数据! (this task was interrupted, but no table has it)");
            return false;
        }
        TaskVoList.Add(row);
        return true;
    }
}
