/*
 * Checks how many particles a system lets out, when it counts as stopped, and how it looks once
 * drawn. Make sets a system up on an inactive object and then switches it on, and Ticks moves the
 * engine forward by sixtieths of a second. The tests of numbers compare Count with rate, duration
 * and bursts; those of looks capture the stage and ask IsRed about single pixels. Two more cover
 * allocation and the reading of ranges, colours and bursts from text.
 */
using System.Xml.Linq;

namespace Tests;

public class MotionParticleTests : World
{
    readonly GameObject root = new("Effect");

    /// <summary>
    /// The object is off while the component is added and set, so the system begins with its final
    /// settings; switched on earlier, it could start with the defaults. With below it sits on a
    /// child of root, for the calls that work on a whole tree.
    /// </summary>
    ParticleSystem Make(Action<ParticleSystem> set, bool below = false)
    {
        var o = below ? new GameObject("Below") : root;
        o.SetActive(false);
        if (below)
            o.Transform.SetParent(root.Transform, false);
        var system = o.AddComponent<ParticleSystem>();
        set(system);
        o.SetActive(true);
        return system;
    }

    static void Ticks(int count)
    {
        for (int i = 0; i < count; i++)
            Frame.Tick();
    }

    /// <summary>
    /// The delay of 0.1 s takes 6 ticks, and the burst at 0 comes in the sixth. Another 17 ticks at
    /// 30 a second give 8.5, so 8 whole particles, one tick before the second burst. The full run
    /// adds 10 and 0.5 s of stream, which is 15.
    /// </summary>
    [Fact]
    public void A_run_lets_out_its_stream_and_its_bursts_and_ends()
    {
        var system = Make(s => (s.Rate, s.Duration, s.Lifetime, s.StartDelay, s.Bursts) = (30, 0.5f, 10, 0.1f, [new(0, 5), new(0.3f, (10, 10))]));
        Ticks(5);
        Assert.Equal(0, system.Count);
        Ticks(1);
        Assert.Equal(5, system.Count);
        Ticks(17);
        Assert.Equal(5 + 8, system.Count);
        Ticks(100);
        // The run is over, but its particles live for 10 s, and a system with living particles
        // isn't stopped.
        Assert.Equal((5 + 10 + 15, false), (system.Count, system.IsStopped));
        system.Lifetime = 0.2f;
        // Takes the particles away too, so the system is stopped without another tick. The new run
        // then needs 0.1 + 0.5 + 0.2 s, which fits into the 60 ticks.
        system.Stop(true);
        Assert.True(system.IsStopped);
        system.Play();
        Ticks(60);
        Assert.True(system.IsStopped);
    }

    /// <summary>
    /// A run takes 6 ticks and its one particle lives for 3, so Count falls back to 0 between
    /// bursts and each rise is one birth. 600 ticks hold 100 runs.
    /// </summary>
    [Fact]
    public void A_loop_repeats_its_bursts_until_it_is_let_go()
    {
        var below = Make(s => (s.Rate, s.Duration, s.Lifetime, s.Loop, s.Bursts) = (0, 0.1f, 0.05f, true, [new(0.05f, 1)]), true);
        int births = 0;
        for (int i = 0, last = 0; i < 600; i++, last = below.Count)
        {
            Ticks(1);
            births += below.Count > last ? 1 : 0;
        }
        Assert.Equal(100, births);
        Assert.False(ParticleSystem.AllStopped(root));
        // The loop isn't cut off but let run out: 20 ticks leave room for the rest of the run and
        // the last particle.
        ParticleSystem.SetLoopAll(root, false);
        Ticks(20);
        Assert.True(ParticleSystem.AllStopped(root));
        ParticleSystem.PlayAll(root);
        Assert.False(ParticleSystem.AllStopped(root));
        // A system on an inactive object counts as stopped, and switching it on starts it anew. A
        // tree without any system counts as stopped too, so waiting for one comes to an end.
        below.GameObject.SetActive(false);
        Assert.True(ParticleSystem.AllStopped(root));
        below.GameObject.SetActive(true);
        Assert.False(below.IsStopped);
        Assert.True(ParticleSystem.AllStopped(new GameObject("Nothing")));
    }

    /// <summary>
    /// At 50 a second and 2 s of life about 100 are alive at any time. Count is read before any
    /// tick, so they must be there from the moment of switching on.
    /// </summary>
    [Fact]
    public void A_warmed_up_fire_burns_at_first_sight()
        => Assert.InRange(Make(s => (s.Rate, s.Lifetime, s.Loop, s.Prewarm) = (50, 2, true, true)).Count, 95, 101);

