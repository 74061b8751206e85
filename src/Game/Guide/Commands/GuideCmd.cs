using QTK;

/// <summary>A line of a guide's script. Unless it says otherwise it is done as soon as it has run.</summary>
public abstract class GuideCmd : Command
{
    /// <summary>So long may what the player is to press be out of sight.</summary>
    const float Patience = 1.5f;

    readonly List<(object Tag, Action<int, object> Act)> listeners = [];
    float lostFor;

    protected static GuideManager Guides => GuideManager.Instance;

    /// <summary>It runs until somebody calls <see cref="Done"/>.</summary>
    protected virtual bool Waits => false;

    public sealed override void Execute()
    {
        // A line beside it may have ended the guide.
        if (State == CommandState.Finish)
            return;
        base.Execute();
        Run();
        if (!Waits)
            Done();
    }

    /// <summary>Also for lines that never ran, when a guide is cut short.</summary>
    public sealed override void Finish()
    {
        if (State == CommandState.Finish)
            return;
        if (State == CommandState.Execute)
            Leave();
        OnDestroy();
        base.Finish();
    }

    public override void OnDestroy()
    {
        foreach (var (tag, act) in listeners)
            EventManager.Instance.RemoveEventListener(tag, act);
        listeners.Clear();
    }

    protected virtual void Run() { }

    /// <summary>It has run, and is over now, for whatever reason.</summary>
    protected virtual void Leave() { }

    protected void Done() => Finish();

    protected void Hear(object tag, Action<object> act)
    {
        listeners.Add((tag, (_, data) => act(data)));
        EventManager.Instance.AddEventListener(tag, listeners[^1].Act);
    }

    /// <summary>Ends the guide when the player can't do what the finger shows. Nobody is left under a mask with no way out.</summary>
    protected void WatchFinger() => EndOnceLost(Guides.FingerView is not { HasLostTarget: false });

    /// <summary>Ends the guide when what the light lies on has gone, such as with the screen of an event that is over.</summary>
    protected void WatchSpotlight() => EndOnceLost(Guides.SpotlightView is not { HasLostTarget: false });

    void EndOnceLost(bool isLost)
    {
        lostFor = isLost ? lostFor + Clock.Delta : 0;
        if (lostFor > Patience)
            Guides.FinishCmd();
    }
}
