/// <summary>Drives what one character does, and leaves the story's global items alone.</summary>
public class ActorItemTrack : TimelineTrack
{
    public override void SetTime(float time)
    {
        // Read before the base call, which moves elapsedTime to the new time; after it the size of
        // the jump could no longer be worked out.
        float previous = elapsedTime;
        base.SetTime(time);
        // An action gets the time since its start and the length of the jump: one that starts at 4
        // gets 6 and 8 for a jump from 2 to 10.
        foreach (var item in itemCache)
        {
            if (item is CinemaActorEvent happening && IsPassed(item, previous, time))
                happening.Trigger(null);
            else if (item is CinemaActorAction action)
                action.SetTime(time - item.fireTime, time - previous);
        }
    }

    public override void UpdateTrack(float runningTime, float deltaTime)
    {
        float previous = Advance(runningTime);
        foreach (var item in itemCache)
        {
            // IsPassed rather than IsEntered: an event at 0 waits through a step that ends at 0
            // and fires in the first one that goes beyond it.
            if (item is CinemaActorEvent { IsTrigged: false } happening && IsPassed(item, previous, runningTime))
            {
                happening.Trigger(null);
                happening.IsTrigged = true;
            }
            else if (item is CinemaActorAction { IsEnd: false } action)
                Update(action, previous, runningTime, deltaTime);
        }
    }

    public override void Pause()
    {
        foreach (var action in Running())
            action.Pause(null);
    }

    public override void Resume()
    {
        foreach (var action in Running())
            action.Resume(null);
    }

    public override void Stop()
    {
        base.Stop();
        foreach (var item in itemCache)
        {
            (item as CinemaActorEvent)?.Stop(null);
            (item as CinemaActorAction)?.Stop(null);
        }
    }

    /// <summary>
    /// Both bounds are exclusive: an action from 3 to 5 counts at 4, but not at 3 or at 5.
    /// </summary>
    IEnumerable<CinemaActorAction> Running()
        => itemCache.OfType<CinemaActorAction>().Where(action => action.fireTime < elapsedTime && elapsedTime < action.EndTime);

    static void Update(CinemaActorAction action, float previous, float now, float deltaTime)
    {
        // The step that enters an action triggers it without an update. For one from 2 to 5, the
        // step from 1.9 to 2.1 triggers, the next to 2.3 updates with 0.3, and one from 4.9 to 5.1
        // ends it.
        if (IsEntered(action, previous, now) && now < action.EndTime)
            action.Trigger(previous, null);
        else if (previous < action.EndTime && now >= action.EndTime)
        {
            action.End(previous, null);
            action.IsEnd = true;
        }
        else if (action.fireTime < now && now <= action.EndTime)
            action.UpdateTime(now - action.fireTime, deltaTime, null);
    }
}
