namespace Engine;

/// <summary>The date and the time of day. Everything that asks what day it is asks here, so one setting moves them all.</summary>
public static class WallClock
{
    static TimeProvider source = TimeProvider.System;

    /// <summary>Seconds by which the clock is put forward, for trying out what belongs to another day.</summary>
    public static long Shift { get; set; }

    public static DateTime UtcNow => source.GetUtcNow().UtcDateTime.AddSeconds(Shift);
    /// <summary>What the player's own clock shows.</summary>
    public static DateTime Now => UtcNow.ToLocalTime();
    public static DateTime Today => Now.Date;
    public static long UnixSeconds => UnixMilliseconds / 1000;
    public static long UnixMilliseconds => new DateTimeOffset(UtcNow).ToUnixTimeMilliseconds();

    /// <summary>For tests and tools: from now on it is this local time, and only ticks and <see cref="Skip"/> move it.</summary>
    public static void Set(DateTime localTime) => (source, Shift) = (new TickedTime(localTime.ToUniversalTime()), 0);

    /// <summary>Lets time pass without ticks, as while the game is closed.</summary>
    public static void Skip(TimeSpan time) => Set(UtcNow + time);

    /// <summary>Back to the machine's clock.</summary>
    public static void Release() => (source, Shift) = (TimeProvider.System, 0);

    internal static void Tick() => (source as TickedTime)?.Tick();

    sealed class TickedTime(DateTime start) : TimeProvider
    {
        long ticks;

        internal void Tick() => ticks++;

        public override DateTimeOffset GetUtcNow() => start.AddTicks(ticks * TimeSpan.TicksPerSecond / (long)Clock.TicksPerSecond);
    }
}
