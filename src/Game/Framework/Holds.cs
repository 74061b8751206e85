namespace QTK;

/// <summary>
/// Who wants something to be so at the moment, such as no touches or no pop-ups. It is so until each of them has let go.
/// A holder that is gone from the game holds no longer.
/// </summary>
public sealed class Holds
{
    /// <summary>Each holder with the thing that it can't outlive, if there is one.</summary>
    readonly Dictionary<object, EngineObject> holders = [];

    public bool IsHeld
    {
        get
        {
            ForgetGone();
            return holders.Count > 0;
        }
    }

    /// <summary>Who holds, for a log or a test.</summary>
    public IReadOnlyCollection<object> Holders => holders.Keys;

    /// <summary>Asking twice counts once.</summary>
    /// <param name="life">The hold ends with it, too. A view or component that holds needs to name nothing else.</param>
    public void Hold(object holder, EngineObject life = null)
    {
        // Where nobody asks for long, each would keep its whole screen in memory.
        ForgetGone();
        holders[holder] = life ?? holder as EngineObject;
    }

    public void Release(object holder) => holders.Remove(holder);

    public void Set(object holder, bool holds)
    {
        if (holds)
            Hold(holder);
        else
            Release(holder);
    }

    void ForgetGone()
    {
        foreach (var (holder, life) in holders)
            if (life is not null && !life.Exists())
                holders.Remove(holder);
    }
}

/// <summary>Somebody holds something, or lets it go: what events carry where everybody used to switch one flag.</summary>
public readonly record struct HoldChange(object Holder, bool IsHeld);
