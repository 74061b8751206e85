namespace Engine;

/// <summary>Several movements, pauses and calls on one line of time. An ease set on it bends that time as a whole.</summary>
public sealed class Sequence : Tween
{
    readonly record struct Step(double At, Tween Tween, Action Call);

    readonly List<Step> steps = [];
    /// <summary>Where the last appended step begins: joined ones begin there too.</summary>
    double latest;
    /// <summary>How far the steps have been taken; below 0 before the first.</summary>
    double head = -1;

    public Sequence() : base(0) { }

    /// <summary>Adds a movement after everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(latest = Duration, tween);

    /// <summary>Adds a movement that begins together with the last appended step.</summary>
    public Sequence Join(Tween tween) => Insert(latest, tween);

    /// <summary>Adds a movement before everything so far.</summary>
    public Sequence Prepend(Tween tween)
    {
        PrependInterval(tween.Length);
        return Insert(latest = 0, tween);
    }

    /// <summary>Adds a movement that begins at a time of the sequence.</summary>
    public Sequence Insert(double at, Tween tween)
    {
        if (tween.Runs < 0)
        {
            Logger.Warning("[Tween] a movement without end can't be a step of a sequence: it runs once");
            tween.Runs = 1;
        }
        tween.IsNested = true;
        tween.BeginAnew();
        Add(new(at, tween, null), at + tween.Length);
        return this;
    }

    public Sequence AppendInterval(double seconds)
    {
        latest = Duration;
        Duration += seconds;
        return this;
    }

    public Sequence PrependInterval(double seconds)
    {
        for (int i = 0; i < steps.Count; i++)
            steps[i] = steps[i] with { At = steps[i].At + seconds };
        latest += seconds;
        Duration += seconds;
        return this;
    }

    public Sequence AppendCallback(Action call) => InsertCallback(latest = Duration, call);

    /// <summary>Calls back once in every run, also when a long step jumps over the time.</summary>
    public Sequence InsertCallback(double at, Action call)
    {
        Add(new(at, null, call), at);
        return this;
    }

    /// <summary>Gone is a sequence when all that is still to be moved is gone.</summary>
    internal override bool? IsThere
    {
        get
        {
            if (base.IsThere is { } own)
                return own;
            bool? found = null;
            for (int i = 0; i < steps.Count && found != true; i++)
                if (steps[i].Tween is { IsActive: true, IsThere: { } isThere })
                    found = isThere;
            return found;
        }
    }

    /// <summary>Stops the steps that move the thing and goes on with the others.</summary>
    internal override void KillOn(object target, bool complete)
    {
        if (Moves(target))
        {
            Kill(complete);
            return;
        }
        bool isIdle = true;
        for (int i = 0; i < steps.Count; i++)
        {
            steps[i].Tween?.KillOn(target, complete);
            isIdle &= steps[i].Tween is { IsKilled: true };
        }
        if (isIdle && Runs < 0)
            Kill();
    }

    internal override void BeginAnew()
    {
        base.BeginAnew();
        StepsBeginAnew();
    }

    protected override void Show(float share, int run)
    {
        double from = head;
        double to = head = Math.Clamp(share, 0, 1) * Duration;
        if (to >= from)
            for (int i = 0; i < steps.Count && steps[i].At <= to + Hair && GoesOn(to); i++)
                Take(steps[i], to, steps[i].At > from + Hair);
        else
            for (int i = steps.Count - 1; i >= 0 && GoesOn(to); i--)
                Take(steps[i], to, steps[i].At >= to - Hair && steps[i].At < from - Hair);
    }

    protected override void GoBack()
    {
        for (int i = steps.Count - 1; i >= 0; i--)
            steps[i].Tween?.ReturnToStart();
        head = -1;
    }

    protected override void EnterRun(bool isForward)
    {
        if (Loop == Loop.Yoyo)
            return;
        if (!isForward)
            Show(1, 0);
        else if (Loop == Loop.Restart)
            GoBack();
        else
            StepsBeginAnew();
    }

    protected override float Eased(float share) => Curve is null && Ease == Ease.Unset ? share : base.Eased(share);

    static void Take(in Step step, double to, bool isPassed)
    {
        if (step.Tween is null)
        {
            if (isPassed)
                Call(step.Call);
        }
        else if (!step.Tween.IsKilled && !step.Tween.IsLost)
            step.Tween.GoTo(to - step.At);
    }

    /// <summary>A callback may have killed or restarted the sequence.</summary>
    bool GoesOn(double to) => head == to && !IsKilled;

    void StepsBeginAnew()
    {
        for (int i = 0; i < steps.Count; i++)
            steps[i].Tween?.BeginAnew();
        head = -1;
    }

    void Add(Step step, double end)
    {
        int index = steps.Count;
        while (index > 0 && steps[index - 1].At > step.At)
            index--;
        steps.Insert(index, step);
        Duration = Math.Max(Duration, end);
    }
}
