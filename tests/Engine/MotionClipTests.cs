/*
 * Plays animation clips on a small tree of objects and checks poses, events and timing tick by
 * tick. The constructor builds Root, Box and Lid below one another and gives Root an Animation
 * that holds the clip "open"; a test starts a clip, drives the engine through Ticks, then looks at
 * the transforms and at what the root's Actor has heard. Sixty ticks make a second, so a clip of
 * length 0.5 ends in its 30th tick. Heard events carry their tick number, counted from the start
 * of the test, so an expected text like "31 b" depends on every tick let through before it.
 */
using System.Xml.Linq;

namespace Tests;

public class MotionClipTests : World
{
    sealed class Actor : Component
    {
        /// <summary>
        /// Starts at a number that no clip here writes, so a 1 or 2 found later must come from a
        /// key.
        /// </summary>
        public int Number = -1;
        public float Strength;
        public bool IsRaised;
        public readonly List<string> Heard = [];
        public Action<string> Then;
        public int Writes;
        /// <summary>
        /// Counts its writes as well as keeping the value, which shows whether a clip sets a
        /// stepped value once per key or again in every tick.
        /// </summary>
        public int Counted { get => Number; set => (Number, Writes) = (value, Writes + 1); }

        /// <summary>
        /// Reached by name from the events of a clip. The note is taken before Then runs, so a
        /// handler that changes the playing state can't alter what was heard.
        /// </summary>
        void OnOpen(string text)
        {
            Heard.Add($"{Clock.Tick} {text}");
            Then?.Invoke(text);
        }

        /// <summary>
        /// Empties the list as it reads it: the next call tells only what came in between.
        /// </summary>
        internal string Describe()
        {
            string all = string.Join(", ", Heard);
            Heard.Clear();
            return all;
        }
    }

    /// <summary>
    /// The events stand out of their order in time on purpose of the checks below, which expect
    /// start, middle, end. Lid is named once by its bare name and once by its whole path, and both
    /// must find the same object below Box.
    /// </summary>
    const string Open = """
        <clip name="open" length="0.5">
          <key at="0" scale="0.5" alpha="0"/>
          <key at="0.3" scale="1.5" alpha="1" ease="Linear"/>
          <node path="Lid">
            <key at="0" turn="0" active="true" Actor.Counted="1"/>
            <key at="0.2" turn="-40" ease="Linear"/>
            <key at="0.4" active="false" Actor.Counted="2"/>
          </node>
          <curve path="Box/Lid" of="y" keys="0 0; 0.25 60; 0.5 0"/>
          <event at="0.5" call="OnOpen" text="end"/>
          <event at="0" call="OnOpen" text="start"/>
          <event at="0.1" call="OnOpen" text="middle"/>
        </clip>
        """;

    readonly GameObject root = new("Root", true);
    readonly Actor actor;
    readonly Transform lid;
    readonly Animation animation;

    public MotionClipTests()
    {
        actor = root.AddComponent<Actor>();
        var box = new GameObject("Box", true);
        box.Transform.SetParent(root.Transform, false);
        lid = new GameObject("Lid", true).Transform;
        lid.SetParent(box.Transform, false);
        lid.GameObject.AddComponent<Actor>();
        animation = root.AddComponent<Animation>();
        // Nothing starts by itself, so tick 1 of a run is the first one after a test calls Play.
        animation.PlayAutomatically = false;
        animation.AddClip(AnimationClip.Read(XElement.Parse(Open)));
    }

    static void Ticks(int count)
    {
        for (int i = 0; i < count; i++)
            Frame.Tick();
    }

    /// <summary>
    /// Holds x at one value over its whole length, so the position tells which clip is at work, or
    /// in what proportion two are mixed. Its event at the very end names the clip that finished a
    /// run.
    /// </summary>
    static AnimationClip Mover(string name, float to, float length = 0.5f)
    {
        var clip = new AnimationClip(name) { WrapMode = WrapMode.Loop };
        clip.Add("", "x").Add(0, to).Add(length, to);
        clip.AddEvent(new(length, "OnOpen", name));
        return clip;
    }

