namespace Engine;

/// <summary>A clip in an <see cref="Animation"/>, under the name that it has there.</summary>
[State]
public sealed class AnimationState
{
    public float Speed = 1;
    /// <summary>Clips of a higher layer are laid over those below, and don't stop them.</summary>
    public int Layer;

    [State] string name;
    [State] AnimationClip clip;
    [State] WrapMode wrapMode;
    Playback run;

    AnimationState() { }

    internal AnimationState(AnimationClip clip, string name) => (this.clip, this.name) = (clip, name);

    public string Name => name;
    public AnimationClip Clip => clip;
    public float Length => clip.Length;
    public bool IsPlaying { get; internal set; }

    /// <summary>May be changed while it plays: set to once, it ends with its present run.</summary>
    public WrapMode WrapMode
    {
        get => Run.Wrap;
        set
        {
            wrapMode = value;
            Run.SetWrap(value);
        }
    }

    /// <summary>Seconds since the start; they grow on while it loops.</summary>
    public float Time
    {
        get => (float)Run.Time;
        set => Run.Time = value;
    }

    /// <summary>Runs since the start: 1.5 is the middle of the second.</summary>
    public float NormalizedTime
    {
        get => Time / Length;
        set => Time = value * Length;
    }

    internal Playback Run
    {
        get
        {
            if (run is null)
            {
                run = new(clip);
                run.SetWrap(wrapMode);
            }
            return run;
        }
    }

    /// <summary>How much of it is seen over what was there before.</summary>
    internal float Weight = 1;
    internal float FadeIn;
    /// <summary>Another clip is fading in over it: it moves on but calls nobody.</summary>
    internal bool IsLeaving;
}
