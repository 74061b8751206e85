using System.Globalization;
using QTK;

/// <summary>How many videos and postcards a player meets, and when the game offers to do without the postcards.</summary>
public class UserADDataModel : BaseModel
{
    const int UsualVideos = 10, UsualErrors = 10;
    const long ForEver = -1;

    static readonly EItemID[] props = [EItemID.Lightning, EItemID.Finger, EItemID.Hint];

    public readonly string userKey = "USER_AD_DATA";

    public UserADDataVO userADDataVO = new();
    /// <summary>The prop used last in this level.</summary>
    public EItemID useItemID;

    bool couldShowIcon;

    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static string Today => TimeManager.GetTodayDayID();
    static int Stage => Player.gameDataModel.gameDataVO?.stage ?? 0;
    static bool IsNewToday => TimeManager.Instance.isEqualToDay(Player.userDataModel.getRegisterTime() * 1000) == 0;

    public override void InitModel()
    {
        userADDataVO = new();
        Restore(userKey, userADDataVO);
        if (userADDataVO.todayInterstitialCount is not { Length: 2 })
            userADDataVO.todayInterstitialCount = [0, 0];
        JudgeVideoCount();
    }

    public void SaveUserData() => SaveItem(userKey, userADDataVO.ToJson());

    /// <summary>A new day brings new videos.</summary>
    public void JudgeVideoCount()
    {
        if (userADDataVO.dateString == Today)
            return;
        userADDataVO.dateString = Today;
        Change(ref userADDataVO.dateVideoCount, Constant("ADVideoCountMax").ToInt(UsualVideos));
    }

    /// <summary>The videos for coins that are left today.</summary>
    public int GetVideoCount() => userADDataVO.dateVideoCount;
    public void ChangeVideoCount(int add) => Change(ref userADDataVO.dateVideoCount, GetVideoCount() + add);

    public ADItemStatus GetADItemStatus() => userADDataVO.currADItemStatus;
    public void SetUseItem(EItemID itemId) => useItemID = itemId;