    /// <summary>
    /// After 9 ticks, or 0.15 s, the scale is halfway from 0.5 to 1.5 and the turn is at three
    /// quarters of -40, which reads as 330. Tick 15 is the curve's peak at 0.25 s. The 60 ticks
    /// after it run far past the end, to show that the last pose stays and no event comes twice.
    /// </summary>
    [Fact]
    public void A_clip_moves_nodes_and_fields_and_raises_its_events_once()
    {
        animation.Play();
        Ticks(9);
        Assert.Equal(1, root.Transform.LocalScale.X, 3);
        // The constructor adds no CanvasGroup, yet one must be there to carry the alpha once the
        // clip plays.
        Assert.Equal(0.5f, root.GetComponent<CanvasGroup>().Alpha, 3);
        Assert.Equal(330, lid.LocalEulerAngles.Z, 2);
        Assert.Equal(1, lid.GetComponent<Actor>().Number);
        Assert.InRange(lid.LocalPosition.Y, 44, 46);
        Ticks(6);
        Assert.Equal(60, lid.LocalPosition.Y, 2);
        Assert.True(lid.GameObject.ActiveSelf);
        Ticks(60);
        Assert.Equal((false, false, 0f), (animation.IsPlaying, lid.GameObject.ActiveSelf, lid.LocalPosition.Y));
        // Two keys make two writes, although the clip played for 30 ticks.
        Assert.Equal((2, 2), (lid.GetComponent<Actor>().Number, lid.GetComponent<Actor>().Writes));
        Assert.Equal("1 start, 6 middle, 30 end", actor.Describe());
    }

    /// <summary>
    /// End and start of neighbouring runs fall into the same tick, 30 or 60, with the end heard
    /// first.
    /// </summary>
    [Fact]
    public void Every_run_of_a_loop_is_heard_and_one_made_to_end_finishes_its_run()
    {
        animation.Play().WrapMode = WrapMode.Loop;
        Ticks(70);
        Assert.Equal("1 start, 6 middle, 30 end, 30 start, 36 middle, 60 end, 60 start, 66 middle", actor.Describe());
        // The normalized time goes on counting over the runs: 70 ticks of 30 each are 2.33, not
        // 0.33.
        Assert.Equal(70 / 30f, animation["open"].NormalizedTime, 3);
        // The third run began at tick 60. Changing the mode doesn't cut it off: it still plays at
        // tick 89 and ends at 90.
        animation.WrapMode = WrapMode.Once;
        Ticks(19);
        Assert.True(animation.IsPlaying);
        Ticks(5);
        Assert.Equal((false, "90 end"), (animation.IsPlaying, actor.Describe()));

        // Starts after tick 94. The way back passes the event at 0.1 again, 24 ticks after the end
        // at 124, and reaches the start at 154.
        animation.Play().WrapMode = WrapMode.PingPong;
        Ticks(75);
        Assert.Equal("95 start, 100 middle, 124 end, 148 middle, 154 start, 160 middle", actor.Describe());
        animation.Stop();
        animation.Play().WrapMode = WrapMode.ClampForever;
        Ticks(60);
        // Clamped for ever, the clip counts as playing and its time runs on to twice its length,
        // but the end is heard only once.
        Assert.Equal((true, 2f), (animation.IsPlaying, MathF.Round(animation["open"].NormalizedTime, 3)));
        Assert.Equal("170 start, 175 middle, 199 end", actor.Describe());
    }

    /// <summary>
    /// The handler stretches the last frame from inside the end event. One frame's length at a
    /// speed of one frame per 0.5 s takes 30 ticks at any frame rate, so the second end comes at
    /// tick 60. Jumping back at tick 30 also keeps the start of the next run from being heard until
    /// then.
    /// </summary>
    [Fact]
    public void The_last_frame_can_be_held_and_ends_once_more()
    {
        var state = animation.Play();
        state.WrapMode = WrapMode.Loop;
        int ends = 0;
        actor.Then = text =>
        {
            // Only ends are counted, as the second half isn't evaluated for other texts. The
            // second end is let through, or the frame would be held again and again.
            if (text != "end" || ++ends > 1)
                return;
            state.Time = state.Length - 1 / state.Clip.FrameRate;
            state.Speed = 1 / state.Clip.FrameRate / 0.5f;
        };
        Ticks(59);
        Assert.Equal(1, ends);
        Ticks(2);
        Assert.Equal(2, ends);
        Assert.Equal("1 start, 6 middle, 30 end, 60 end, 60 start", actor.Describe());
    }

