namespace Engine;

/// <summary>One playing of an animation on a track of a <see cref="Puppet"/>.</summary>
public sealed class PuppetTrack
{
    /// <summary>Raised at the end, and at the end of every run of a loop.</summary>
    public event Action<PuppetTrack> Completed;

    public float TimeScale = 1;

    internal readonly Playback Run;
    internal readonly float Mix;
    /// <summary>Waits so long once the one before has ended.</summary>
    internal float Wait;
    internal bool IsNext;
    internal float Weight;
    /// <summary>What it takes over from.</summary>
    internal PuppetTrack Before;

    internal PuppetTrack(AnimationClip animation, int track, bool loop, float mix)
    {
        (Name, Track, IsLooping, Mix) = (animation.Name, track, loop, mix);
        Weight = mix > 0 ? 0 : 1;
        Run = new(animation);
        Run.SetWrap(loop ? WrapMode.Loop : WrapMode.ClampForever);
    }

    public string Name { get; }
    public int Track { get; }
    public bool IsLooping { get; }
    /// <summary>Has reached its end at least once.</summary>
    public bool IsComplete { get; private set; }
    /// <summary>Seconds since the start, growing on while it loops.</summary>
    public float Time => (float)Run.Time;
    public float Length => Run.Clip.Length;

    internal void Complete()
    {
        IsComplete = true;
        Completed?.Invoke(this);
    }
}
