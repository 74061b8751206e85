using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>
/// Stages the stories that are played in the town. Whoever starts one is called back exactly once, also when there is no such story;
/// only a start while another story plays is ignored.
/// </summary>
public sealed class QZStoryManager : StoryStage<QZStoryManager>
{
    public const int StoryHeroine = 2;
    public const int TownHeroine = 8;
    public const string HeroineStroll = "Orvia000";
    static readonly Vector3 heroineStart = new(13.582628f, 5.5329347f, 0);

    /// <summary>Stories are being previewed, without the game around them.</summary>
    public static bool IS_TEST;

    public QZStoryEngine StoryEngine;
    /// <summary>The task that the story belongs to; -1 for none.</summary>
    public int curTaskID = -1;
    public JObject StoryJsonObj;
    public DateTime beginTimer, endTimer;
    public double StoryTotalTime;
    public readonly List<int> UnloadCharacterList = [];
    public List<float> SkipPointList = [];
    public int SkipIndex;
    /// <summary>The story has jumped ahead: what it passed shows nothing and waits for nothing.</summary>
    public bool isSkip;
    public float curSkipTime;

    readonly CutsceneSkip skip = new();

    static QZStoryManager() => Frame.Resetting += static () => IS_TEST = false;

    QZStoryManager() { }

    public StoryDataBase QZAddPhotoEventData { get; set; }

    static QZStoryModel Model => Player.qzStoryModel;

    public static TrackGroup CreateCommandByName_TrackGroup(string className) => StoryClasses.Create<TrackGroup>(className);
    public static TimelineTrack CreateCommandByName_TimelineTrack(string className) => StoryClasses.Create<TimelineTrack>(className);
    public static TimelineItem CreateCommandByName_TimelineItem(string className) => StoryClasses.Create<TimelineItem>(className);

    /// <summary>Null and an error in the log when the text is no JSON object.</summary>
    public static JObject GetJsonJobject(string text)
    {
        try
        {
            return Json.Read<JObject>(text);
        }
        catch (Exception fault) when (fault is JsonException or InvalidCastException)
        {
            Log.E("[Story] no JSON object: " + fault.Message);
            return null;
        }
    }

    /// <summary>Each time the town opens.</summary>
    public void Init()
    {
        _initStoryCamera();
        _initStoryView();
        _checkInterruptStoryData();
        _initCharacterData();
        SkipPointList = [];
    }

    public void InitStoryEngine() => StoryEngine = ViewManager.Instance.dialog.GetOrAdd<QZStoryEngine>();

    /// <summary>Keeps the camera over the map that is shown.</summary>
    public void SetMoveRect()
    {
        if (!m_townCamera.Exists())
            return;
        int map = TownMapCtrl.Instance.GetCurTownMapID();
        if (map > 0 && TownMapCtrl.Instance.GetTownMapAreaListByMapID(map) is [var area, ..])
            m_townCamera.SetMoveRect(area.GetCameraMoveRect(), area.maxCameraScale);
        else
            m_townCamera.SetMoveRect(WholeTown, WidestView);
    }

    /// <summary>The heroine comes to a town in which nobody is yet.</summary>
    public void FirstAddCharacter()
    {
        if (Character is not { Cast.Count: 0 } || CreateCharacter<Character>(TownHeroine, heroineStart, 180, "Orvia") is not { } heroine)
            return;
        heroine.SetAngle(180);
        _addCharacterAI(heroine, HeroineStroll, true);
        Characters.SetChaAiId(TownHeroine, HeroineStroll);
        Characters.SaveDirty();
    }

    /// <param name="taskID">-1 for a story that belongs to no task.</param>
    public void StartStoryById(int id, Action endCall, int taskID = -1)
    {
        if (isStorying)
            return;
        (curStoryId, curTaskID) = (id, taskID);
        if (StaticDataManager.instance.storyMap.GetItem(id) is not { } row)
        {
            GoOnWithout($"there is no story {id}", endCall);
            return;
        }
        Log.I("====load file:" + row.filePath);
        LoadDataStartStory(row.filePath, endCall, taskID);
    }

    public void LoadDataStartStory(string storyPath, Action endCall, int taskID)
    {
        Log.I("[Story] " + storyPath);
        if (ReadStory(storyPath) is { } json)
            StartStoryByJson(json, endCall, taskID);
        else
            GoOnWithout($"the story '{storyPath}' can't be read", endCall);
    }

    /// <summary>Null when the file is missing or unreadable.</summary>
    public JObject ReadStory(string storyPath)
    {
        if (storyPath.IsNullOrEmpty())
            return null;
        string text = _resLoader.LoadSync<TextAsset>(storyPath)?.Text;
        _resLoader.ReleaseRes(storyPath);
        return text is null ? null : GetJsonJobject(text);
    }

