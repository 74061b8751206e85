using QTK;

/// <summary>An event that is on for some days. None is for now.</summary>
[StandIn]
public class ActivityBaseDataModel : BaseModel
{
    /// <param name="judgeLoadFinish">Without all of its files an event counts as closed.</param>
    public virtual ActivityStatus GetStatus(bool judgeLoadFinish) => ActivityStatus.NONE;

    /// <summary>Seconds to the end.</summary>
    public long GetCountDown(ActivityStatus status) => 0;

    /// <summary>Remembers on this device that the event has been open.</summary>
    public virtual void SaveCurrentLocalMark() { }

    /// <summary>There is something to do, to look at or to fetch.</summary>
    public virtual bool CheckOpen() => GetStatus(true) is ActivityStatus.PLAYING or ActivityStatus.SHOW or ActivityStatus.REWARD;
}
