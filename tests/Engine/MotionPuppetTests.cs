/*
 * Drives a Puppet, which plays named clips on numbered tracks, and checks what it reports and how
 * its parts end up. Make reads the three clips of Cook into a Puppet on root and notes each
 * completed animation with its tick in heard, which Heard returns and empties. The tests then
 * replace, queue, mix and clear animations and compare ticks at 60 a second: idle takes 30, wave
 * 12 and show 24.
 */
using System.Xml.Linq;

namespace Tests;

public class MotionPuppetTests : World
{
    const string Cook = """
        <Puppet>
          <clip name="idle"><key at="0" y="0"/><key at="0.5" y="10"/></clip>
          <clip name="wave"><node path="Arm"><key at="0" turn="0"/><key at="0.2" turn="90"/></node></clip>
          <clip name="show" length="0.4"><key at="0" y="50"/><node path="Arm"><key at="0" scale="2"/></node></clip>
        </Puppet>
        """;

    readonly List<string> heard = [];
    readonly GameObject root = new("Cook", true);
    readonly Transform arm;

    public MotionPuppetTests()
    {
        arm = new GameObject("Arm", true).Transform;
        arm.SetParent(root.Transform, false);
    }

    /// <summary>
    /// The clips and the starting animation have to be there before the object is switched on, as
    /// that is when the first one begins. Left without a name, track 0 stays empty.
    /// </summary>
    Puppet Make(string start = "")
    {
        root.SetActive(false);
        var puppet = root.AddComponent<Puppet>();
        puppet.Read(XElement.Parse(Cook));
        puppet.StartingAnimation = start;
        root.SetActive(true);
        puppet.Completed += t => heard.Add($"{Clock.Tick} {t.Name}");
        return puppet;
    }

    static void Ticks(int count)
    {
        for (int i = 0; i < count; i++)
            Frame.Tick();
    }

    string Heard()
    {
        string all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    /// <summary>
    /// Set after tick 60, show ends at 84 and its handler puts on idle, given by its index 0, which
    /// ends at 114. Idle says nothing about the arm's scale, so that goes back to 1 instead of
    /// staying at 2.
    /// </summary>
    [Fact]
    public void Animations_follow_each_other_and_report_every_end()
    {
        var puppet = Make("idle");
        Assert.Equal(("idle", "wave", 3), (puppet.Animations[0].Name, puppet.Animations[1].Name, puppet.Animations.Count));
        Ticks(60);
        Assert.Equal("30 idle, 60 idle", Heard());

        var show = puppet.SetAnimation(0, "show", false);
        void Idle(PuppetTrack t)
        {
            // Takes itself off before it sets the next animation, so it can run only once.
            t.Completed -= Idle;
            puppet.SetAnimation(0, 0, true);
        }
        show.Completed += Idle;
        Ticks(10);
        Assert.Equal((50f, 2f), (root.Transform.LocalPosition.Y, arm.LocalScale.X));
        Ticks(45);
        Assert.Equal("84 show, 114 idle", Heard());
        Assert.Equal(1, arm.LocalScale.X);

        // Queued behind a loop, show waits for the end of the current run at 144 and ends at 168.
        // The delay of 0.1 s puts 6 ticks before idle, which therefore ends at 204.
        puppet.AddAnimation(0, "show", false);
        puppet.AddAnimation(0, "idle", false, 0.1f);
        Ticks(100);
        Assert.Equal("144 idle, 168 show, 204 idle", Heard());
    }

    /// <summary>
    /// Tick 29 is the last before idle starts over, and wave, done since tick 12, still holds the
    /// arm at 90. Once its track is cleared, the arm returns to 0 while idle plays on.
    /// </summary>
    [Fact]
    public void Tracks_lie_over_each_other_and_mix()
    {
        var puppet = Make("idle");
        puppet.SetAnimation(1, "wave", false);
        Ticks(29);
        Assert.Equal((10f, 90f), (MathF.Round(root.Transform.LocalPosition.Y, 1), arm.LocalEulerAngles.Z));
        Assert.Equal("12 wave", Heard());
        puppet.ClearTrack(1);
        Ticks(3);
        Assert.Equal(0, arm.LocalEulerAngles.Z, 3);

        puppet.MixDuration = 0.2f;
        puppet.TimeScale = 2;
        puppet.SetAnimation(0, "show", false);
        // At double speed the mix of 0.2 s takes 6 ticks, so 3 bring the scale about halfway from
        // 1 to 2, and 4 more complete it.
        Ticks(3);
        Assert.InRange(arm.LocalScale.X, 1.3f, 1.7f);
        Ticks(4);
        Assert.Equal((50f, 2f), (root.Transform.LocalPosition.Y, arm.LocalScale.X));
        // With no track left the pose stays as it is. Initialize brings back the first pose and
        // the starting animation without a tick.
        puppet.ClearTrack(0);
        Ticks(10);
        Assert.Equal(50, root.Transform.LocalPosition.Y);
        puppet.Initialize();
        Assert.Equal((0f, 1f, "idle"), (root.Transform.LocalPosition.Y, arm.LocalScale.X, puppet[0].Name));
    }

    /// <summary>
    /// An unknown name still gives a track, and its end comes in the next tick, not inside the
    /// call, so a handler added to the result is in time. The track's own handlers run before the
    /// puppet's. The end comes once, although a loop was asked for.
    /// </summary>
    [Fact]
    public void An_unknown_animation_is_over_at_once_and_things_follow_parts()
    {
        var puppet = Make();
        Assert.Null(puppet[0]);
        puppet.SetAnimation(0, "nothing", true).Completed += t => heard.Add("went on");
        Ticks(5);
        Assert.Equal("went on, 1 nothing", Heard());
        var hat = new GameObject("Hat").Transform;
        hat.LocalPosition = new(5, 5, 5);
        Assert.True(puppet.Attach("Arm", hat));
        // A part that isn't there is refused, and the hat stays on the arm.
        Assert.False(puppet.Attach("Tail", hat));
        puppet.SetAnimation(0, "wave", false);
        Ticks(12);
        Assert.Equal((arm, 90f), (hat.Parent, MathF.Round(hat.EulerAngles.Z, 2)));
    }
}