    public void StartStoryByJson(JObject jsonConfig, Action endCall, int taskID)
    {
        if (!StoryEngine.Exists())
            InitStoryEngine();
        Character?.RemoveAllAI();
        Character?.RemoveAllProp_Character();
        StoryEngine.InitData(jsonConfig, true);
        StoryJsonObj = jsonConfig;
        if (taskID != -1 || !isSelectMap(endCall, taskID))
            PlayStory(endCall, taskID);
    }

    /// <returns>Whether the story plays on another map, to which the town now changes first.</returns>
    public bool isSelectMap(Action endCall, int taskID)
    {
        int townID = GetSelectTownMap(GetStoryMapID());
        if (townID < 1)
            return false;
        Player.townModel.OpenTownMapByTownID(townID, () =>
        {
            ViewManager.Instance.HoldTouchMask(this);
            this.After(1, () => PlayStory(endCall, -1));
        }, SwitchMapSource.Task);
        return true;
    }

    /// <returns>The map's id; 0 when it is the one that is shown.</returns>
    public int GetSelectTownMap(string map)
        => TownMapCtrl.Instance.GetTownMapAreaListByMapName(map) is [var area, ..] && area.id != TownMapCtrl.Instance.GetCurTownMapID() ? area.id : 0;

    public string GetStoryMapID() => StoryEngine.Exists() && StoryEngine.StoryMap.IsNotNullAndEmpty() ? StoryEngine.StoryMap : QZStoryEngine.FirstMap;

