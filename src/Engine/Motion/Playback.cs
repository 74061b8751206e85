namespace Engine;

/// <summary>A clip's way through time on one object.</summary>
sealed class Playback(AnimationClip clip)
{
    /// <summary>What is due within this time is due.</summary>
    const double Hair = 0.0001;

    double time;
    /// <summary>Up to here its events have been raised.</summary>
    double told;
    bool isFresh = true;
    Pose pose;
    Slot[] slots = [];

    internal AnimationClip Clip => clip;
    internal WrapMode Wrap { get; private set; } = clip.WrapMode;
    /// <summary>How many times the end has been reached with the last <see cref="RaiseEvents"/>.</summary>
    internal int Laps { get; private set; }

    /// <summary>Seconds since its start; they grow on while it loops.</summary>
    internal double Time
    {
        get => time;
        set => (time, told, isFresh) = (value, value, true);
    }

    internal bool IsAtEnd => Wrap == WrapMode.Once && time >= clip.Length - Hair;

    bool Repeats => Wrap is WrapMode.Loop or WrapMode.PingPong;

    /// <summary>The moment of the clip that is seen.</summary>
    float Moment
    {
        get
        {
            float length = clip.Length;
            if (!Repeats)
                return (float)Math.Clamp(time, 0, length);
            var (lap, rest) = (Math.Floor(time / length), time % length);
            return (float)(Wrap == WrapMode.PingPong && lap % 2 == 1 ? length - rest : rest);
        }
    }

    internal void SetWrap(WrapMode mode)
    {
        mode = mode == WrapMode.Default ? clip.WrapMode : mode;
        if (mode == Wrap)
            return;
        // What shall end now ends with the run that it is in.
        if (Repeats && time >= clip.Length)
            (time, told) = (time % clip.Length, time % clip.Length);
        Wrap = mode;
    }

    internal void Advance(double seconds)
    {
        time += seconds;
        if (IsAtEnd)
            time = clip.Length;
    }

    /// <summary>Finds what the clip moves; nodes that came or went since the last time too.</summary>
    internal void Bind(Pose to)
    {
        if (pose != to || slots.Length != clip.Tracks.Count)
            slots = new Slot[clip.Tracks.Count];
        pose = to;
        for (int i = 0; i < slots.Length; i++)
        {
            if (slots[i] is null || !slots[i].Owner.Exists())
                slots[i] = pose.Find(clip.Tracks[i]);
            slots[i]?.TakeHold();
        }
    }

    internal void Mark(int mark)
    {
        foreach (var slot in slots)
            if (slot is not null)
                slot.Mark = mark;
    }

    /// <summary>Mixes the present moment into the pose.</summary>
    internal void Take(float weight)
    {
        float moment = Moment;
        for (int i = 0; i < slots.Length; i++)
            if (slots[i] is { } slot && slot.Owner.Exists())
                slot.Take(clip.Tracks[i], moment, weight);
    }

    /// <summary>Lets what this clip moves go back to rest, but for slots with a mark.</summary>
    internal void Leave(float weight, int mark)
    {
        foreach (var slot in slots)
            if (slot is not null && slot.Mark != mark && slot.Owner.Exists())
                slot.TakeRest(weight);
    }

    /// <summary>Calls what lies between the last step and this one. A call may set another time: then the rest is dropped.</summary>
    internal void RaiseEvents(GameObject on)
    {
        var (from, to, length) = (told, time, clip.Length);
        double after = isFresh ? from - Hair : from + Hair;
        (told, isFresh) = (to, false);
        int first = Repeats ? (int)((from + Hair) / length) : 0;
        int last = Repeats ? (int)((to + Hair) / length) : 0;
        Laps = Repeats ? last - first : from < length - Hair && to >= length - Hair ? 1 : 0;
        if (clip.Events.Count == 0)
            return;
        // An event at the very end belongs to the run that ends there.
        for (int lap = Math.Max(0, first - 1); lap <= last; lap++)
        {
            bool isBack = Wrap == WrapMode.PingPong && lap % 2 == 1;
            for (int i = 0; i < clip.Events.Count; i++)
            {
                var e = clip.Events[isBack ? clip.Events.Count - 1 - i : i];
                double at = lap * length + (isBack ? length - e.Time : e.Time);
                if (at > to + Hair || at <= after || Wrap == WrapMode.PingPong && lap > 0 && at <= lap * length + Hair)
                    continue;
                on.SendMessage(e.Method, e.Text);
                if (told != to || isFresh)
                    return;
            }
        }
    }
}
