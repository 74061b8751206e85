using System.Globalization;
using QTK;

/// <summary>A gift for every day, in rounds of seven. A missed day loses nothing: the next gift waits.</summary>
public class SignInModel : BaseModel
{
    public const string FirstLoginKey = "FIRST_LOGIN_KEY", SignInDayKey = "SIGNIN_DAY_KEY", SignInLastKey = "SIGNIN_Last_KEY";
    public const string TodaySignReward = "TODAY_SIGN_REWARD", EnterLevelKey = "ENTER_LEVEL_KEY";
    public const int Day7 = 6;
    const int UsualWeight = 10;
    const double LatestStamp = 250_000_000_000_000;

    /// <summary>What the ids 1 to 5 of old saves mean.</summary>
    static readonly EItemID[] oldIds = [EItemID.Coin, EItemID.Lightning, EItemID.Hint, EItemID.Finger, EItemID.Money];

    /// <summary>What was claimed in this round, by the day's index.</summary>
    public Dictionary<int, ISignInRewardVO> signInRewardDic = [];

    /// <summary>Runs whenever the calendar opens.</summary>
    public override void InitModel()
    {
        signInRewardDic = [];
        Restore(SignInDayKey, text => signInRewardDic = DicFromJson<int, ISignInRewardVO>(text));
    }

    /// <summary>The seven days of the player's kind, or those of a plain player; null when the table has neither.</summary>
    public List<ISignInVO> GetSignData()
    {
        Enum.TryParse(Player.userTagModel.GetUserTag(), out UserTag tag);
        var days = DaysOf(tag) ?? DaysOf(UserTag.natural);
        for (int i = 0; i < days?.Count; i++)
        {
            days[i].SignInReward = ChangeDataToNew(signInRewardDic.GetValueOrDefault(i));
            days[i].SignInState = days[i].SignInReward is null ? SignInState.NO : SignInState.YES;
        }
        return days;
    }

    /// <summary>Today's gift is drawn once, and stays the same until it is claimed.</summary>
    public ISignInRewardVO DrawTodayReward(ISignInVO day)
    {
        if (RewardOf(GetTodayReward()) is { } drawn)
            return drawn;
        if (GetTodayReward().Length > 0)
            Log.I("DayItemLogic......是旧数据 清空重新随机 (an old record: its days are drawn anew)");
        SaveTodayReward(day.RewardId.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(static candidate => candidate.Split(':'))
            .MaxBy(static parts => (parts.Length > 1 ? parts[1].ToInt() : UsualWeight) * Rng.Shared.Next(100))?[0] ?? "");
        return RewardOf(GetTodayReward());
    }

    public void SaveSignInMap(int day, ISignInRewardVO reward)
    {
        signInRewardDic[day] = reward;
        if (day == Day7)
            signInRewardDic.Clear();
        SaveItem(SignInDayKey, DicToJson(signInRewardDic));
        SaveItem(SignInLastKey, string.Create(CultureInfo.InvariantCulture, $"{day}|{GetUTCMilliseconds()}"));
    }

    public string GetLastSignMap() => GetItem(SignInLastKey);
    /// <summary>The cell and the day of the last gift; null without one, and when its record can't be read.</summary>
    public (int Cell, DateTime Day)? LastClaim => GetLastSignMap().Split('|') is [var cell, var time, ..]
        && double.TryParse(time, NumberStyles.Float, CultureInfo.InvariantCulture, out double stamp) && stamp is >= 0 and < LatestStamp
        ? (cell.ToInt(), GetLocalDateTime(stamp).Date)
        : null;
    public DateTime Today => GetLocalDateTime(GetUTCMilliseconds()).Date;
    /// <summary>It was claimed while the clock was ahead. On a journey the same day may come again, and brings no second gift.</summary>
    public bool IsClaimAhead => LastClaim is var (_, day) && (day - Today).Days > 1;

    public void SaveTodayReward(string text) => SaveItem(TodaySignReward, text);
    public string GetTodayReward() => GetItem(TodaySignReward);

    /// <summary>By the device's clock, whatever the developers' says.</summary>
    public double GetUTCMilliseconds() => WallClock.UnixMilliseconds - WallClock.Shift * 1000;
    public DateTime GetLocalDateTime(double ms) => DateTime.UnixEpoch.AddMilliseconds(ms).ToLocalTime();

    /// <summary>Remembers when the player last went into a level.</summary>
    public void SaveEnterLevel() => SaveItem(EnterLevelKey, GetUTCMilliseconds().ToString(CultureInfo.InvariantCulture));
    public void RemoveEnterLevel() => RemoveItem(EnterLevelKey);
    public bool GetEnterLevel() => GetItem(EnterLevelKey).Length > 0;
    public void SaveLoginMap() => SaveItem(FirstLoginKey, "Login");
    public string GetLoginMap() => GetItem(FirstLoginKey);

    public static ISignInRewardVO ChangeDataToNew(ISignInRewardVO reward)
    {
        if (reward is null)
            return null;
        if (reward.ID >= 1 && reward.ID <= oldIds.Length)
            reward.ID = (int)oldIds[reward.ID - 1];
        if (!Enum.IsDefined(reward.Type))
            reward.Type = SignInRewardType.ItemProp;
        return reward;
    }

    static List<ISignInVO> DaysOf(UserTag tag)
        => StaticDataManager.instance.SignInList.list.Where(row => row.UserTag == tag).OrderBy(static row => row.ID).ToList() is { Count: > Day7 } days
            ? days
            : null;

    static ISignInRewardVO RewardOf(string text)
        => RewardText.Numbers(text, '|', ',') is [[var type, var id, var count, ..]] ? new() { Type = (SignInRewardType)type, ID = id, Num = count } : null;
}
