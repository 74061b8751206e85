/// <summary>A race among players for some days.</summary>
[StandIn]
public class RankingTypeBaseModel : ActivityBaseDataModel
{
    /// <summary>Adds up the player's points anew.</summary>
    public static void UpdatePlayerTotalScore() { }

    public bool judgeRankingIsOpen() => GetStatus(true) is ActivityStatus.PLAYING or ActivityStatus.SHOW;

    /// <summary>Counts only while the race is on.</summary>
    public void AddLocalPlayerScore(int value) { }

    /// <summary>Starts a race of this device's own when it is due.</summary>
    public void UpdateLocalMarkData() { }

    [StandIn] public int GetLocalPlayerScore() => 0;
}
