/// <summary>Happens once, to the story as a whole.</summary>
public abstract class CinemaGlobalEvent : TimelineItem
{
    public abstract void Trigger();
    public virtual void Reverse() { }
}
