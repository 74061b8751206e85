/*
 * Checks which addresses Device opens, when a pause halts the frames, and how Frame turns passed
 * seconds into ticks of Clock. Frame and Clock are static, so within a test each call builds on
 * the pauses and times given before it.
 */
namespace Tests;

public sealed class DeviceTests : World
{
    sealed class Listener : Component
    {
        public readonly List<bool> Told = [];
        protected override void OnPause(bool paused) => Told.Add(paused);
    }

    /// <summary>
    /// A null as the second value means refused: OpenAddress returns false and LastAddress stays
    /// null.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a b", "https://example.org/a%20b")]
    [InlineData("mailto:cook@example.org?subject=Soup", "mailto:cook@example.org?subject=Soup")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("--help", null)]
    [InlineData("", null)]
    public void Only_pages_and_mails_are_opened(string address, string opened)
    {
        var device = new Device();
        Assert.Equal(opened is not null, device.OpenAddress(address));
        Assert.Equal(opened, device.LastAddress);
    }

    [Fact]
    public void A_game_in_sight_goes_on_without_the_keyboard()
    {
        var listener = new GameObject("Listener").AddComponent<Listener>();
        Frame.Pause(true, inSight: true);
        Assert.True(Frame.Advance(Clock.Step));
        Frame.Pause(true);
        Assert.False(Frame.Advance(Clock.Step));
        Frame.Pause(false);
        Assert.True(Frame.Advance(Clock.Step));
        Frame.PausesInSight = true;
        Frame.Pause(true, inSight: true);
        Assert.False(Frame.Advance(Clock.Step));
        // The first pause, in sight, told the listener nothing. The three entries come from the
        // pause out of sight, its end, and the pause after PausesInSight was set.
        Assert.Equal([true, false, true], listener.Told);
    }

    [Fact]
    public void A_slow_computer_keeps_time_and_a_single_stall_leaps_nowhere()
    {
        Assert.Equal(3, Ticks(1, 0.5));
        // Sixty pictures on time make the next half second a single stall again, held to 3 ticks.
        Ticks(60, Clock.Step);
        Assert.Equal(3, Ticks(1, 0.5));
        // Twenty slow pictures in a row count as a slow computer. After them ten of 0.1 seconds
        // must give the full 60 ticks, give or take one.
        Ticks(20, 0.1);
        Assert.Equal(60, Ticks(10, 0.1), 1.0);

        static double Ticks(int pictures, double seconds)
        {
            long before = Clock.Tick;
            for (int i = 0; i < pictures; i++)
                Frame.Advance(seconds);
            return Clock.Tick - before;
        }
    }
}
