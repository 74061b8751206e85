/*
 * Holds the weekend race, saved as JSON under one key, and answers which day is on and which gifts
 * are due. InitNewActivityData sets the days and milestones from the server's parameters, and
 * AddWeekendGoLevelNum credits a won level to a day. GetUnClaimSectionReward finds a due
 * milestone, and ClaimGift marks it and returns its items. GetStatus and ClearOldActivityData mail
 * what was reached but not fetched. Wins and claims are changed through Change, which ignores a
 * section outside the three days and saves; only the debug reset bypasses it.
 */
using QTK;
using static WeekendGoLevelSection;

/// <summary>The weekend race: on each of three days the won levels count towards three gifts.</summary>
public class WeekendGoLevelModel : ActivityBaseDataModel
{
    public const string ReportName = "g_weekendActivity";
    public const int MilestoneCount = 3;
    const string userWeekendGolevelKey = "USER_WeekendGoLevel";
    /// <summary>A prop that races may still name, although rockets have taken its place.</summary>
    const int RetiredProp = 2004;

    /// <summary>What a race is played with where the server says nothing.</summary>
    static readonly Dictionary<string, string> defaults = new()
    {
        ["duration"] = "86400;86400;86400", ["stageParam1"] = "1001;1|1004;2",
        ["stageParam1_1"] = "5,1001;1|1004;1", ["stageParam1_2"] = "10,1001;1|1004;1", ["stageParam1_3"] = "15,1001;1|1004;1",
        ["stageParam2_1"] = "5,1001;1|1004;1", ["stageParam2_2"] = "10,1001;1|2000;1", ["stageParam2_3"] = "15,1001;1|2001;1",
        ["stageParam3_1"] = "5,1004;1|2002;1", ["stageParam3_2"] = "10,1004;1|2003;1", ["stageParam3_3"] = "15,1004;1|2004;1",
    };

    public WeekendGoLevelVO userWeekendGoLevelVO = new();

    WeekendGoLevelVO Race => userWeekendGoLevelVO;

    public override void InitModel()
    {
        base.InitModel();
        // A saved text that reads as null gives an empty race instead of a null one.
        Restore(userWeekendGolevelKey, text => userWeekendGoLevelVO = Json.Read<WeekendGoLevelVO>(text) ?? new());
        // Older races had no milestones on their first day.
        if (Race.FristSectionConfigList.Count > 0 && Race.ZeroSectionConfigList.Count == 0)
            Race.ZeroSectionConfigList.AddRange(((string[])["5,1004;25", "10,1004;25", "15,1004;50"]).Select(ASectionData.Parse));
    }

    public override void InitData() => activityTypeId = $"{(int)ActivityTypeID.WEEKEND_GO_LEVEL}";

    public override void InitNewActivityData()
    {
        if (activityDataVo.parameters is not { } parameters)
            return;
        // At least three lengths are needed, the first three above zero; further ones are ignored.
        // "86400;86400" and "86400;0;86400" are both refused, and the race then stays as it was.
        if (Array.ConvertAll(Setting("duration").Split(';'), part => part.ToInt()) is not [> 0, > 0, > 0, ..] lengths)
        {
            Log.W($"[WeekendGoLevel] A race needs three lengths, not '{Setting("duration")}'");
            return;
        }
        // Each day starts where the one before ends: a begin of 1000 with three lengths of 86400
        // gives 1000, 87400 and 173800, and the end at 260200.
        Race.activityTime_start_S1 = activityDataVo.beginTime;
        Race.activityTime_start_S2 = Race.activityTime_start_S1 + lengths[0];
        Race.activityTime_start_S3 = Race.activityTime_start_S2 + lengths[1];
        Race.activityTime_end = Race.activityTime_start_S3 + lengths[2];
        // Not a milestone, despite the name: those have a second number, as in stageParam1_1.
        Race.preHotRewardList = RewardText.Items(Setting("stageParam1"), '|', ';');
        for (int section = Section_1; section <= Section_3; section++)
        {
            // The lists are filled again in place, so without this a second call would leave six
            // milestones. Wins and claims are not touched here; ClearOldActivityData resets them.
            Race.Milestones(section).Clear();
            for (int i = 1; i <= MilestoneCount; i++)
                Race.Milestones(section).Add(ASectionData.Parse(Setting($"stageParam{section}_{i}")));
        }
        SaveUserPBData();

        // A name that the server may leave out needs an entry in defaults, or the lookup throws.
        string Setting(string name) => parameters[name]?.ToString() ?? defaults[name];
    }

    public override ActivityStatus GetStatus(bool judgeLoadFinish)
    {
        // Asking for the status also mails the gifts of days that have ended. Asking often does no
        // harm, since ClaimGift marks each gift as it is collected.
        if (StaticDataManager.instance.IsLoadFinish(false))
            SendMissedGifts(Now);
        return base.GetStatus(judgeLoadFinish);
    }

    public override void ClearOldActivityData()
    {
        // With this time each day counts as ended, so gifts of a day still running are mailed too.
        // It must come before the race is replaced, which drops wins and claims.
        SendMissedGifts(long.MaxValue);
        base.ClearOldActivityData();
        userWeekendGoLevelVO = new();
        SaveUserPBData();
    }

    public override void ActivityStartAnalytic_cycle() => AnalyticInit.Send(ReportName, new
    {
        weekendActivity_start = 1, weekendActivity_start_coin_num = StoreReports.Coins, weekendActivity_start_diamonds_num = StoreReports.Diamonds,
    });

