namespace Engine;

/// <summary>
/// A movement over time. It starts by itself in the tick in which it was made, reads its start value when it begins, leaves when it is done
/// and ends quietly when its target is gone. <see cref="Restart"/> runs it again, also after its end.
/// </summary>
public abstract class Tween : IPending
{
    /// <summary>The game's usual ease, wherever none is named.</summary>
    public const Ease DefaultEase = Ease.OutQuad;

    /// <summary>Begins every warning about a fault in code that a tween has called.</summary>
    public const string FaultPrefix = "[Tween] fault in a callback: ";

    /// <summary>Steps are a little uneven in their last digits: what is due within this time is due.</summary>
    protected const double Hair = 0.0001;

    internal object Target;
    internal double Delay;
    internal int Runs = 1;
    internal Loop Loop;
    internal Ease Ease;
    internal AnimationCurve Curve;
    internal bool IsUnscaled;
    internal bool IsRelative;
    internal bool IsNested;
    internal bool IsListed;
    internal Action Begun, Moved, Looped, Completed, Ended;

    double clock;
    /// <summary>The last point that was shown, delay not counted; below 0 when none was.</summary>
    double at = -1;
    int run;
    bool hasBegun;
    /// <summary>Counts what was done to the tween from outside, so that a step notices when a callback has stopped or restarted it.</summary>
    int interventions;

    protected Tween(double duration)
    {
        Duration = duration;
        Tweens.List(this);
    }

    /// <summary>Seconds that one run takes.</summary>
    public double Duration { get; protected set; }
    public bool IsPaused { get; private set; }
    public bool IsComplete { get; private set; }
    /// <summary>On its way, waiting or paused: neither at its end nor killed.</summary>
    public bool IsActive => !IsComplete && !IsKilled;
    bool IPending.IsDone => !IsActive;

    /// <summary>Delay and all runs.</summary>
    internal double Length => Delay + AllRuns;
    /// <summary>Whether what it moves still exists; null when it moves nothing that could go.</summary>
    internal virtual bool? IsThere => Target?.Exists();
    internal bool IsLost => IsThere == false;
    internal bool IsKilled { get; private set; }

    bool IsEndless => Runs < 0 && Duration > 0;
    double AllRuns => IsEndless ? double.PositiveInfinity : Duration * Math.Max(1, Runs);

    /// <summary>Calls back after some seconds. Bind the call to its owner with <see cref="TweenSettings.SetTarget"/>: it dies with it.</summary>
    public static Tween After(double seconds, Action call, bool unscaled = false) => new Interval(seconds) { IsUnscaled = unscaled, Completed = call };

    /// <summary>Moves any number, vector or colour that can be read and written.</summary>
    public static Tween To<T>(Func<T> get, Action<T> set, T end, double seconds)
        => new ValueTween<(Func<T> Get, Action<T> Set), T>((get, set), static v => v.Get(), static (v, value) => v.Set(value), end, seconds);

    /// <summary>Hands out the values from one to another, step by step.</summary>
    public static Tween Between<T>(T start, T end, double seconds, Action<T> set)
        => new ValueTween<(T Start, Action<T> Set), T>((start, set), static v => v.Start, static (v, value) => v.Set(value), end, seconds);

    /// <summary>Stops everything that moves a thing, steps of sequences too. An object stands for all of its components.</summary>
    public static void KillAll(object target, bool complete = false) => Tweens.KillOn(target, complete);


    public void Pause() => IsPaused = true;

    /// <summary>Goes on after a pause.</summary>
    public void Play()
    {
        IsPaused = false;
        if (IsActive)
            Tweens.List(this);
    }

    /// <summary>Puts everything back to where it began, and waits there.</summary>
    public void Rewind()
    {
        interventions++;
        ReturnToStart();
        (IsKilled, IsPaused) = (false, true);
    }