    /// <summary>
    /// Play replaces, CrossFade mixes and Queue waits. Six ticks into a fade of 12, x is halfway
    /// between 10 and 20. Clip a has faded out by tick 13, before its own end at 30, so b alone is
    /// heard.
    /// </summary>
    [Fact]
    public void Clips_take_turns_glide_into_each_other_and_wait_in_line()
    {
        animation.AddClip(Mover("a", 10));
        animation.AddClip(Mover("b", 20));
        Assert.Null(animation.Play("unknown"));
        Assert.Equal(("open", "b", 3), (animation[0].Name, animation[2].Name, animation.Count));
        animation.Play("a");
        Ticks(1);
        animation.CrossFade("b", 0.2f);
        Ticks(6);
        Assert.Equal(15, root.Transform.LocalPosition.X, 2);
        Assert.True(animation.IsPlayingClip("a") && animation.IsPlayingClip("b"));
        Ticks(30);
        Assert.False(animation.IsPlayingClip("a"));
        Assert.Equal("31 b", actor.Describe());
        animation.Play("a");
        Assert.False(animation.IsPlayingClip("b"));
        animation["a"].WrapMode = WrapMode.Once;
        // Waits for a, which now ends at tick 67, and takes over in that same tick. At double
        // speed the 15 ticks after it cover the whole 0.5 s.
        animation.Queue("b").Speed = 2;
        Ticks(30);
        Assert.Equal((true, 20f), (animation.IsPlayingClip("b"), root.Transform.LocalPosition.X));
        Ticks(15);
        Assert.Equal((20f, 1f), (root.Transform.LocalPosition.X, animation["b"].NormalizedTime));
    }

    /// <summary>
    /// Switching the object off ends the run, and switching it on starts from the beginning: 17
    /// ticks have gone by, so the new start is heard at 18.
    /// </summary>
    [Fact]
    public void The_default_clip_starts_anew_with_its_object_and_a_pose_needs_no_playing()
    {
        animation.PlayAutomatically = true;
        animation.Play();
        Ticks(12);
        root.SetActive(false);
        Ticks(5);
        Assert.False(animation.IsPlaying);
        root.SetActive(true);
        Ticks(6);
        Assert.Equal("1 start, 6 middle, 18 start, 23 middle", actor.Describe());
        animation.Stop();
        animation.Sample("open", 0);
        Assert.Equal((0.5f, 0f, false), (root.Transform.LocalScale.X, root.GetComponent<CanvasGroup>().Alpha, animation.IsPlaying));

        // The copy is made from an active object and starts at once, with its events going to its
        // own Actor. The original, stopped and posed by Sample, neither hears them nor moves.
        var copy = EngineObject.Instantiate(root);
        Assert.True(copy.GetComponent<Animation>().IsPlaying);
        Ticks(12);
        Assert.Equal(("24 start, 29 middle", ""), (copy.GetComponent<Actor>().Describe(), actor.Describe()));
        Assert.Equal(0.5f, root.Transform.LocalScale.X);
    }

