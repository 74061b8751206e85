namespace Engine;

/// <summary>Carries one value of one thing from what it is to what it shall be.</summary>
sealed class ValueTween<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set, T end, double seconds) : Tween(seconds)
{
    T from, to;

    protected override void Begin()
    {
        from = get(owner);
        to = IsRelative ? Blend<T>.Add(from, end) : end;
    }

    protected override void Show(float share, int run)
        => set(owner, share == 1 && (run == 0 || Loop != Loop.Incremental) ? to : Blend<T>.Mix(from, to, Loop == Loop.Incremental ? share + run : share));

    protected override void GoBack() => set(owner, from);
}