    public void PlayStory(Action endCall, int taskID)
    {
        curSkipTime = 0;
        Model.ClearStoryDataBase();
        StoryEngine.InitData(StoryJsonObj, true);
        isStorying = true;
        initSkipData();
        Send(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, true));
        Model.AddInterruptStoryId(curStoryId, taskID);
        _storyEndCallback = endCall;
        StoryEngine.RunningTime = 0;
        StoryEngine.Play();
        ViewManager.Instance.HoldTouchMask(this);
        this.After(0.4f, () => ViewManager.Instance.ReleaseTouchMask(this));
        ViewManager.Instance.HoldBackKey(this);
        beginTimer = WallClock.Now;
        SetCameraTouch(false);
        Send(UserEventType.START_STORY, new EndStoryParams { storyId = curStoryId });
    }

    /// <summary>Jumps to the next thing that must not be missed: a build, a naming, a curtain or the end.</summary>
    public void SkipStory()
    {
        AnalyticInit.OnEvent("g_story_skip", GetStorySkipAnalyticData());
        if (isSkip || !isStorying)
            return;
        if (SkipPointList.Count == 0)
            SkipPointList = Model.GetSkipTimeList();
        int next = SkipPointList.FindIndex(point => point > StoryEngine.runningTime);
        if (next < 0)
            return;
        (SkipIndex, isSkip) = (next, true);
        StoryEngine.Pause();
        curSkipTime = StoryEngine.runningTime;
        StoryEngine.RunningTime = SkipPointList[next];
        Dialog?.FinishDialog(null);
        SetStorySkipData(SkipPointList[next]);
        if (StoryEngine.state == QZStoryEngine.CutsceneState.Paused)
            StoryEngine.Play();
    }

    public void SetStorySkipData(float time)
    {
        Log.I($"[Story] skips to {time} s");
        SetCameraNearRunTimerPos(time);
        SetCharacterNearRuntimeAngle(time);
    }

    public void SetCameraNearRunTimerPos(float time) => skip.RestoreCamera(m_storyCamera, time);
    public void SetCharacterNearRuntimeAngle(float time) => skip.RestoreCharacters(curSkipTime, time);
    public static float _normalizeAngle(float angle) => angle % 360 + (angle % 360 < 0 ? 360 : 0);
    public void SetIsSkipStroy(bool value) => isSkip = value;
    public void ClearSkipData() => skip.Clear();

    public void initSkipData()
    {
        SkipPointList.Clear();
        (isSkip, SkipIndex) = (false, 0);
        ClearSkipData();
    }

    /// <summary>Ends the story at once. A forced end calls its starter back but tells nobody that the story was seen.</summary>
    public void StopStory(bool forceEnd)
    {
        if (!StoryEngine.Exists())
            return;
        StoryEngine.StopDuration(0);
        StoryEngine.Stop(forceEnd);
    }

    /// <summary>Ends the story without calling its starter back: for when the player's state is about to be replaced.</summary>
    public void AbandonStory()
    {
        TimeManager.Instance.ClearSchedule(this);
        _storyEndCallback = null;
        ViewManager.Instance.ReleaseTouchMask(this);
        StopStory(true);
    }

    /// <summary>The back key is the story's as long as it plays, unless a dialog that belongs to it borrows the key.</summary>
    internal void LendBackKey(bool isLent)
    {
        if (isLent)
            ViewManager.Instance.ReleaseBackKey(this);
        else if (isStorying)
            ViewManager.Instance.HoldBackKey(this);
    }

    /// <summary>Gives the town back to the player. The engine calls it when it stops.</summary>
    public void EndStoryFun(bool forceEnd)
    {
        Log.I($"[Story] story {curStoryId} ends");
        if (!isStorying && forceEnd)
            return;
        isStorying = false;
        endTimer = WallClock.Now;
        StoryTotalTime = (endTimer - beginTimer).TotalSeconds;
        Log.I($"[Story] story {curStoryId} took {StoryTotalTime:0.0} s");
        Character?.SetShadowOpa(0.3f);
        Character?.ResetAllCharacterOpa();
        Character?.RemoveAllProp_Character();
        ClearScreen(forceEnd);
        ViewManager.Instance.ReleaseTouchMask(this);
        ViewManager.Instance.ReleaseBackKey(this);
        Send(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, false));
        SetCameraTouch(true);
        var (story, task, report, endCall) = (curStoryId, curTaskID, GetStoryEndAnalyticData(), TakeEndCallback());
        TownSlotManager.Instance.ShowAreaComplete(() => Finish(story, task, endCall, forceEnd ? null : report));
    }

    public string GetStoryEndAnalyticData()
        => Json.Write(new JObject { ["g_task_id"] = curTaskID, ["g_plot_id"] = curStoryId, ["g_plot_type"] = StoryTotalTime });

    public string GetStorySkipAnalyticData() => Json.Write(new JObject { ["g_task_id_list"] = curTaskID });

    /// <summary>Only looks whether the story can be read.</summary>
    public void StoryTest(int id, Action endCall, int taskID)
    {
        if (ReadStory(StaticDataManager.instance.storyMap.GetItem(id)?.filePath) is null)
            Log.E($"[Story] story {id} can't be read");
    }

    /// <summary>Plays the author's scratch story, with its running time in sight.</summary>
    public void TestStory(Action endCall)
    {
        StoryView?.RunTimer.SetSelfActive(true);
        if (StoryScratch.ReadStory() is { } text && GetJsonJobject(text) is { } json)
            StartStoryByJson(json, endCall, -1);
        else
            GoOnWithout("there is no scratch story", endCall);
    }

    void _initStoryCamera()
    {
        if (mCamera.Exists())
            return;
        CreateCamera();
        SetMoveRect();
        m_townCamera.SetCameraScale(1.2f);
    }

    void _initStoryView()
    {
        OpenViews(ViewManager.ViewLayer.POP);
        InitStoryEngine();
    }

    static void _checkInterruptStoryData()
    {
        if (Model.GetInterruptStoryVo().Count > 0)
            Model.CheckInterruptStoryData();
    }

    void _initCharacterData()
    {
        Log.I("[Story] in the town: " + string.Join(", ", CreateStoredCharacters()));
        UnloadCharacterList.Clear();
        Characters.SaveDirty();
    }

    /// <summary>A story that is missing holds nobody up: its task goes on as if it had been played.</summary>
    void GoOnWithout(string reason, Action endCall)
    {
        Log.E("[Story] " + reason);
        int story = curStoryId;
        endCall?.Invoke();
        Forget(story);
    }

    /// <summary>Nothing of a story stays over the town, however it ended.</summary>
    void ClearScreen(bool forceEnd)
    {
        Dialog?.Abort();
        if (!forceEnd)
            return;
        Animation?.RemoveAnimation();
        StoryView?.HideBackBlock(true, null);
    }

    /// <param name="report">Null after a forced end.</param>
    void Finish(int story, int task, Action endCall, string report)
    {
        TimeToLook.Begin();
        endCall?.Invoke();
        if (report is not null)
        {
            AnalyticInit.OnEvent("g_plot_end", report);
            Send(UserEventType.END_STORY, new EndStoryParams { storyId = story });
            Player.analyticsModel.OnFirebaseEvent(FirebaseEventType.completeTask_h_task, task);
        }
        Forget(story);
        Characters.SaveDirty();
        Send(UserEventType.END_STORY_AFTER, null);
        QZStoryAutoRun.Instance.OpenTaskView();
    }

    /// <summary>Whoever heard of the end may have started the next story already: that one keeps what is its own.</summary>
    void Forget(int story)
    {
        if (isStorying || curStoryId != story)
        {
            if (curStoryId != story && Model.InterrupStoryVo.Remove(story))
                Model.SaveData();
            return;
        }
        Model.RemoveInterruptStory();
        (curStoryId, curTaskID) = (-1, -1);
        initSkipData();
        if (StoryEngine.Exists())
            StoryEngine.DropListeners();
    }

    static void Send(UserEventType tag, object data) => EventManager.Instance.DispatchEvent(tag, data);
}
