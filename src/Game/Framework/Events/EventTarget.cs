namespace QTK;

/// <summary>A component that listens and schedules for as long as it lives. It holds one listener for a number; the first one stays.</summary>
public class EventTarget : Component
{
    readonly Dictionary<int, Action<int, object>> eventCache = [];

    public void AddEventListener(int tag, Action<int, object> act)
    {
        if (act is not null && eventCache.TryAdd(tag, act))
            EventManager.Instance.AddEventListener(tag, act);
    }

    public void AddEventListener(object tag, Action<int, object> act) => AddEventListener((int)tag, act);

    public void RemoveEventListener(int tag)
    {
        if (eventCache.Remove(tag, out var act))
            EventManager.Instance.RemoveEventListener(tag, act);
    }

    public void RemoveEventListener(object tag) => RemoveEventListener((int)tag);

    public void DispatchEvent(int tag, object data) => EventManager.Instance.DispatchEvent(tag, data);
    public void DispatchEvent(object tag, object data) => DispatchEvent((int)tag, data);

    public void ScheduleOnce(Action<float> act) => TimeManager.Instance.ScheduleOnce(act, this);

    /// <inheritdoc cref="TimeManager.Schedule"/>
    public void Schedule(Action<float> act, float duration, int repeatTimes, float delay)
        => TimeManager.Instance.Schedule(this, act, duration, repeatTimes, delay);

    public void UnSchedule(Action<float> act) => TimeManager.Instance.UnSchedule(act, this);

    /// <summary>Takes back every listener and every scheduled action.</summary>
    public void Clear()
    {
        foreach (var (tag, act) in eventCache)
            EventManager.Instance.RemoveEventListener(tag, act);
        eventCache.Clear();
        TimeManager.Instance.ClearSchedule(this);
    }

    /// <summary>Nobody calls a thing that is gone, even when its owner forgot to clear it.</summary>
    protected override void OnDestroy() => Clear();
}
