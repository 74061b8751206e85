/*
 * Runs enumerators in steps spread over ticks. Routines.Start makes the first step at once; after
 * that Routines.Advance visits the running list, and each Routine steps on when what it waits for
 * is over. Advance has two passes, told apart by endOfFrame, and only the end-of-frame pass
 * removes finished routines. Stopping a routine therefore just marks it as done.
 */
using System.Collections;

namespace Engine;

/// <summary>What a routine hands out with <c>yield return</c> to wait. <c>null</c> waits for the next tick, another routine's steps for their end.</summary>
public abstract class Wait
{
    /// <summary>After layout, before the frame is drawn.</summary>
    public static readonly Wait EndOfFrame = new Frame();

    public static Wait Seconds(float seconds) => new Time(seconds);
    public static Wait Until(Func<bool> done) => new Condition(done);

    /// <summary>
    /// Asked in both passes; each kind of wait answers true in only one of them.
    /// </summary>
    internal abstract bool IsOver(bool endOfFrame);
    internal virtual void Begin() { }

    sealed class Frame : Wait
    {
        internal override bool IsOver(bool endOfFrame) => endOfFrame;
    }

    sealed class Time(float seconds) : Wait
    {
        double until;
        /// <summary>
        /// The time counts from the yield, not from the making of the wait.
        /// </summary>
        internal override void Begin() => until = Clock.Time + seconds;
        /// <summary>
        /// The small margin ends the wait on a tick that misses the deadline by no more than
        /// 0.0001.
        /// </summary>
        internal override bool IsOver(bool endOfFrame) => !endOfFrame && Clock.Time + 0.0001 >= until;
    }

    sealed class Condition(Func<bool> done) : Wait
    {
        internal override bool IsOver(bool endOfFrame) => !endOfFrame && done();
    }
}

/// <summary>Something that ends later: a load, a request. A routine can wait for it.</summary>
public interface IPending
{
    bool IsDone { get; }
}

/// <summary>Steps on their way. They end with the object that carries them, or when it is switched off.</summary>
public sealed class Routine : IPending
{
    internal readonly Component Carrier;
    internal readonly IEnumerator Steps;
    /// <summary>
    /// The top is the enumerator being stepped; those below resume when it runs out.
    /// </summary>
    readonly Stack<IEnumerator> inner = new();
    Wait wait;
    IPending pending;
    /// <summary>
    /// Tick of the last step that ended in a wait.
    /// </summary>
    long since;

    internal Routine(Component carrier, IEnumerator steps)
    {
        Carrier = carrier;
        Steps = steps;
        inner.Push(steps);
    }

    public bool IsDone { get; internal set; }

    internal void Advance(bool endOfFrame)
    {
        // A Wait decides alone when it is over. Without one, the routine moves only in the
        // ordinary pass, once per tick and after pending is done: a null yielded in tick 7 resumes
        // in tick 8.
        if (wait is not null ? !wait.IsOver(endOfFrame) : endOfFrame || since == Clock.Tick || pending is { IsDone: false })
            return;
        Step();
    }

    internal void Step()
    {
        (wait, pending) = (null, null);
        // Entering or leaving a nested enumerator goes round again at once, so it costs no tick.
        // Checking IsDone ends the loop when the steps stop their own routine.
        while (inner.Count > 0 && !IsDone)
        {
            var steps = inner.Peek();
            if (!steps.MoveNext())
            {
                inner.Pop();
                continue;
            }
            switch (steps.Current)
            {
                case IEnumerator more:
                    inner.Push(more);
                    continue;
                case Wait w:
                    wait = w;
                    w.Begin();
                    break;
                // Covers a yielded Routine too, which also counts as done when it was stopped.
                // Null or any other value matches no case and waits for the next tick.
                case IPending p:
                    pending = p;
                    break;
            }
            since = Clock.Tick;
            return;
        }
        IsDone = true;
    }
}

static class Routines
{
    static readonly List<Routine> running = new(32);

    internal static Routine Start(Component carrier, IEnumerator steps)
    {
        if (!carrier.Exists() || !carrier.GameObject.ActiveInTree)
        {
            Logger.Warning($"[Routine] {carrier} is not active: nothing was started");
            return null;
        }
        var routine = new Routine(carrier, steps);
        // Listed before its first step, so that a stop by carrier made within that step finds it.
        running.Add(routine);
        Guarded(routine, r => r.Step());
        return routine;
    }

    internal static void Stop(Routine routine)
    {
        if (routine is not null)
            routine.IsDone = true;
    }

    internal static void Stop(Component carrier, IEnumerator steps) => Stop(running.Find(r => r.Carrier == carrier && r.Steps == steps && !r.IsDone));

    internal static void StopAll(Component carrier)
    {
        foreach (var r in running)
            if (r.Carrier == carrier)
                r.IsDone = true;
    }

    internal static void StopAll(GameObject on)
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i].Carrier.GameObject == on)
                running[i].IsDone = true;
    }

    internal static void Advance(bool endOfFrame)
    {
        // Routines started during the pass have already made their first step and are left out.
        // Indexes hold because removal comes after the loop.
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (!running[i].IsDone)
                Guarded(running[i], endOfFrame ? static r => r.Advance(true) : static r => r.Advance(false));
        if (endOfFrame)
            running.RemoveAll(static r => r.IsDone);
    }

    static void Guarded(Routine routine, Action<Routine> step)
    {
        try
        {
            step(routine);
        }
        catch (Exception fault)
        {
            // A routine that throws is finished and not stepped again, while the others carry on.
            routine.IsDone = true;
            Logger.Exception(fault, routine.Carrier);
        }
    }

    internal static void Reset() => running.Clear();
}
