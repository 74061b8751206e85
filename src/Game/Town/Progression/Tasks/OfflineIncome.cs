using QTK;

/// <summary>Prosperity for the hours in which the game was closed. It is kept until the player has been shown it.</summary>
public static class OfflineIncome
{
    const string Key = "OFFLINE_PROSPERITY";
    const int Hour = 3600;
    const int UsualMostHours = 4, UsualPerHour = 5;
    /// <summary>In hours.</summary>
    const int LongAbsence = 36;

    extension(NpcManager guests)
    {
        public int OffineProsperity
        {
            get => Store.Get(Key).ToInt();
            set => Store.Set(Key, value > 0 ? $"{value}" : "");
        }

        /// <summary>Who comes daily is not welcomed back each time: the points wait until they are those of two nights.</summary>
        public bool IsOfflineRewardDue => guests.OffineProsperity >= (guests.WasLongAway ? 1 : 2 * PointsFor(LongAbsence));

        /// <summary>Once, when the town opens. A restaurant without prosperity earns nothing.</summary>
        public void AddOfflineReward()
        {
            var profile = Player.userDataModel;
            long last = profile.userDataVo.lastOnlineTime;
            long hours = last > 0 ? (TimeManager.Instance.GetTimeStamp(true) - last) / Hour : 0;
            if (hours > 0 && ProsperityLevelManager.Instance.JudgeProsperitySysIsOpen())
                guests.OffineProsperity += PointsFor(hours);
            guests.WasLongAway |= hours >= LongAbsence;
            profile.SetLastOnlineTime();
        }
    }

    internal static int PointsFor(long hours)
    {
        string[] parts = StaticDataManager.instance.getConfigConstant("OfflineReward", "").Split(';', StringSplitOptions.RemoveEmptyEntries);
        return (parts is [_, var perHour, ..] ? perHour.ToInt() : UsualPerHour) * (int)Math.Min(hours, parts is [var most, ..] ? most.ToInt() : UsualMostHours);
    }
}
