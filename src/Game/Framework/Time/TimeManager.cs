namespace QTK;

/// <summary>
/// Everything that happens later: actions with an owner, a period, a number of times and a delay. Time is frame time: it stops with the game.
/// An owner that is destroyed takes its actions along.
/// </summary>
public sealed partial class TimeManager
{
    sealed class Owner(object target)
    {
        readonly EngineObject thing = target as EngineObject;

        internal readonly object Target = target;
        internal readonly List<ScheduleEvent> Events = [];

        internal bool IsGone => thing is not null && !thing.Exists();
    }

    static TimeManager _instance = new();

    readonly List<ScheduleEvent> eventList = [];
    readonly Dictionary<object, Owner> targetEventList = new(ReferenceEqualityComparer.Instance);
    // The owners in the order in which they came. Those without actions leave at the end of the tick.
    readonly List<Owner> keyList = [];
    readonly Predicate<Owner> leaves;

    static TimeManager() => Frame.Resetting += Reset;

    public TimeManager() => leaves = owner => owner.Events.Count == 0 && targetEventList.Remove(owner.Target);

    public static TimeManager Instance => _instance;
    public static TimeManager GetInstance() => _instance;

    /// <summary>Forgets all that was to come.</summary>
    public static void Reset()
    {
        _instance.Clear();
        _instance = new();
    }

    /// <param name="duration">Seconds between two calls; 0 calls in every frame.</param>
    /// <param name="repeatTimes">How many calls, at least one; below 0 without end.</param>
    /// <param name="delay">With a delay above 0 the first call comes after it, and the periods begin then.</param>
    public void Schedule(object target, Action<float> act, float duration, int repeatTimes, float delay)
    {
        if (act is not null)
            ListOf(target).Add(new(target, act, duration, repeatTimes, delay));
    }

    /// <summary>Calls in the next frame but one.</summary>
    public void ScheduleOnce(Action<float> act, object target) => Schedule(target, act, 0, 1, -1);

    /// <summary>Takes back the oldest entry of this action.</summary>
    public void UnSchedule(Action<float> act, object target)
    {
        var events = target is null ? eventList : targetEventList.GetValueOrDefault(target)?.Events;
        for (int i = 0; i < events?.Count; i++)
            if (events[i].Calls(act))
            {
                events.RemoveAt(i);
                return;
            }
    }

    /// <summary>Takes back all that an owner has scheduled, or all that has no owner.</summary>
    public void ClearSchedule(object target)
    {
        if (target is null)
            eventList.Clear();
        else if (targetEventList.TryGetValue(target, out var owner))
            owner.Events.Clear();
    }

    public void Clear()
    {
        eventList.Clear();
        foreach (var owner in keyList)
            owner.Events.Clear();
    }

    /// <summary>The tick. Actions may schedule, take back and destroy whatever they like.</summary>
    public void Update(float dt)
    {
        for (int i = eventList.Count - 1; i >= 0; i--)
            Update(eventList, i, dt);
        int count = keyList.Count;
        bool someLeave = false;
        for (int k = 0; k < count; k++)
        {
            var owner = keyList[k];
            var events = owner.Events;
            for (int i = events.Count - 1; i >= 0; i--)
            {
                if (owner.IsGone)
                    events.Clear();
                Update(events, i, dt);
            }
            someLeave |= events.Count == 0;
        }
        if (someLeave)
            keyList.RemoveAll(leaves);
    }

    static void Update(List<ScheduleEvent> events, int i, float dt)
    {
        if (i >= events.Count)
            return;
        if (events[i].IsDone)
            events.RemoveAt(i);
        else
            events[i].Update(dt);
    }

    List<ScheduleEvent> ListOf(object target)
    {
        if (target is null)
            return eventList;
        if (!targetEventList.TryGetValue(target, out var owner))
        {
            targetEventList[target] = owner = new Owner(target);
            keyList.Add(owner);
        }
        return owner.Events;
    }
}
