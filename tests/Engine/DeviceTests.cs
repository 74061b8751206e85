namespace Tests;

public sealed class DeviceTests : World
{
    sealed class Listener : Component
    {
        public readonly List<bool> Told = [];
        protected override void OnPause(bool paused) => Told.Add(paused);
    }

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
        Assert.Equal([true, false, true], listener.Told);
    }
}
