/*
 * Stores the prosperity record and the start of the current energy period, and pays out energy
 * from the time that has passed since that start. While energy is open, each UPDATE_TIMER event
 * leads to UpdateEnergyAddTime, which lets Refill settle the due periods and sends the remaining
 * seconds to listeners. Because a timestamp is saved and not a counter, time away from the game is
 * paid at the next update. ProsperityLevelManager decides whether energy is open, and switches the
 * timer listener here as it answers.
 */
using QTK;

/// <summary>Keeps the town's prosperity level and what was claimed for it, and refills energy as time goes by.</summary>
public sealed class ProsperityLevelModel : BaseModel
{
    public const string UserProsperityDataKey = "User_ProsperityDataKey";
    public const string CountDownDataKey = "User_EnergyTimeDataKey";
    /// <summary>Sent in place of the seconds until the next energy.</summary>
    public const int NoCountDown = -1, EnergyClosed = -100;

    public UserProsperityLevelVO userProsperityVo = new();
    public UserProsperityCountDownData countDownData = new();
    public bool mIsOpenEnergyListener;

    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;
    static EventManager Events => EventManager.Instance;

    public override void InitModel()
    {
        Restore(UserProsperityDataKey, text => userProsperityVo = Json.Read<UserProsperityLevelVO>(text) ?? new());
        Restore(CountDownDataKey, text => countDownData = Json.Read<UserProsperityCountDownData>(text) ?? new());
        // A stored record may lack the list, and the manager reads its Count without a null check.
        userProsperityVo.itemRewardGetStatusList ??= [];
        if (Mend(ref userProsperityVo.UserProsperityLevel, 0, int.MaxValue, "the prosperity level"))
            SaveUserData();
    }

    public void SaveUserData() => SaveItem(UserProsperityDataKey, Json.Write(userProsperityVo));

    public void SaveProsperityLevelToServer() => ServerManager.Instance.UpdateDataToServer(ServerKey.ProsperityLevel, GetProsperityLevelDataToServer(), true);
    public object GetProsperityLevelDataToServer() => userProsperityVo.UserProsperityLevel;

    public void SyncProsperityLevelServerData(object data)
    {
        // The server's level replaces the local one even when it is lower; a negative one becomes
        // 0. It is saved only locally, not sent back.
        userProsperityVo.UserProsperityLevel = Math.Max(0, ServerManager.Instance.GetDataByJson<int>(data));
        SaveUserData();
    }

    /// <summary>Lets prosperity introduce itself once it is open, and tells home whether there is energy.</summary>
    public void UpdateUnlockState(float delay)
    {
        // An open system at level 0 counts as not yet introduced.
        if (Prosperity.JudgeProsperitySysIsOpen() && Prosperity.GetCurProsperityLevel() == 0)
            MainPopManager.Instance.AddMainPop(new MainPopCheckData { popId = MainPopId.BOOMING, isForcePop = true }, 0);
        bool hasEnergy = Prosperity.JudgeEnergySysIsOpen();
        Events.DispatchEvent(UserEventType.MAIN_SIDE_ICON_ALIGN, hasEnergy);
        Events.DispatchEvent(UserEventType.TOP_UI_ENERGY_ICON, hasEnergy);
    }

    public UserProsperityCountDownData GetCountDownData() => countDownData;

    public void SetCountDownData(UserProsperityCountDownData data)
    {
        countDownData = data;
        SaveItem(CountDownDataKey, Json.Write(data));
    }

    public void UpdateEnergyEventListener(bool isAdd)
    {
        if (isAdd == mIsOpenEnergyListener)
            return;
        // Must be set before UpdateEnergyAddTime below. That method asks JudgeEnergySysIsOpen,
        // which comes back here, and only the equal flag ends the circle.
        mIsOpenEnergyListener = isAdd;
        Events.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
        if (!isAdd)
            return;
        Events.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
        UpdateEnergyAddTime();
    }

    public void OnUpdateTime(int tag, object tempData) => UpdateEnergyAddTime();

    /// <summary>Gives the energy that is due, and tells everybody how long the next one takes.</summary>
    public void UpdateEnergyAddTime()
    {
        // Energy that the server doesn't hear of would be taken away again.
        if (!ServerManager.Instance.CacheUploadedData)
            return;
        if (!Prosperity.JudgeEnergySysIsOpen())
            Events.DispatchEvent(UserEventType.UPDATE_ENERGY_COUNTDOWN, EnergyClosed);
        else if (Player.userDataModel.GetEnergyConfig() is [var cap, var period, ..])
            Events.DispatchEvent(UserEventType.UPDATE_ENERGY_COUNTDOWN, Refill(cap.ToInt(), period.ToInt()));
    }

    /// <returns>Seconds until the next energy.</returns>
    int Refill(int cap, int period)
    {
        int missing = cap - Player.itemDataModel.GetItemNum((int)EItemID.Energy);
        if (missing <= 0)
        {
            // A full store stops the clock, so time spent full earns nothing later.
            BeginPeriod(0);
            return NoCountDown;
        }
        long now = TimeManager.Instance.GetTimeStamp(true);
        // It begins now also when the clock was ahead at its beginning.
        if (countDownData.countDownTime == 0 || countDownData.countDownTime > now)
            BeginPeriod(now);
        long elapsed = now - countDownData.countDownTime;
        // Keeps the division below from a period of zero.
        if (period <= 0)
            return NoCountDown;
        // With 5 missing, a period of 300 and 700 seconds elapsed, 2 are due and 100 seconds
        // remain: the start moves to 100 seconds ago, 2 are given and 200 is returned. After 1900
        // seconds 6 are due, so 5 are given and the clock stops.
        var (due, rest) = Math.DivRem(elapsed, period);
        // Stored before the energy is given, so that a refill set off by Give finds these periods
        // already counted.
        BeginPeriod(due > missing ? 0 : now - rest);
        if (due > 0)
            Player.itemDataModel.Give((int)EItemID.Energy, (int)Math.Min(due, missing));
        return due > missing ? NoCountDown : (int)(period - rest);
    }

    void BeginPeriod(long second)
    {
        // A start of 0 means that no period runs. Most timer events leave the start as it is, and
        // the comparison spares them a save.
        if (countDownData.countDownTime != second)
            SetCountDownData(new() { countDownTime = second });
    }
}
