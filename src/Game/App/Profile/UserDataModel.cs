using System.Globalization;
using QTK;

/// <summary>Who the player is: names, first steps, versions and days of play.</summary>
public sealed partial class UserDataModel : BaseModel
{
    public readonly string userKey = "USER_DATA";

    /// <summary>Null before <see cref="InitModel"/>.</summary>
    public UserDataVO userDataVo;

    /// <summary>News of the game, from its server.</summary>
    public string gameNoticeTitle = "";
    public string gameNoticeContent = "";
    public bool isPopVersionUpdate;
    /// <summary>Shows errors on the screen, for developers.</summary>
    public bool errorPopTipSwitch;

    public override void InitModel()
    {
        userDataVo = new();
        bool isKnown = GetItem(userKey).IsNotNullAndEmpty();
        Restore(userKey, userDataVo);
        if (userDataVo.lastRegisterTime == 0)
        {
            // Whoever was here before has had the first items, even if the profile can't be read any more.
            userDataVo.isFirstEnterGame = !isKnown;
            (userDataVo.isFinishEnterGame, userDataVo.isPlayFirstStory, userDataVo.isFirstEnterMain) = (false, true, true);
            userDataVo.lastRegisterTime = TimeManager.Instance.GetTimeStamp(true);
            SaveUserData();
            Log.I("[userdata]:新用户,第一次进游戏 (a new player's first start)");
        }
        else
            Log.I(userDataVo.isFirstEnterGame ? "[userdata]:老用户,没有添加初始奖励 (has not had the first items yet)" : "[userdata]:老用户,已添加初始奖励 (has had the first items)");
        userDataVo.curTownMapID = Math.Max(1, userDataVo.curTownMapID);
        CheckGameInstallVersionUpdate(userDataVo.gameInstallVersion);
        SetLaunch();
        StaticDataManager.NameInUse = type => type == 1 ? PetName : UserName;
        EventManager.Instance.AddEventListener(EventManager.EVENT_SHOW_ERROR_POP, UpdateErrorPopUIShow);
    }

    public void SaveUserData()
    {
        if (userDataVo is not null)
            SaveItem(userKey, userDataVo.ToJson());
    }

    /// <summary>The player wants to play. The first time there are presents.</summary>
    public void InitUserData()
    {
        if (IsFirstEnterGame && !GiveFirstItems())
            return;
        CheckEnergyReset();
    }

    /// <summary>Counts the days on which the game was started.</summary>
    public void SetLaunch()
    {
        long today = TimeManager.Instance.GetTimeStameByDay();
        if (userDataVo.TodayFirstLaunchTimestamp == today)
            return;
        userDataVo.TodayFirstLaunchTimestamp = today;
        userDataVo.LaunchDayCount++;
        SaveUserData();
    }

    /// <summary>Finds out whether the game has become newer since the last start.</summary>
    /// <returns>The new version, or "" when it is the same.</returns>
    public string CheckGameInstallVersionUpdate(string saveVersion)
    {
        string version = SDKManager.Instance.nativeManager.GetVersionCode();
        if (saveVersion.IsNullOrEmpty())
        {
            userDataVo.gameInstallVersion = version;
            SaveUserData();
            return "";
        }
        if (!IsNewer(version, saveVersion))
            return "";
        userDataVo.gameInstallVersion = userDataVo.gameNoticeVersion = version;
        userDataVo.isVersionUpdate = true;
        SaveUserData();
        return version;
    }

    public int GetTodayPassLevelNum() => userDataVo.todayPassLevelNum is [var day, var count] && day == Today ? count : 0;

    public void AddTodayPassLevelNum()
    {
        userDataVo.todayPassLevelNum = [Today, GetTodayPassLevelNum() + 1];
        SaveUserData();
    }

    /// <summary>Whether this player is never asked to rate the game.</summary>
    public bool GetRateIsShield()
    {
        var native = SDKManager.Instance.nativeManager;
        if (Constant("NoRatingSwitch") is null or "" or "0")
            return false;
        return Lists("NoRatingCountry", native.GetNetworkCountryIso())
            || Lists("NoRatingLanguage", native.GetSystemLanguage())
            || Constant("NoRatingVersion") is { } oldest && (native.getOSVersion() ?? "").Split('.')[0].ToInt() < oldest.ToInt()
            || Lists("NoRatingAppVersion", native.GetVersionCode());

        static string Constant(string key) => StaticDataManager.instance.getConfigConstant(key, null);
        static bool Lists(string key, string value) => Constant(key)?.Split(';').Contains(value) is true;
    }

    /// <summary>Events that are open now stay so on this device.</summary>
    public void SaveActivityMark()
    {
        Player.exchangeModel.SaveCurrentLocalMark();
        Player.rankingModel.SaveCurrentLocalMark();
        Player.diningCarModel.SaveCurrentLocalMark();
    }

    /// <summary>The main screen is entered on another day than the first.</summary>
    public void SetOpenNextDayMethod()
    {
        if (ABTestManager.Instance.GetActivityTag() == 3)
            Player.diningCarModel.UpdateLocalMarkData(true);
    }

    /// <summary>Shows an error to developers, one at a time.</summary>
    public void UpdateErrorPopUIShow(int tag, object data)
    {
        var views = ViewManager.Instance;
        if (!errorPopTipSwitch || data is not string { Length: > 0 } text || !views.message.Exists()
            || ViewManager.viewLogicList.Exists(static view => view is GameNoticeViewLogic && view.viewData is GameNoticeViewData { isErrorPopDebug: true }))
            return;
        var notice = new GameNoticeViewData { textCommonTitle = "Error Debug", isErrorPopDebug = true, textContent = text };
        views.ShowView<GameNoticeViewLogic>(notice, ViewManager.ViewLayer.MESSAGE, true);
    }

    static int Today => TimeManager.GetTodayDayID().ToInt();

    /// <summary>The items and the mark that they were given are saved together; only then does anybody hear of them.</summary>
    /// <returns>False when nobody knows what to give: it is tried again the next time.</returns>
    bool GiveFirstItems()
    {
        Log.I("[userdata]:添加玩家初始数据 (a new player gets the first items)");
        if (StaticDataManager.instance.getConfigConstant("InitialItem", null) is not { Length: > 0 } text)
        {
            Log.E("初始化玩家数据错误，常量表中没有找到 InitialItem 的数据 (table of constants: no InitialItem)");
            return false;
        }
        var items = RewardText.Items(text, '|', ';');
        var owned = Player.itemDataModel;
        for (int i = 0; i < items.Count; i++)
        {
            if (items[i] is { id: > 0, num: > 0 } item)
                owned.Give(item.id, item.num, needNotice: false);
            Log.I("[userdata]:添加初始道具{0},ID:{1},num:{2} (first item)", i, items[i].id, items[i].num);
        }
        IsFirstEnterGame = false;
        foreach (var item in items)
            ItemDataModel.NotifyChanged(item.id);
        return true;
    }

    /// <summary>Compares part by part: 1.10 is newer than 1.9.</summary>
    static bool IsNewer(string version, string than)
    {
        string[] parts = version.Split('.'), others = than.Split('.');
        for (int i = 0; i < Math.Max(parts.Length, others.Length); i++)
            if (Part(parts, i).CompareTo(Part(others, i)) is not 0 and var order)
                return order > 0;
        return false;

        static long Part(string[] parts, int i)
            => i < parts.Length && long.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out long part) ? part : 0;
    }
}
