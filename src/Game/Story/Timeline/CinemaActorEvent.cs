/// <summary>Happens once, to one character. Tracks pass no actor: the item finds its own.</summary>
public abstract class CinemaActorEvent : TimelineItem
{
    public abstract void Trigger(GameObject actor);
    public virtual void Reverse(GameObject actor) { }
    public virtual void SetTimeTo(float deltaTime) { }
    public virtual void Pause() { }
    public virtual void Resume() { }
    public virtual void Initialize(GameObject actor) { }
    public virtual void Stop(GameObject actor) { }
}