    /// <summary>From the beginning once more, delay included.</summary>
    public void Restart()
    {
        Rewind();
        Play();
    }

    /// <summary>Jumps to the end values and makes all calls on the way. What has no end goes to the end of its run, or back to rest if it swings.</summary>
    public void Complete()
    {
        if (!IsActive || IsLost)
            return;
        if (!IsEndless)
        {
            GoTo(Length);
            return;
        }
        BeginOnce();
        Show(Loop == Loop.Yoyo ? 0 : 1, run);
        Kill();
    }

    /// <summary>Stops where it is without a call to anyone, or <see cref="Complete">completes</see> first.</summary>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        interventions++;
        IsKilled = true;
    }

    /// <summary>Stops whatever moves a thing.</summary>
    internal virtual void KillOn(object target, bool complete)
    {
        if (Moves(target))
            Kill(complete);
    }

    /// <summary>An object stands for all of its components.</summary>
    protected bool Moves(object thing)
        => Target is not null && (ReferenceEquals(Target, thing) || thing is GameObject o && Target is Component part && part.GameObject == o);

    internal void Advance(double seconds)
    {
        if (IsLost)
            Kill();
        else
            GoTo(clock + seconds);
    }

    /// <summary>Moves to a point of its own time, which begins with the delay. Sequences that swing back take it backwards too.</summary>
    internal void GoTo(double time)
    {
        clock = time;
        double end = AllRuns;
        double to = Math.Max(time - Delay, 0);
        if (to > end - Hair)
            to = end;
        if (time < Delay - Hair ? at <= 0 : to == at)
            return;

        int before = interventions;
        if (BeginOnce())
            Call(Begun);
        int last = IsEndless ? int.MaxValue : Math.Max(1, Runs) - 1;
        int wanted = Duration <= 0 ? last : (int)Math.Min((to + Hair) / Duration, last);
        while (run != wanted && before == interventions)
        {
            bool isForward = wanted > run;
            Show(Share(isForward ? 1 : 0), run);
            if (isForward)
                Call(Looped);
            if (before != interventions)
                return;
            run += isForward ? 1 : -1;
            EnterRun(isForward);
        }
        at = to;
        Show(Share(Duration <= 0 ? 1 : (to - run * Duration) / Duration), run);
        Call(Moved);
        if (before != interventions)
            return;
        IsComplete = to == end;
        if (IsComplete)
            Call(Completed);
    }

    /// <summary>Nothing moves it on any more.</summary>
    internal void Leave()
    {
        IsListed = false;
        if (!IsNested)
            Call(Ended);
    }

    /// <summary>Back to the start values, without any call.</summary>
    internal void ReturnToStart()
    {
        if (hasBegun && !IsLost)
            GoBack();
        (clock, at, run, IsComplete) = (0, -1, 0, false);
    }

    /// <summary>The next step takes things as they are then for its start.</summary>
    internal virtual void BeginAnew() => (clock, at, run, IsComplete, hasBegun) = (0, -1, 0, false, false);

    /// <summary>Reads where the movement starts.</summary>
    protected virtual void Begin() { }

    /// <summary>Shows the state at a share of the way. Some eases go a little beyond the ends.</summary>
    protected abstract void Show(float share, int run);

    protected virtual void GoBack() => Show(0, 0);

    /// <summary>Another run begins at its start, or at its end when going backwards.</summary>
    protected virtual void EnterRun(bool isForward) { }

    protected virtual float Eased(float share) => Curve?.Evaluate(share * Curve.Length) ?? Easing.At(Ease, share);

    protected static void Call(Action action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception fault)
        {
            Tweens.Report(fault);
        }
    }

    bool BeginOnce()
    {
        if (hasBegun)
            return false;
        hasBegun = true;
        Begin();
        return true;
    }

    float Share(double share) => Eased((float)Math.Clamp(Loop == Loop.Yoyo && run % 2 == 1 ? 1 - share : share, 0, 1));
}
