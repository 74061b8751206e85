using QTK;
using static GuideNewFunctionType;
using static GuideStartType;

/// <summary>Turns what happens in the game into the guides that are due.</summary>
public sealed class GuideTriggers : EventTarget
{
    const string ChallengeGuide = "Guide_6_007";
    const string FirstTaskGuide = "Guide_5_001";
    const string WayHomeGuide = "Guide_5_007";

    static GuideManager Guides => GuideManager.Instance;
    static bool IsInChallenge => GameConst.GAME_SCENE == GameSceneType.ChallengeScene;

    public void Listen()
    {
        Hear(UserEventType.START_STORY, OnStartStory);
        Hear(UserEventType.END_STORY, OnEndStory);
        Hear(EventManager.EVENT_SHOW_VIEW, static view => PlayForView(WindowPop, view));
        Hear(EventManager.EVENT_CLOSE_VIEW, OnCloseView);
        Hear(UserEventType.STAGE_TO_HOMESCENE_END, OnWayHome);
        // Whoever left in the middle of a guide at home finds it there again.
        Hear(UserEventType.ENTER_MAIN_UI, OnBackHome);
        Hear(UserEventType.ENTER_STAGE, OnEnterStage);
        Hear(UserEventType.GUIDE_OPEN_NEW_FUNCTION, OnNewFunction);
        Hear(UserEventType.GUIDE_STAGE_GAMEPLAY_TYPE, OnGameplay);
        Hear(UserEventType.GUIDE_START_TASK, OnStartTask);
        Hear(UserEventType.SLOT_UNLOCK_COMPLETE, static slot => Guides.OnSlotBuilded(slot as int? ?? 0));
        Hear(CustomEvent.EventTypeVal.DestoryQuickBuildComplete, static _ => Guides.OnBuildComplete());
    }

    /// <summary>What happens while the server's game replaces ours starts nothing, not later either.</summary>
    void Hear(object what, Action<object> act) => AddEventListener(what, (_, data) =>
    {
        if (!ServerManager.Instance.IsSyncServerData)
            act(data);
    });

    static void OnStartStory(object data)
    {
        // A guide's mask would keep the player's taps from the story's dialogs.
        Guides.FinishAllCmd(true);
        if (data is EndStoryParams story)
            Guides.PlayCmd(row => row.StartsOn(SrotyPlayStart) && row.SotryID == story.storyId && row.FitsLevel() && row.FitsStars());
    }

    /// <param name="data">Null from the developers' window, which names its guide itself.</param>
    static void OnEndStory(object data)
    {
        Guides.PlayCmd(row => row.StartsOn(StoryPlayEnd) && row.FitsLevel() && (row.SubType < 1 || !GuideTargets.IsBuilt(row.SubType))
            && (data is EndStoryParams story ? row.SotryID == story.storyId : row.FileName == Guides.mSetCmdName));
        Guides.PlayCacheQueue();
    }

    static void OnCloseView(object view)
    {
        if (QZStoryManager.Instance.isStorying)
            return;
        if (Guides.mCacheQueue.Count > 0 || Guides.IsPlayGuide())
            Guides.PlayCacheQueue();
        else
            PlayForView(WindowClose, view);
    }

    static void PlayForView(GuideStartType type, object view)
    {
        string name = GuideTargets.TemplateOf(view);
        Guides.PlayCmd(row => row.StartsOn(type) && row.WindowPopName == name);
    }

    /// <summary>Whoever finds the way home alone is not shown it afterwards.</summary>
    static void OnWayHome(object data)
    {
        // After the first level the results lead nowhere else, so coming home doesn't show that the player knows the way.
        if (GuideManager.Level > 2)
            Guides.FinishGuide(WayHomeGuide);
        OnBackHome(data);
    }

    static void OnBackHome(object data)
    {
        // Whoever has found the tasks alone is not shown them afterwards.
        bool knowsTasks = Player.townTaskModel.IsTaskCompleteById(1);
        if (!IsInChallenge)
            Guides.PlayCmd(row => row.StartsOn(BackHomeScene) && row.FitsLevel() && row.FitsStars() && !(knowsTasks && row.FileName == FirstTaskGuide));
    }

    void OnEnterStage(object data)
    {
        var level = GameViewLogicData.Instance;
        // The guides of a level speak of the main line's board.
        if (level.GameCsvType == GameCSVType.Halloween || Guides.PlayFunctionOpenAnim())
            return;
        if (GuideManager.Level == 1 && level.GameCsvType == GameCSVType.MainLine)
        {
            Guides.PlayCmd(static row => row.StartsOn(EnterStage) && row.FitsLevel());
            return;
        }
        // A hidden word is shown when it appears.
        foreach (var rule in level.StageData.NowPlaneData?.StageConfig.GamePlayList ?? [])
            if (!rule.judgeAppendGoldPlayType())
                Play(EnterStage, rule.gameplay_type);
        Play(EnterStage, 0);
        if (level.GameCsvType == GameCSVType.Challenge && !Guides.mGuideModel.IsFinish(ChallengeGuide))
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ChallengeStage);
    }

    static void OnNewFunction(object data)
    {
        var function = (GuideNewFunctionType)Convert.ToInt32(data);
        if (!IsInChallenge || function is not (Cookbook or CosplayView or Mail or NpcStory or NpcEmploy or Map))
            Play(NewFunction, (int)function);
        if (!Guides.IsPlayGuide())
            Guides.HasOpenGuide = false;
    }

    static void OnGameplay(object data)
    {
        if (GameViewLogicData.Instance.StageData.NowPlaneData?.StageConfig.GamePlayList.Find(rule => rule.gameplay_Id == data as int?) is { } revealed)
            Play(GameplayType, revealed.gameplay_type);
    }

    static void OnStartTask(object data)
    {
        if (data is not TaskItemLogic { IVO: { } task } cell || Guides.GetPlayCmd(Fits) is null)
            return;
        Guides.mGuideTaskItem = cell.GameObject;
        Guides.PlayCmd(Fits);

        bool Fits(GuideData row) => row.StartsOn(StartTask, task.TaskType);
    }

    static void Play(GuideStartType type, int subType) => Guides.PlayCmd(row => row.StartsOn(type, subType) && row.FitsLevel());
}