    /// <summary>
    /// The object crosses from -2 to 2 in 30 ticks and lets out about 10 particles in each, which
    /// don't move by themselves. In the world they stay where they were born and mark the whole
    /// way; otherwise they travel along, and only the end at 515 is red.
    /// </summary>
    [Fact]
    public void A_trail_stays_behind_and_a_swarm_comes_along()
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        foreach (bool inWorld in new[] { true, false })
        {
            var o = new GameObject("Comet");
            o.SetActive(false);
            var system = o.AddComponent<ParticleSystem>();
            (system.InWorld, system.Rate, system.Speed, system.Lifetime, system.Size, system.Colors) = (inWorld, 600, 0, 10, 20, [Color.Red]);
            // Set before switching on, so that the first particles are born at the start of the
            // way.
            o.Transform.Position = new(-2, 0, 0);
            o.SetActive(true);
            o.Transform.MoveTo(new(2, 0, 0), 0.5).SetEase(Ease.Linear);
            Ticks(30);
            var picture = Stage.Capture();
            // Evenly from start to end, although it was let out in steps.
            foreach (int x in new[] { 125, 220, 320, 420, 515 })
                Assert.Equal(inWorld || x == 515, IsRed(picture, x, 568));
            // Gone at once, or the first comet's trail would still be red in the second picture.
            EngineObject.DestroyNow(o);
        }
        Assert.True(camera.Exists());
    }

    /// <summary>
    /// The pictures are taken without a tick in between, so order and opacity must count at the
    /// moment of drawing. The blue image goes back behind the particles before the alpha is set;
    /// left in front, it would hide them whatever their opacity.
    /// </summary>
    [Fact]
    public void It_is_drawn_in_the_order_and_with_the_opacity_of_its_place_in_the_interface()
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        var canvas = new GameObject("Canvas", true).AddComponent<Canvas>();
        canvas.Camera = camera;
        var back = new GameObject("Back", true).AddComponent<Image>();
        back.Color = Color.Blue;
        back.Transform.SetParent(canvas.Transform, false);
        root.Transform.SetParent(canvas.Transform, false);
        Make(s => (s.Rate, s.Speed, s.Lifetime, s.Size, s.Colors, s.Bursts) = (0, 0, 10, 60, [Color.Red], [new(0, 3)]));
        Ticks(2);
        Assert.True(IsRed(Stage.Capture(), 320, 568));
        back.Transform.SetAsLastSibling();
        Assert.False(IsRed(Stage.Capture(), 320, 568));
        back.Transform.SetAsFirstSibling();
        root.AddComponent<CanvasGroup>().Alpha = 0;
        Assert.False(IsRed(Stage.Capture(), 320, 568));
    }

    /// <summary>
    /// After 70 ticks the first particles have lived out their second, so births now go along with
    /// deaths at the limit of 2000. The first drawing comes before the measuring to keep one-time
    /// work out of it. The bound allows 1000 bytes for each tick with its drawing.
    /// </summary>
    [Fact]
    public void Thousands_fly_without_leaving_anything_to_clean_up()
    {
        new GameObject("Camera").AddComponent<Camera>();
        var system = Make(s => (s.Rate, s.Loop, s.Lifetime, s.MaxParticles, s.SizeOverLife) = (2000, true, 1, 2000, AnimationCurve.Parse("0 1; 1 0")));
        Ticks(70);
        Assert.InRange(system.Count, 1900, 2000);
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(64, 64));
        Stage.Draw(surface.Canvas);
        Assert.InRange(Garbage.Of(() =>
        {
            for (int i = 0; i < 10; i++)
            {
                Ticks(1);
                Stage.Draw(surface.Canvas);
            }
        }), 0, 10 * 1000);
    }

    /// <summary>
    /// A single number makes a range with equal ends, and a minus sign before either end is no
    /// hindrance. Colours without a place lie at the ends: the alpha falls from 1 at 40% to 0 at
    /// 100%, so 0.7 is halfway. A burst without a time comes at 0.
    /// </summary>
    [Fact]
    public void Ranges_and_colours_are_pleasant_to_write()
    {
        Assert.Equal(((0.5f, 1.5f), 3), (ValueRange.Parse("0.5..1.5"), ValueRange.Parse("3")));
        Assert.Equal(new ValueRange(-20, -10), ValueRange.Parse("-20..-10"));
        Assert.Throws<FormatException>(() => ValueRange.Parse("1..x"));
        Assert.Equal(0.5f, ColorCurve.Parse("#FFFFFF, #00FF00 40%, #00FF0000").Evaluate(0.7f).A, 2);
        var system = new ParticleSystem();
        system.Read(XElement.Parse("""<ParticleSystem><burst count="10..20"/><burst at="0.5" count="3"/></ParticleSystem>"""));
        Assert.Equal([new(0, (10, 20)), new(0.5f, 3)], system.Bursts);
    }

    /// <summary>
    /// Cuts out one pixel and decodes it. Little blue is asked for as well as enough red, so the
    /// blue image in front can't pass for red.
    /// </summary>
    static bool IsRed(Texture picture, int x, int y)
    {
        using var pixel = SkiaSharp.SKBitmap.Decode(picture.Crop(new(x, y, 1, 1)).ToPng());
        var c = pixel.GetPixel(0, 0);
        return c.Red > 100 && c.Blue < 60;
    }
}
