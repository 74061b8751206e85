namespace Backend;

/// <summary>Slows guessing: after some free tries each one doubles the wait. A try counts when it begins, so that many at once gain nothing.</summary>
sealed class Guesses(int free, TimeProvider clock)
{
    const int LongestWaitSeconds = 15 * 60;
    const int SweepAbove = 10_000;

    static readonly TimeSpan memory = TimeSpan.FromHours(6);

    readonly Lock turn = new();
    readonly Dictionary<string, (int Count, DateTimeOffset Last)> tries = [];

    internal void Count(string who)
    {
        lock (turn)
        {
            var now = clock.GetUtcNow();
            if (tries.Count > SweepAbove)
                foreach (var old in tries.Where(one => now - one.Value.Last > memory).ToList())
                    tries.Remove(old.Key);
            var (count, last) = tries.TryGetValue(who, out var known) && now - known.Last <= memory ? known : default;
            double left = count < free ? 0 : Math.Min(LongestWaitSeconds, Math.Pow(2, count - free + 1)) - (now - last).TotalSeconds;
            if (left > 0)
                throw new Refusal(Code.TooManyTries, new JObject { ["wait"] = (int)Math.Ceiling(left) });
            tries[who] = (count + 1, now);
        }
    }

    /// <summary>The last try was no guess.</summary>
    internal void TakeBack(string who)
    {
        lock (turn)
            if (tries.TryGetValue(who, out var known))
                tries[who] = (known.Count - 1, known.Last);
    }

    internal void Forget(string who)
    {
        lock (turn)
            tries.Remove(who);
    }
}