    /// <summary>
    /// A shift is added to where the object stands, and what a clip has already added doesn't count
    /// as its place. So "in" ends at 30 even when it starts from -670, where "out" left the object.
    /// </summary>
    [Fact]
    public void A_slide_ends_wherever_its_object_stands()
    {
        animation.AddClip(AnimationClip.Read(XElement.Parse("""<clip name="in"><key at="0" shift="-700,0,0"/><key at="0.2" shift="0,0,0"/></clip>""")));
        animation.AddClip(AnimationClip.Read(XElement.Parse("""<clip name="out"><key at="0" shift="0,0,0"/><key at="0.2" shift="-700,0,0"/></clip>""")));
        root.Transform.LocalPosition = new(30, 5, 0);
        foreach (var (clip, end) in new[] { ("in", 30), ("out", -670), ("in", 30), ("out", -670) })
        {
            animation.Play(clip);
            Ticks(13);
            Assert.Equal(new(end, 5, 0), root.Transform.LocalPosition);
        }
        // A position set by hand becomes the new place, although the shift of -700 was still in
        // force: the slide ends at 0, not at 700.
        root.Transform.LocalPosition = default;
        animation.Play("in");
        Ticks(13);
        Assert.Equal(default, root.Transform.LocalPosition);
    }

    /// <summary>
    /// The four faults are the missing node, the colour, the word given as a number and the unknown
    /// member Height. Strength fits and isn't among them. Such faults need an object to be found,
    /// while the last text is already refused on reading.
    /// </summary>
    [Fact]
    public void A_clip_that_does_not_fit_says_so()
    {
        var clip = AnimationClip.Read(XElement.Parse("""
            <clip name="wrong">
              <node path="Nobody"><key at="0" scale="1"/></node>
              <node path="Lid"><key at="0" color="#FF0000" Actor.Number="many" Actor.Strength="2" Actor.Height="2"/></node>
            </clip>
            """));
        Assert.Equal(4, clip.FaultsOn(root).Count());
        Assert.Throws<FormatException>(() => AnimationClip.Read(XElement.Parse("""<clip><key at="0" scael="1"/></clip>""")));
        animation.AddClip(Mover("fine", 1));
        Complaints.None(animation["fine"].Clip.FaultsOn(root));
    }

    /// <summary>
    /// One clip is used twice in a larger one, the second time on Box and 0.2 s later. At tick 24
    /// the root has come to rest while Box is still above its final size; 12 ticks on, Box is done
    /// too and the whole has ended.
    /// </summary>
    [Fact]
    public void Shared_clips_fit_any_object_and_build_larger_ones()
    {
        Content.Ready();
        // Those in folders of their own are for one kind of figure.
        var shared = Assets.Entries.Where(e => e.Kind == "clip" && Path.GetDirectoryName(e.Path) == "clips")
            .Select(e => Assets.Load<AnimationClip>(e.Name)).ToList();
        Assert.Contains(shared, c => c.Name == "pop-in");
        Complaints.None(shared.SelectMany(c => c.FaultsOn(root)));
        var whole = AnimationClip.Read(XElement.Parse("""<clip name="all"><use clip="pop-in"/><use clip="pop-in" path="Box" at="0.2"/></clip>"""));
        animation.AddClip(whole);
        animation.Play("all");
        Ticks(24);
        Assert.Equal(1, root.Transform.LocalScale.X);
        Assert.InRange(lid.Parent.LocalScale.X, 1.05f, 1.2f);
        Ticks(12);
        Assert.Equal((1f, false), (lid.Parent.LocalScale.X, animation.IsPlaying));
    }

    [Fact]
    public void Playing_leaves_nothing_to_clean_up()
    {
        var clip = AnimationClip.Read(XElement.Parse("""
            <clip name="walk" wrap="Loop">
              <key at="0" x="0" scale="1" Actor.Strength="0"/><key at="0.5" x="9" scale="2" Actor.Strength="4"/>
              <node path="Lid"><key at="0" turn="0"/><key at="0.5" turn="30" active="true"/></node>
            </clip>
            """));
        // All copies share one clip object, so what differs between them has to be kept outside
        // it.
        for (int i = 0; i < 100; i++)
        {
            var copy = EngineObject.Instantiate(root).GetComponent<Animation>();
            copy.AddClip(clip);
            copy.Play("walk");
        }
        // Goes past the first loop at tick 30, so that what is made once, on starting or on first
        // coming round, isn't measured. The bound then allows 100 bytes a tick for all hundred
        // together.
        Ticks(40);
        Assert.InRange(Garbage.Of(() => Ticks(60)), 0, 60 * 100);
    }
}
