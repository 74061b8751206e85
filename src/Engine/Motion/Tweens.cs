/*
 * Keeps the list of running tweens and moves each one on when Frame.Motion fires. A tween comes in
 * through List, where IsListed keeps it from being entered twice, and goes out in the clean-up
 * that ends Advance. The static constructor ties the list to the frame and empties it on
 * Frame.Resetting.
 */
namespace Engine;

/// <summary>All movements on their way.</summary>
static class Tweens
{
    static readonly List<Tween> running = new(256);

    static Tweens()
    {
        Frame.Motion += Advance;
        Frame.Resetting += static () =>
        {
            foreach (var tween in running)
                tween.IsListed = false;
            running.Clear();
        };
    }

    internal static int Count => running.Count;

    internal static void List(Tween tween)
    {
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        running.Add(tween);
    }

    internal static void KillOn(object target, bool complete)
    {
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i] is { IsActive: true, IsNested: false } tween)
                tween.KillOn(target, complete);
    }

    internal static void Report(Exception fault)
        => Logger.Warning($"{Tween.FaultPrefix}{fault.GetType().Name}: {fault.Message}", fault.StackTrace);

    static void Advance()
    {
        // The count is taken once, so a tween listed by a callback during this pass gets its first
        // step in the next one.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var tween = running[i];
            if (!tween.IsActive || tween.IsNested || tween.IsPaused && !tween.IsLost)
                continue;
            try
            {
                tween.Advance(tween.IsUnscaled ? Clock.UnscaledDelta : Clock.Delta);
            }
            catch (Exception fault)
            {
                tween.Kill();
                Report(fault);
            }
        }
        // Packs the survivors to the front in their old order: of [A, dead, C], C moves to slot 1,
        // kept ends at 2 and the one slot left over is cut off.
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.IsActive && !tween.IsNested)
                running[kept++] = tween;
            else
                tween.Leave();
        }
        running.RemoveRange(kept, running.Count - kept);
    }
}