    public override void ActivityEndAnalytic_cycle() => AnalyticInit.Send(ReportName, new
    {
        weekendActivity_end = 1, weekendActivity_end_coin_num = StoreReports.Coins, weekendActivity_end_diamonds_num = StoreReports.Diamonds,
        weekendActivity_end_schedule = Race.ZeroSectionPassStage + Race.FristSectionPassStage + Race.SecondSectionPassStage,
    });

    public override void SaveUserPBData()
    {
        base.SaveUserPBData();
        SaveItem(userWeekendGolevelKey, Json.Write(Race));
    }

    /// <summary>The part of the race that is on; 0 for none.</summary>
    public int GetCurActivitySection() => SectionAt(Now);

    /// <summary>A level that was begun on the last evening still counts for that day.</summary>
    public void AddWeekendGoLevelNum()
    {
        // The level's beginning matters only when no day is on: begun on day three and won after
        // the end, it counts for day three; begun on day one and won on day two, it counts for day
        // two. If neither time falls in the race, Change does nothing.
        int section = GetCurActivitySection();
        Change(section == Section_pastDue ? SectionAt(LevelBegan) : section, part => Race.Wins(part)++);
    }

    int SectionAt(long time)
    {
        // The start belongs to the race and the end does not. Until the static data has loaded, no
        // day is on.
        if (time < Race.activityTime_start_S1 || time >= Race.activityTime_end || !StaticDataManager.instance.IsLoadFinish(false))
            return Section_pastDue;
        return time < Race.activityTime_start_S2 ? Section_1 : time < Race.activityTime_start_S3 ? Section_2 : Section_3;
    }

    /// <returns>The first milestone that is reached and not paid, or -1.</returns>
    public int GetUnClaimSectionReward(int section)
    {
        // With targets 5, 10 and 15, 11 wins and the first gift claimed, this returns 1; once that
        // is claimed too, 15 is out of reach and the result is -1. A section outside the race
        // skips the loop.
        for (int i = 0; IsSection(section) && i < Race.Milestones(section).Count; i++)
            if (!Race.Claims(section).Contains(i) && Race.Milestones(section)[i].stage <= Race.Wins(section))
                return i;
        return -1;
    }

    /// <summary>Marks a milestone as paid.</summary>
    /// <returns>What it brings; empty when it has come by mail already.</returns>
    public List<ItemVO> ClaimGift(int section, int index)
    {
        if (Race.Claims(section).Contains(index))
            return [];
        // Marked and saved before the items are returned, so the caller has to hand them out. Wins
        // are not checked here: pass an index that GetUnClaimSectionReward gave.
        RecordClaimRewardIndex(section, index);
        return GiftsOf(Race.Milestones(section)[index].rewardList);
    }

    /// <summary>
    /// Builds new items, so the exchange of the retired prop does not alter the rewards kept in the
    /// race.
    /// </summary>
    public static List<ItemVO> GiftsOf(List<ItemVO> rewards)
        => rewards.ConvertAll(static reward => new ItemVO { id = reward.id == RetiredProp ? (int)EItemID.Finger : reward.id, num = reward.num });

    /// <summary>
    /// The last milestone's target, or -1 if there is no milestone or its target is not above zero.
    /// </summary>
    public int GetSectionTargetLevel(int section) => Race.Milestones(section) is [.., { stage: > 0 } last] ? last.stage : -1;
    public int GetSectionPassLevel(int section) => Race.Wins(section);
    public List<ItemVO> GetPreHotRewardList() => Race.preHotRewardList;
    public void RecordClaimRewardIndex(int section, int index) => Change(section, _ => Race.Claims(section).Add(index));
    public void RecordSectionSee(int section, int count) => Change(section, _ => Race.Seen(section) = count);

    public void RecordPopSectionView(int section)
    {
        // Saves the first time only, not at each showing.
        if (!Race.WasShown(section))
            Change(section, _ => Race.WasShown(section) = true);
    }

    public bool TodayCanAutoPopWeekendActivityView() => Race.AutoPopDataString != TimeManager.GetTodayDayID();

    public void RecordTodayAutoPopWeekendActivityView()
    {
        Race.AutoPopDataString = TimeManager.GetTodayDayID();
        SaveUserPBData();
    }

    public void Debug_ClearWeekGoLevelData()
    {
        // Clears progress but leaves the days, the milestones and the record of the automatic
        // opening.
        for (int section = Section_1; section <= Section_3; section++)
        {
            (Race.Wins(section), Race.Seen(section), Race.WasShown(section)) = (0, 0, false);
            Race.Claims(section).Clear();
        }
        SaveUserPBData();
    }

    /// <summary>What was reached on a day that has ended by then, and not fetched, comes by letter.</summary>
    void SendMissedGifts(long time)
    {
        List<ItemVO> gifts = [];
        // Days end in order, so the loop can stop at the first that is still running. The inner
        // loop ends because ClaimGift marks what it returns; otherwise the same index would come
        // back forever.
        for (int section = Section_1; section <= Section_3 && Race.EndOf(section) <= time; section++)
            while (GetUnClaimSectionReward(section) is >= 0 and var gift)
                gifts.AddRange(ClaimGift(section, gift));
        PrizeMail.Send("WeekGoLevel_Title", gifts);
    }

    static bool IsSection(int section) => section is >= Section_1 and <= Section_3;

    void Change(int section, Action<int> change)
    {
        // Keeps the "no day" section from reaching the race's lists, and avoids a save when
        // nothing changes.
        if (!IsSection(section))
            return;
        change(section);
        SaveUserPBData();
    }
}
