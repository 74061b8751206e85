/// <summary>One character does something for a while. A step that jumps over all of it only ends it.</summary>
public abstract class CinemaActorAction : TimelineAction
{
    /// <summary>Sorts the latest first, by whole seconds.</summary>
    public int CompareTo(object other) => (int)(((CinemaActorAction)other).fireTime - fireTime);

    public abstract void Trigger(float startTimer, GameObject actor);
    /// <param name="time">Seconds since the action's start.</param>
    public virtual void UpdateTime(float time, float deltaTime, GameObject actor) { }
    public abstract void End(float startTimer, GameObject actor);
    public virtual void Stop(GameObject actor) { }
    public virtual void SetTime(GameObject actor, float time, float deltaTime) { }
    public virtual void ReverseTrigger(GameObject actor) { }
    public virtual void ReverseEnd(GameObject actor) { }
    public virtual void Pause(GameObject actor) { }
    public virtual void Resume(GameObject actor) { }
    public virtual void SetTime(float time, float deltaTime) { }
}
