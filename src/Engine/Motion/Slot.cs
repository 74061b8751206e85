namespace Engine;

/// <summary>One property of one living object that clips move. Several clips mix in it before it is written.</summary>
abstract class Slot
{
    /// <summary>What holds the property; when it is gone, so is the slot.</summary>
    internal object Owner { get; init; }
    /// <summary>Called when a clip begins to move it.</summary>
    internal Action Begun { get; init; }
    /// <summary>For whoever needs to know which slots a clip moves.</summary>
    internal int Mark;

    /// <summary>Mixes in a clip's value.</summary>
    internal abstract void Take(ClipTrack track, float time, float weight);
    /// <summary>Mixes in the value that the property had before any clip moved it.</summary>
    internal abstract void TakeRest(float weight);
    /// <summary>Writes what was mixed.</summary>
    internal abstract void Apply();
    /// <summary>A clip begins to move it: its first value is written even if it is the last one again.</summary>
    internal abstract void TakeHold();
    /// <summary>Throws when a track's values don't fit.</summary>
    internal abstract void Check(ClipTrack track);
}

sealed class Slot<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set) : Slot
{
    /// <summary>Numbers and the like are held in place; switches, pictures and counts are set once and may then be changed by others.</summary>
    static readonly bool isHeld = Blend<T>.Mix is not null && typeof(T) != typeof(int);

    readonly T rest = get(owner);
    /// <summary>What it was when the last clip took hold of it: clips glide in from there.</summary>
    T start;
    T mixed, written;
    bool isMixed, isWritten;

    internal override void Take(ClipTrack track, float time, float weight) => Take(track.As<T>().At(time), weight);

    internal override void TakeRest(float weight) => Take(rest, weight);

    internal override void Apply()
    {
        if (!isMixed)
            return;
        isMixed = false;
        if (!isHeld && isWritten && EqualityComparer<T>.Default.Equals(mixed, written))
            return;
        (written, isWritten) = (mixed, true);
        set(owner, mixed);
    }

    internal override void TakeHold()
    {
        isWritten = false;
        Begun?.Invoke();
        start = get(owner);
    }

    internal override void Check(ClipTrack track) => track.As<T>();

    void Take(T value, float weight)
    {
        if (weight >= 1)
            mixed = value;
        else
        {
            var below = isMixed ? mixed : start;
            mixed = isHeld ? Blend<T>.Mix(below, value, weight) : weight >= 0.5f ? value : below;
        }
        isMixed = true;
    }
}
