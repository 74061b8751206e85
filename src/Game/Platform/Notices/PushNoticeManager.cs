/*
 * Schedules up to three local notices when the player leaves and takes them back on return. Init
 * comes first: until then OpenPushNotice and ClosePushNotice do nothing. Each notice has a fixed
 * number as its tag, which ties scheduling to removal, and all go through SDKManager to the
 * phone's notice manager.
 */
using System.Globalization;

namespace QTK;

/// <summary>Reminds players who are away of a missing word, of the builders and of the town's event.</summary>
public sealed class PushNoticeManager
{
    const int MissingWord = 101, BuildComplete = 102, EventComplete = 103;

    /// <summary>Before that nobody is reminded.</summary>
    public bool IsInit;

    /// <summary>
    /// A reset swaps the instance and IsInit is false again, so Init has to run once more; a
    /// reference kept from before would be stale.
    /// </summary>
    static PushNoticeManager() => Frame.Resetting += static () => Instance = new();

    public static PushNoticeManager Instance { get; private set; } = new();
    /// <summary>
    /// The game's own setting, not the phone's permission.
    /// </summary>
    static bool MayRemind => Player.pushNoticeModel.CheckSendPushNoticeState();

    public static PushNoticeManager GetInstance() => Instance;

    public void Init()
    {
        IsInit = true;
        // Clears what an earlier run may have left scheduled.
        RemoveNoticeAll();
    }

    /// <summary>The player leaves.</summary>
    public void OpenPushNotice()
    {
        if (!IsInit)
            return;
        SetOffLineNotice();
        SetNoticeBuildComplete();
        SetNoticeBigEventComplete();
    }

    /// <summary>The player is back.</summary>
    public void ClosePushNotice()
    {
        if (IsInit)
            RemoveNoticeAll();
    }

    public void RemoveNoticeAll()
    {
        // A new kind of notice must be listed here too, or it would still appear after the player
        // is back.
        foreach (int tag in (int[])[MissingWord, BuildComplete, EventComplete])
            SDKManager.Instance.RemoveNotification(GetTagString(tag));
    }

    public string GetTagString(int tag) => tag.ToString(CultureInfo.InvariantCulture);

    /// <summary>Who has left after puzzling for long is told a word.</summary>
    public void SetOffLineNotice()
    {
        if (!MayRemind || GuideManager.Instance.mGameViewLogic is not { } level || !level.Exists() || !level.nowPlane.Exists()
            || level.nowPlane.GetUnDoneWordList() is not [var word, ..])
            return;
        var config = Player.pushNoticeModel.GetLocalConfigVO();
        int spent = InfoReport.SecondsInLevel(Player.gameDataModel.GetGameDataVO(GameViewLogicData.m_Instance.m_gameCsvType));
        // With levelPlayOverTime at 500, a player who has spent 500 seconds is reminded and one
        // who has spent 200 is not. A time below 1 also passes.
        if (spent < 1 || spent >= config.levelPlayOverTime)
            Schedule(MissingWord, config.offlineTimePushWord, LocalizedLang.GetUIValueByKey(LangTypeKey.push_notifition_1, word.ToUpperInvariant()));
    }

    public void SetNoticeBuildComplete()
    {
        if (!MayRemind || GameConst.GAME_TYPE != GameConstType.MAIN)
            return;
        var tasks = Player.townTaskModel;
        // The soonest finish counts: with 0, 300 and 120 seconds left, the 0 is dropped and 120 is
        // scheduled. Without running tasks the result is 0 and nothing is scheduled.
        long first = tasks.GetReceiveTaskIDList().Select(id => SecondsLeft(tasks.GetTownTaskVO(id))).Where(static left => left >= 1).DefaultIfEmpty().Min();
        if (first >= 1)
            Schedule(BuildComplete, first, LocalizedLang.GetUIValueByKey(LangTypeKey.push_notifition_2));
    }

    public void SetNoticeBigEventComplete()
    {
        if (!MayRemind || Player.sceneEventModel.userSceneEventVO is not { CurSceneEventRestID: > 0 } running)
            return;
        long left = running.EventTime_Duration - Player.sceneEventModel.GetSceneEventPassTime();
        // The hour tested is the local one at which the notice would appear, not the present one.
        if (left >= 1 && !IsQuietHour(WallClock.UtcNow.AddSeconds(left).ToLocalTime().Hour))
            Schedule(EventComplete, left, LocalizedLang.GetUIValueByKey(LangTypeKey.Event_Push_Content));
    }

    /// <summary>
    /// The order matters: a task that counts on its slot takes the slot's time even if it is also
    /// of the Timer type. The 0 for a missing slot or an untimed task is dropped by the caller.
    /// </summary>
    static long SecondsLeft(TownTaskVO task) => task switch
    {
        { Timer: > 0, CountsOnSlot: true } => Player.townModel.GetSlotVOById(task.BuildID)?.GetCompleteTime() ?? 0,
        { Timer: > 0, TaskType: TownTaskType.Timer } => task.GetCompleteTaskTime(false),
        _ => 0,
    };

    /// <summary>
    /// Ranges look like "22,23;0,6", both ends included, so 23 and 6 are quiet and 7 is not. A
    /// range can't cross midnight in one piece, as no hour is both at least 22 and at most 6.
    /// Malformed ranges match nothing.
    /// </summary>
    static bool IsQuietHour(int hour) => (StaticDataManager.instance.getConfigConstant("EventPushConfig", null) ?? "").Split(';')
        .Any(range => range.Split(',') is [var from, var to] && hour >= from.ToInt(int.MaxValue) && hour <= to.ToInt(-1));

    void Schedule(int tag, long seconds, string text)
        => SDKManager.Instance.SetNotification(seconds.ToString(CultureInfo.InvariantCulture), GetTagString(tag), text);
}
