/// <summary>A value for each screen that holds the top bar. The newest counts; a screen that closes below another takes only its own along.</summary>
public sealed class ScreenStack<T> where T : class
{
    readonly List<(GameObject Screen, T Value)> entries = [];

    /// <summary>Null while there is none.</summary>
    public T Top
    {
        get => entries is [.., var top] ? top.Value : null;
        set
        {
            if (entries.Count == 0)
                Push(null, value);
            entries[^1] = (entries[^1].Screen, value);
        }
    }

    public void Push(GameObject screen, T value) => entries.Add((screen, value));

    /// <summary>For a screen that has none, the newest goes.</summary>
    public void Pop(GameObject screen)
    {
        int own = entries.FindLastIndex(entry => entry.Screen == screen);
        if (entries.Count > 0)
            entries.RemoveAt(own >= 0 ? own : entries.Count - 1);
    }
}
