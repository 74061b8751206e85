using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>Items in the order of their file. It fires those that concern the whole story and leaves all others alone.</summary>
public class TimelineTrack
{
    /// <summary>The story's time at the last update.</summary>
    public float elapsedTime;
    public readonly List<TimelineItem> itemCache = [];

    public virtual void Init(JObject data, TrackGroup group) => InitTimelineItemList(data, group);
    public virtual List<TimelineItem> GetItemCacheList() => itemCache;

    public virtual void InitTimelineItemList(JObject data, TrackGroup group)
    {
        itemCache.Clear();
        foreach (var element in StoryClasses.ListOf(data))
        {
            if (StoryClasses.TryCreate<TimelineItem>(StoryClasses.TypeOf(element)) is not { } item)
                continue;
            RecordJson.Fill(item, element.ToString(Formatting.None));
            item.Init(element, group);
            itemCache.Add(item);
        }
    }

    public virtual void Initialize()
    {
        elapsedTime = 0;
        foreach (var item in itemCache)
            item.Initialize();
    }

    /// <summary>Jumps to a time. Events on the way fire, also those that have fired before.</summary>
    public virtual void SetTime(float time)
    {
        float previous = Advance(time);
        foreach (var item in itemCache)
        {
            if (item is CinemaGlobalEvent happening && IsPassed(item, previous, time))
                happening.Trigger();
            else if (item is CinemaGlobalAction action)
                action.SetTime(time - item.fireTime, time - previous);
        }
    }

    /// <summary>The times at which something starts or ends on the way from one time to another, in rising order.</summary>
    public virtual List<float> GetMilestones(float from, float to)
        => [.. itemCache.Select(item => item.fireTime).Concat(itemCache.OfType<TimelineAction>().Select(action => action.EndTime))
            .Where(time => from <= to ? from < time && time <= to : to <= time && time < from).Distinct().Order()];

    public virtual void UpdateTrack(float runningTime, float deltaTime)
    {
        float previous = Advance(runningTime);
        foreach (var item in itemCache)
        {
            if (item is CinemaGlobalEvent { IsTrigged: false } happening && IsEntered(item, previous, runningTime))
            {
                happening.Trigger();
                happening.IsTrigged = true;
            }
            else if (item is CinemaGlobalAction { IsEnd: false } action)
                Update(action, previous, runningTime, deltaTime);
        }
    }

    public virtual void Pause() { }
    public virtual void Resume() { }

    public virtual void Stop()
    {
        elapsedTime = 0;
        foreach (var item in itemCache)
            item.Stop();
    }

    /// <returns>The time before.</returns>
    protected float Advance(float time)
    {
        float previous = elapsedTime;
        elapsedTime = time;
        return previous;
    }

    /// <summary>The first step also takes in all that lies at or before the start.</summary>
    protected static bool IsEntered(TimelineItem item, float previous, float now) => (previous <= 0 || previous < item.fireTime) && item.fireTime <= now;

    /// <summary>What lies at the start is passed only once time moves.</summary>
    protected static bool IsPassed(TimelineItem item, float previous, float now)
        => previous < item.fireTime && item.fireTime <= now || item.fireTime == 0 && previous <= 0 && now > 0;

    static void Update(CinemaGlobalAction action, float previous, float now, float deltaTime)
    {
        if (IsEntered(action, previous, now) && now < action.EndTime)
            action.Trigger();
        else if (previous <= action.EndTime && now >= action.EndTime)
        {
            action.End();
            action.IsEnd = true;
        }
        else if (action.fireTime < now && now < action.EndTime)
            action.UpdateTime(now - action.fireTime, deltaTime);
    }
}
