/// <summary>Goes on for a while, in the story as a whole. A step that jumps over all of it only ends it.</summary>
public abstract class CinemaGlobalAction : TimelineAction, IComparable
{
    /// <summary>Sorts the latest first, by whole seconds.</summary>
    public virtual int CompareTo(object other) => (int)(((CinemaGlobalAction)other).fireTime - fireTime);

    public abstract void Trigger();
    /// <param name="time">Seconds since the action's start.</param>
    public virtual void UpdateTime(float time, float deltaTime) { }
    public abstract void End();
    public virtual void SetTime(float time, float deltaTime) { }
    public virtual void Pause() { }
    public virtual void Resume() { }
    public virtual void ReverseTrigger() { }
    public virtual void ReverseEnd() { }
}
