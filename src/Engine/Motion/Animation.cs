using System.Xml.Linq;

namespace Engine;

/// <summary>Plays named clips on this object and what lies below it.</summary>
public sealed class Animation : Component, IReadsElement, IPlaysClips
{
    /// <summary>Whether the default clip starts whenever the object becomes active.</summary>
    public bool PlayAutomatically = true;

    [State] List<AnimationState> states = [];
    [State] AnimationClip clip;
    readonly List<AnimationState> playing = [];
    readonly List<AnimationState> queue = [];
    Pose pose;

    /// <summary>The clip that <see cref="Play(PlayMode)"/> plays.</summary>
    public AnimationClip Clip
    {
        get => clip;
        set
        {
            clip = value;
            if (value is not null && !states.Exists(s => s.Clip == value))
                AddClip(value);
        }
    }

    IEnumerable<AnimationClip> IPlaysClips.Clips => states.Select(s => s.Clip);

    public int Count => states.Count;
    public AnimationState this[int index] => states[index];

    /// <summary>Null when no clip has that name.</summary>
    public AnimationState this[string name]
    {
        get
        {
            foreach (var state in states)
                if (state.Name == name)
                    return state;
            return null;
        }
    }

    /// <summary>Sets what all clips do at their ends.</summary>
    public WrapMode WrapMode
    {
        set
        {
            foreach (var state in states)
                state.WrapMode = value;
        }
    }

    public bool IsPlaying => playing.Count > 0;

    public bool Has(string name) => this[name] is not null;
    public bool IsPlayingClip(string name) => this[name] is { IsPlaying: true };

    /// <summary>Adds a clip, or puts it in the place of the one with that name. The first one becomes the default.</summary>
    public AnimationState AddClip(AnimationClip added, string name = null)
    {
        var state = new AnimationState(added, name ?? added.Name);
        if (this[state.Name] is { } old)
        {
            Stop(old);
            states[states.IndexOf(old)] = state;
        }
        else
            states.Add(state);
        clip ??= added;
        return state;
    }

    /// <summary>Plays the default clip.</summary>
    public AnimationState Play(PlayMode mode = PlayMode.StopSameLayer) => Start(states.Find(s => s.Clip == clip), 0, mode);

    /// <summary>Stops the others and plays from the start; a clip that is playing already goes on. Nothing happens without a clip of that name.</summary>
    public AnimationState Play(string name, PlayMode mode = PlayMode.StopSameLayer) => Start(this[name], 0, mode);

    /// <summary>Glides from the present pose into a clip.</summary>
    public AnimationState CrossFade(string name, float seconds = 0.3f, PlayMode mode = PlayMode.StopSameLayer) => Start(this[name], seconds, mode);

    /// <summary>Plays a clip when those that play now have ended.</summary>
    public AnimationState Queue(string name)
    {
        if (this[name] is not { } state)
            return null;
        if (!IsPlaying)
            return Start(state, 0, PlayMode.StopSameLayer);
        queue.Add(state);
        return state;
    }

    /// <summary>Stops everything where it is.</summary>
    public void Stop()
    {
        queue.Clear();
        for (int i = playing.Count - 1; i >= 0; i--)
            Stop(playing[i]);
    }

    public void Stop(string name)
    {
        if (this[name] is { } state)
            Stop(state);
    }

    /// <summary>Puts everything into the pose that a clip has at a time, without playing it.</summary>
    public void Sample(string name, float time)
    {
        if (this[name] is not { } state)
            return;
        var still = new Playback(state.Clip) { Time = Math.Clamp(time, 0, state.Length) };
        still.SetWrap(WrapMode.ClampForever);
        still.Bind(Pose);
        still.Take(1);
        Pose.Apply();
    }

    /// <summary>Stops everything, and puts back whatever clips have moved.</summary>
    public void Rest()
    {
        Stop();
        pose?.Rest();
    }

    /// <summary>Takes the clips within an element; the first is the default one. <c>use="pop-in"</c> takes a shared one.</summary>
    public void Read(XElement from)
    {
        foreach (var part in from.Elements("clip"))
            if (AnimationClip.Read(part) is { } read)
                AddClip(read, (string)part.Attribute("name"));
    }

    protected override void OnEnable()
    {
        if (PlayAutomatically)
            Play();
    }

    protected override void OnDisable() => Stop();

    protected override void OnMotion()
    {
        if (playing.Count == 0)
            return;
        var now = Borrowed<AnimationState>.Take();
        now.AddRange(playing);
        foreach (var state in now)
        {
            state.Run.Advance(Clock.Delta * state.Speed);
            if (state.Weight < 1)
                state.Weight = state.FadeIn <= 0 ? 1 : Math.Min(1, state.Weight + Clock.Delta / state.FadeIn);
            state.Run.Take(state.Weight);
        }
        Pose.Apply();
        foreach (var state in now)
            if (state is { IsPlaying: true, IsLeaving: false })
                state.Run.RaiseEvents(GameObject);
        foreach (var state in now)
            if (state.IsPlaying && (state.Run.IsAtEnd || state.IsLeaving && IsCovered(state)))
                Stop(state);
        Borrowed<AnimationState>.Return(now);
        if (playing.Count > 0 || queue.Count == 0)
            return;
        var next = queue[0];
        queue.RemoveAt(0);
        Start(next, 0, PlayMode.StopSameLayer);
    }

    Pose Pose => pose ??= new(GameObject);

    AnimationState Start(AnimationState state, float fade, PlayMode mode)
    {
        if (state is null || !IsActiveAndEnabled)
            return state;
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            var other = playing[i];
            if (other == state || mode == PlayMode.StopSameLayer && other.Layer != state.Layer)
                continue;
            if (fade > 0)
                other.IsLeaving = true;
            else
                Stop(other);
        }
        if (state is { IsPlaying: true, IsLeaving: false } && (state.WrapMode != WrapMode.ClampForever || state.NormalizedTime < 1))
            return state;
        playing.Remove(state);
        state.IsPlaying = true;
        state.IsLeaving = false;
        (state.Weight, state.FadeIn) = (fade > 0 ? 0 : 1, fade);
        state.Run.Time = 0;
        state.Run.Bind(Pose);
        int at = playing.Count;
        while (at > 0 && playing[at - 1].Layer > state.Layer)
            at--;
        playing.Insert(at, state);
        if (Pose.IsLate && fade <= 0)
        {
            state.Run.Take(1);
            Pose.Apply();
        }
        return state;
    }

    void Stop(AnimationState state)
    {
        if (!state.IsPlaying)
            return;
        (state.IsPlaying, state.IsLeaving) = (false, false);
        state.Run.Time = 0;
        playing.Remove(state);
    }

    /// <summary>A later clip of the same layer has come in fully.</summary>
    bool IsCovered(AnimationState state)
    {
        for (int i = playing.IndexOf(state) + 1; i < playing.Count; i++)
            if (playing[i].Layer == state.Layer && playing[i].Weight >= 1)
                return true;
        return false;
    }
}
