namespace QTK;

/// <summary>
/// Who wants something to be so at the moment, such as no touches or no pop-ups. It is so until each of them has let go.
/// A holder that is gone from the game holds no longer.
/// </summary>
public sealed class Holds
{
    readonly HashSet<object> holders = [];

    public bool IsHeld
    {
        get
        {
            holders.RemoveWhere(static holder => holder is EngineObject thing && !thing.Exists());
            return holders.Count > 0;
        }
    }

    /// <summary>Who holds, for a log or a test.</summary>
    public IReadOnlyCollection<object> Holders => holders;

    /// <summary>Asking twice counts once.</summary>
    public void Hold(object holder) => holders.Add(holder);

    public void Release(object holder) => holders.Remove(holder);

    public void Set(object holder, bool holds)
    {
        if (holds)
            Hold(holder);
        else
            Release(holder);
    }
}