    /// <summary>A level makes one offer at most.</summary>
    public void ChangeADItemStatus(ADItemStatus status)
    {
        if (status is not (ADItemStatus.None or ADItemStatus.Done) && GetADItemStatus() != ADItemStatus.None)
            return;
        Change(ref userADDataVO.currADItemStatus, status);
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.UPDATE_ADITEM, null);
    }

    /// <summary>The player can afford no prop.</summary>
    public bool JudgeADItemCoin() => props.All(static prop => !Player.itemDataModel.judgeItemEnough((int)EItemID.Coin, -PropPayment.PriceOf(prop)));
    /// <summary>The player owns no prop.</summary>
    public bool JudgeADItemCont() => props.All(static prop => !Player.itemDataModel.judgeItemEnough((int)prop, -1));

    /// <summary>After a wrong word: who is stuck and can't pay is offered a prop for a video.</summary>
    public void JudgeADItem(int errorNum)
    {
        if (!JudgeADItemCoin() || !JudgeADItemCont())
            return;
        if (errorNum >= Constant("ADLightningErrorNum").ToInt(UsualErrors))
            ChangeADItemStatus(ADItemStatus.Lightning);
        else if (useItemID is EItemID.Hint or EItemID.Finger)
            ChangeADItemStatus(useItemID == EItemID.Hint ? ADItemStatus.Hint : ADItemStatus.Finger);
    }

    public bool IsADRemoved()
        => GameConst.GAME_MODE != GameConstMode.RELEASE && userADDataVO.isDebugADRemoved || IsPerpetualADRemoved() || GetRemovedTimestamp() >= Now;

    public bool IsPerpetualADRemoved() => GetRemovedTimestamp() == ForEver;
    /// <summary>Whoever is rid of advertisements for good gains nothing by some days without them.</summary>
    public bool GainsBy(long seconds) => seconds > 0 && !IsPerpetualADRemoved();
    public long GetRemovedTimestamp() => userADDataVO.adRemovedTimestamp;
    public void SetADRemoved(bool isADRemoved) => Change(ref userADDataVO.isDebugADRemoved, isADRemoved);

    /// <param name="times">The second at which the time without advertisements ends; -1 for ever.</param>
    public void SetRemovedTimestamp(long times)
    {
        Log.I("刷新去广告商品到期时间-----   " + times + " (no ads until)");
        Change(ref userADDataVO.adRemovedTimestamp, times);
        ServerManager.Instance.SaveServerItem(ServerKey.AdRemovedUntil, times.ToString(CultureInfo.InvariantCulture));
    }

    /// <param name="seconds">Added to what is left; -1 for ever.</param>
    public void AddAdFreeTime(long seconds)
    {
        if (seconds == ForEver)
            SetRemovedTimestamp(ForEver);
        else if (GainsBy(seconds))
            SetRemovedTimestamp(Math.Max(GetRemovedTimestamp(), Now) + seconds);
    }

    /// <summary>It was bought, whichever game has won: the later end counts on both sides.</summary>
    public void SyncRemovedTimestamp(ServerDataVO archive)
    {
        long ours = GetRemovedTimestamp(), theirs = EndIn(archive.Find(ServerKey.ServerPrefs)?[ServerKey.AdRemovedUntil]?.ToString());
        long later = ours == ForEver || theirs == ForEver ? ForEver : Math.Max(ours, theirs);
        if (later != ours || later != EndIn(ServerManager.Instance.GetServerItem(ServerKey.AdRemovedUntil)))
            SetRemovedTimestamp(later);

        static long EndIn(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out long end) ? end : 0;
    }

    /// <summary>True when enough time has passed since the last postcard for the next one.</summary>
    public bool IsInterstitialCD()
    {
        if (IsADRemoved() || Constant("InterstitialCDSwitch") == "0")
            return false;
        if (Constant("InterstitialCDConfig") is not { Length: > 0 } table)
            return true;
        var (from, pause) = (0, -1);
        foreach (string entry in table.Split('|'))
            if (entry.Split(';') is [var first, var second, ..] && int.TryParse(first, out int stage) && int.TryParse(second, out int seconds)
                && stage > from && stage <= Stage)
                (from, pause) = (stage, seconds);
        return pause >= 0 && Now - GetInterstitialTimestamp() >= pause;
    }

    public long GetInterstitialTimestamp() => userADDataVO.interstitialTimestamp;
    public void SetInterstitialTimestamp(long timestamp) => Change(ref userADDataVO.interstitialTimestamp, timestamp);

    public int GetCurDayInterstitialCount() => userADDataVO.todayInterstitialCount is [var day, var count] && day == Today.ToInt() ? count : 0;
    public void SetCurDayInterstitialCount() => Change(ref userADDataVO.todayInterstitialCount, [Today.ToInt(), GetCurDayInterstitialCount() + 1]);

    public bool JudgeIsPopRemoveAdsBoard()
        => !IsADRemoved() && !CanShowLimitedNoAdsIcon() && userADDataVO.noAdsPopDayID != Today && Player.shopDataModel.GetRemovedAdProduct() is not null
            && HasSeenToday(Constant("NoADconfig", "5").ToInt());

    public bool CanShowLimitedNoAdsIcon()
    {
        bool canShow = userADDataVO.noAdsLimitedGiftCloseTime >= Now && IsGiftForSale();
        // The icon's clock keeps asking, so only a new answer is told.
        if (canShow != couldShowIcon)
            Log.I(canShow ? "qwm--NoAdsIcon可以显示 (the icon can be shown)" : "qwm--NoAdsIcon不可以显示 (the icon stays away)");
        return couldShowIcon = canShow;
    }

    /// <param name="onlyJudgeOpenGift">Asks whether the offer may begin, not whether one that runs should pop up.</param>
    public bool CanPopLimitedNoAdsView(bool onlyJudgeOpenGift)
    {
        long close = userADDataVO.noAdsLimitedGiftCloseTime;
        return (close <= 0 || close >= Now) && userADDataVO.limitedNoAdsGiftPopDayID != Today && IsGiftForSale()
            && Constant("NoADPackconfig", "40;5")?.Split(';') is [var stage, var count, ..] && Stage >= stage.ToInt() && HasSeenToday(count.ToInt())
            && (onlyJudgeOpenGift || Now < close);
    }

    /// <summary>Starts the offer's time, once in a player's life. It pops up later, at home.</summary>
    public void OpenNoAdsLimitedGiftView()
    {
        if (GetRemovedTimestamp() == 0 && userADDataVO.noAdsLimitedGiftCloseTime <= 0 && Player.shopDataModel.GetLimitedRemovedAdProduct() is { } gift)
            Change(ref userADDataVO.noAdsLimitedGiftCloseTime, Now + gift.timer);
    }

    public void RecordTodayPopAdsView(MainPopId viewID)
    {
        if (viewID == MainPopId.REMOVE_ADS_LimitedGift)
            userADDataVO.limitedNoAdsGiftPopDayID = Today;
        else if (viewID == MainPopId.REMOVE_ADS)
            userADDataVO.noAdsPopDayID = Today;
        SaveUserData();
    }

    bool IsGiftForSale() => GetRemovedTimestamp() == 0 && !IsADRemoved() && Player.shopDataModel.GetLimitedRemovedAdProduct() is not null;

    /// <summary>On a player's first day one postcard is enough.</summary>
    bool HasSeenToday(int usualCount) => GetCurDayInterstitialCount() >= (IsNewToday ? 1 : usualCount);

    static string Constant(string key, string usual = null) => StaticDataManager.instance.getConfigConstant(key, usual);

    void Change<T>(ref T field, T value)
    {
        field = value;
        SaveUserData();
    }
}
