/*
 * Checks tweens, sequences, eases, paths and curves by the tick in which things happen and the
 * values they leave. A test starts movements on thing or on objects of its own, lets Ticks drive
 * the engine at 60 ticks a second, and compares the notes that callbacks made through Hear. Heard
 * returns those notes and empties the list, so each comparison covers only the time since the last
 * one. The list is static and shared by the tests, which is why the constructor clears it.
 */
using System.Globalization;

namespace Tests;

public class MotionTweenTests : World
{
    static readonly List<string> heard = [];

    readonly Transform thing = new GameObject("Thing").Transform;

    public MotionTweenTests() => heard.Clear();

    static void Ticks(int count)
    {
        for (int i = 0; i < count; i++)
            Frame.Tick();
    }

    /// <summary>
    /// Puts the tick in front, so a note proves both that a callback ran and when.
    /// </summary>
    static void Hear(string what) => heard.Add($"{Clock.Tick} {what}");

    static string Heard()
    {
        string all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    static void Near(float expected, float actual, float within = 0.001f) => Assert.InRange(actual, expected - within, expected + within);

    static void Near(Vector3 expected, Vector3 actual, float within = 0.001f)
        => Assert.True(Vector3.Distance(expected, actual) < within, $"{actual} is not {expected}");

    /// <summary>
    /// The steps of 0.3, 0.267 and 0.233 s make 0.8 s, or 48 ticks. At tick 9 the first is half
    /// done, where InOutSine is at its midpoint: 0.8 between 0.5 and 1.1. The fade, inserted at 0,
    /// runs beside it. When the end is heard, the scale is already at its final 1.
    /// </summary>
    [Fact]
    public void A_dialog_grows_in_three_steps_and_its_end_is_heard_in_the_tick_that_reaches_it()
    {
        var group = thing.GameObject.AddComponent<CanvasGroup>();
        group.Alpha = 0;
        thing.LocalScale = new(0.5f);
        new Sequence()
            .Append(thing.ScaleTo(1.1f, 0.3f).SetEase(Ease.InOutSine))
            .Append(thing.ScaleTo(0.98f, 0.267f).SetEase(Ease.InOutSine))
            .Append(thing.ScaleTo(1, 0.233f).SetEase(Ease.InOutSine))
            .Insert(0, group.FadeTo(1, 0.3f).SetEase(Ease.Linear))
            .OnComplete(() => Hear($"end {thing.LocalScale.X}"));
        Ticks(9);
        Near(0.8f, thing.LocalScale.X);
        Near(0.5f, group.Alpha);
        Ticks(9);
        Near(1.1f, thing.LocalScale.X);
        Assert.Equal(1, group.Alpha);
        Ticks(16);
        Near(0.98f, thing.LocalScale.X);
        Ticks(20);
        Assert.Equal("48 end 1", Heard());
        Assert.Equal(0, Tweens.Count);
    }

    /// <summary>
    /// Half is the value at mid-time, such as 1 - 0.5³ = 0.875 for OutCubic or 2⁻⁵ = 0.03125 for
    /// InExpo. Unset gives 0.75, so a movement without an ease isn't linear.
    /// </summary>
    [Theory]
    [InlineData(Ease.Unset, 0.75f), InlineData(Ease.Linear, 0.5f), InlineData(Ease.InSine, 0.2929f), InlineData(Ease.OutCubic, 0.875f)]
    [InlineData(Ease.InOutCirc, 0.5f), InlineData(Ease.InExpo, 0.03125f), InlineData(Ease.OutBack, 1.0877f), InlineData(Ease.OutBounce, 0.765625f),
        InlineData(Ease.Flash, 0.5f)]
    public void Every_ease_has_its_number_and_its_shape(Ease ease, float half)
    {
        Near(half, Easing.At(ease, 0.5f));
        foreach (var any in Enum.GetValues<Ease>())
        {
            // Both ends must be met exactly, and the points next to them closely, so no ease
            // jumps. The tolerance there has to be wide because circular eases are steep at one
            // end: at 0.9999 InCirc is still about 0.014 short.
            Assert.Equal((0f, 1f), (Easing.At(any, 0), Easing.At(any, 1)));
            Near(0, Easing.At(any, 0.0001f), 0.03f);
            Near(1, Easing.At(any, 0.9999f), 0.03f);
        }
        // Pins the numbers behind the names, so a member put in between the others doesn't shift
        // them unnoticed.
        Assert.Equal([4, 9, 24, 28, 31, 35],
            [(int)Ease.InOutSine, (int)Ease.OutCubic, (int)Ease.OutElastic, (int)Ease.InOutBack, (int)Ease.InOutBounce, (int)Ease.InOutFlash]);
    }

    /// <summary>
    /// The position is changed after both movements were made, and both start from it. The first
    /// waits for 6 ticks, so Y is still 7 at tick 5 and on its way from 7 to 0 at tick 9. The
    /// second moves X alone and outlasts the first, which leaves X at 20 and Y at 0.
    /// </summary>
    [Fact]
    public void The_start_is_read_when_the_movement_begins_and_overlapping_ones_leave_each_other_alone()
    {
        thing.LocalMoveTo(new(10, 0, 0), 0.1).SetDelay(0.1).SetEase(Ease.Linear).OnComplete(() => Hear("first"));
        thing.LocalMoveXTo(20, 0.3).SetEase(Ease.Linear).OnComplete(() => Hear("second"));
        thing.LocalPosition = new(5, 7, 0);
        Ticks(5);
        Assert.Equal(7, thing.LocalPosition.Y);
        Ticks(4);
        Assert.InRange(thing.LocalPosition.Y, 3, 5);
        Ticks(20);
        Assert.Equal("12 first, 18 second", Heard());
        Near(new(20, 0, 0), thing.LocalPosition);
    }

    /// <summary>
    /// At a scale of 100 one tick covers 1.67 s, more than both runs of 0.4 s, so everything falls
    /// into tick 1. The move ends at 0.2 but is heard before b, due at 0.1: in a jump the order
    /// goes by where steps begin. OnLoop is heard between the runs, not after the last.
    /// </summary>
    [Fact]
    public void Calls_in_a_sequence_come_once_in_their_order_also_when_a_step_jumps_over_them()
    {
        Clock.Scale = 100;
        new Sequence()
            .AppendCallback(() => Hear("a"))
            .Append(thing.LocalMoveXTo(1, 0.2).OnComplete(() => Hear($"moved {thing.LocalPosition.X}")))
            .InsertCallback(0.1, () => Hear("b"))
            .AppendInterval(0.1)
            .AppendCallback(() => Hear("c"))
            .Append(new Sequence().Append(thing.LocalMoveXTo(2, 0.1).SetRelative()).AppendCallback(() => Hear("inner")))
            .SetLoops(2, Loop.Incremental)
            .OnLoop(() => Hear("again"))
            .OnComplete(() => Hear($"end {thing.LocalPosition.X}"));
        Ticks(2);
        Assert.Equal("1 a, 1 moved 1, 1 b, 1 c, 1 inner, 1 again, 1 a, 1 moved 1, 1 b, 1 c, 1 inner, 1 end 3", Heard());
    }

    /// <summary>
    /// Looping a sequence around a relative move must look the same as looping the move itself. One
    /// unit a tick and 6 ticks a run are looked at after 4, 8, 12 and 18 ticks. A restart at 12
    /// shows 0, not 6, since the edge belongs to the next run; at 18 there is no next one, and the
    /// end value stays.
    /// </summary>
    [Fact]
    public void Loops_restart_swing_or_go_on()
    {
        var seen = new List<float>();
        foreach (var loop in Enum.GetValues<Loop>())
        {
            thing.LocalPosition = default;
            var whole = new Sequence().Append(thing.LocalMoveXTo(6, 0.1).SetEase(Ease.Linear).SetRelative()).SetLoops(3, loop);
            var other = new GameObject("Other").Transform;
            other.LocalMoveXTo(6, 0.1).SetEase(Ease.Linear).SetLoops(3, loop);
            foreach (int steps in new[] { 4, 4, 4, 6 })
            {
                Ticks(steps);
                Near(thing.LocalPosition.X, other.LocalPosition.X);
                seen.Add(MathF.Round(thing.LocalPosition.X, 2));
            }
            Assert.True(whole.IsComplete);
        }
        Assert.Equal([4, 2, 0, 6, 4, 4, 0, 6, 4, 8, 12, 18], seen);
    }

    /// <summary>
    /// 603 ticks are 100 whole swings and half of the next, so the scale is at 1.1. Completing an
    /// endless swing puts it back at its start of 1, and as it has no end, OnComplete stays silent.
    /// </summary>
    [Fact]
    public void A_pulse_without_end_swings_until_it_is_stopped_and_comes_to_rest()
    {
        thing.ScaleTo(1.2f, 0.1).SetEase(Ease.Flash).SetLoops(-1, Loop.Yoyo).OnComplete(() => Hear("never"));
        Ticks(603);
        Near(1.1f, thing.LocalScale.X);
        thing.KillTweens(true);
        Assert.Equal(1, thing.LocalScale.X);
        Ticks(1);
        Assert.Equal((0, ""), (Tweens.Count, Heard()));
    }

    /// <summary>
    /// The fade belongs to the renderer, not to the transform, so killing the transform's tweens
    /// leaves it running. The step inside the sequence is killed and X stays where tick 2 left it,
    /// but the sequence keeps its time and goes on at tick 6.
    /// </summary>
    [Fact]
    public void Killing_reaches_one_movement_or_all_of_a_thing()
    {
        var fade = thing.GameObject.AddComponent<SpriteRenderer>().FadeTo(0, 0.1).OnComplete(() => Hear("faded"));
        thing.ScaleTo(3, 0.1).OnComplete(() => Hear("scaled"));
        new Sequence().Append(thing.LocalMoveXTo(5, 0.1)).AppendCallback(() => Hear("went on")).OnComplete(() => Hear("whole"));
        var alone = thing.ScaleTo(9, 0.1).OnComplete(() => Hear("never"));
        Ticks(2);
        alone.Kill();
        thing.KillTweens();
        Assert.True(fade.IsActive);
        Ticks(8);
        Assert.Equal("6 faded, 6 went on, 6 whole", Heard());
        Assert.InRange(thing.LocalPosition.X, 1, 4);

        var all = new Sequence().Append(thing.ScaleTo(2, 0.1)).Append(thing.ScaleTo(1, 0.1)).OnComplete(() => Hear("handed back"));
        Ticks(3);
        // Killing the sequence itself takes its steps and its OnComplete with it.
        all.Kill();
        Ticks(20);
        Assert.Equal("", Heard());
        thing.ScaleTo(4, 0.5).SetDelay(1).OnComplete(() => Hear("completed"));
        // Completes at once in spite of the delay, and runs the callback inside this call. Only
        // the length of the note is compared, so any tick of two digits will do.
        thing.GameObject.KillTweens(true);
        Assert.Equal(("20 completed".Length, 4f), (Heard().Length, thing.LocalScale.X));
    }

    /// <summary>
    /// Movements and calls bound to the destroyed object end without a callback, the paused one
    /// included, or Count wouldn't reach 0. A sequence goes on if it has something else to move, or
    /// if its step on the object was already over: 0.02 + 0.1 s end in tick 8.
    /// </summary>
    [Fact]
    public void What_moves_something_that_is_gone_ends_quietly()
    {
        var gone = new GameObject("Gone").Transform;
        gone.ScaleTo(2, 0.1).OnComplete(() => Hear("never"));
        Tween.After(0.1, () => Hear("never")).SetTarget(gone);
        new Sequence().Append(gone.ScaleTo(2, 0.1)).AppendCallback(() => Hear("never"));
        new Sequence().Append(gone.ScaleTo(2, 0.1)).Join(thing.ScaleTo(2, 0.1)).OnComplete(() => Hear("the other lives"));
        new Sequence().Append(gone.ScaleTo(2, 0.02)).AppendInterval(0.1).OnComplete(() => Hear("already done"));
        gone.ScaleTo(2, 0.1).Pause();
        Ticks(3);
        EngineObject.Destroy(gone.GameObject);
        Ticks(20);
        Assert.Equal("6 the other lives, 8 already done", Heard());
        Assert.Equal(0, Tweens.Count);
    }

    /// <summary>
    /// Paused, the movement hasn't read its start, so it begins at the 1 set meanwhile and ends 2
    /// higher at tick 16. Rewind puts it back to 1 and leaves it waiting; Restart after tick 25
    /// runs it again from 1, not from 3. A finished sequence can also be restarted and puts its
    /// target back at once.
    /// </summary>
    [Fact]
    public void A_movement_can_wait_go_back_and_be_used_again()
    {
        var tip = thing.LocalMoveYTo(2, 0.1).SetRelative().OnComplete(() => Hear($"{thing.LocalPosition.Y}"));
        tip.Pause();
        thing.LocalPosition = new(0, 1, 0);
        Ticks(10);
        tip.Play();
        Ticks(10);
        tip.Rewind();
        Assert.Equal(1, thing.LocalPosition.Y);
        Ticks(5);
        tip.Restart();
        Ticks(20);
        Assert.Equal("16 3, 31 3", Heard());

        var both = new Sequence().Append(thing.ScaleTo(2, 0.1)).Append(thing.ScaleTo(3, 0.1));
        Ticks(12);
        both.Restart();
        Assert.Equal(1, thing.LocalScale.X);
        Ticks(12);
        Assert.Equal(3, thing.LocalScale.X);
    }

    /// <summary>
    /// The way is 1 + 9 units long and takes 60 ticks, so the corner comes at tick 6, not at half
    /// time, and tick 36 lies 5 units beyond it.
    /// </summary>
    [Fact]
    public void Paths_take_even_steps_over_their_whole_length()
    {
        thing.MoveAlong([new(1, 0, 0), new(1, 9, 0)], 1).SetEase(Ease.Linear);
        Ticks(6);
        Near(new(1, 0, 0), thing.Position);
        Ticks(30);
        Near(new(1, 5, 0), thing.Position);
        Ticks(24);
        Assert.Equal(new(1, 9, 0), thing.Position);

        thing.Position = new(-1, 0, 0);
        thing.MoveAlong([new(0, 1, 0), new(1, 0, 0)], 1, PathKind.Smooth).SetEase(Ease.Linear);
        float last = 0;
        for (int i = 0; i < 60; i++)
        {
            var from = thing.Position;
            Ticks(1);
            float step = Vector3.Distance(from, thing.Position);
            // The first step has none before it to compare with. All later ones must be equally
            // long, although the curve bends.
            if (i > 0)
                Near(last, step, 0.002f);
            last = step;
            if (i == 29)
                Near(new(0, 1, 0), thing.Position, 0.05f);
        }
        Near(new(1, 0, 0), thing.Position);
    }

    /// <summary>
    /// From 350 to 20 the short way is 30 degrees up, so after 2 of 6 ticks the angle has just
    /// passed through 0.
    /// </summary>
    [Fact]
    public void Turns_take_the_short_way_or_as_many_rounds_as_they_are_told()
    {
        thing.LocalEulerAngles = new(0, 0, 350);
        thing.LocalTurnTo(20, 0.1).SetEase(Ease.Linear);
        Ticks(2);
        Near(0, Angles.Shortest(0, thing.LocalEulerAngles.Z), 0.1f);
        Ticks(4);
        Assert.Equal(20, thing.LocalEulerAngles.Z);

        thing.LocalEulerAngles = default;
        thing.SpinTo(-1080, 1).SetEase(Ease.Linear);
        float turned = 0;
        for (int i = 0; i < 60; i++)
        {
            float from = thing.LocalEulerAngles.Z;
            Ticks(1);
            // The angle wraps round, so the rounds are added up from single ticks. At 18 degrees a
            // tick the shortest difference is the true one; from half a round a tick it wouldn't
            // be.
            turned += Angles.Shortest(from, thing.LocalEulerAngles.Z);
        }
        Near(-1080, turned, 0.1f);
    }

    /// <summary>
    /// The punch swings out by about its 6 units, from -32 to -26, and punch and shake both come
    /// back to exactly where they began. The scale must never reach 0 on the way, or the thing
    /// would vanish or turn over.
    /// </summary>
    [Fact]
    public void Punches_shakes_and_jumps_end_where_they_should()
    {
        thing.LocalPosition = new(-32, 4, 0);
        thing.PunchPosition(new(6, 0, 0), 0.2);
        thing.ShakeScale(0.5);
        // Each starts beyond what the loop can find, so the first tick replaces it.
        float right = -99, farthest = 0, small = 9;
        for (int i = 0; i < 30; i++)
        {
            Ticks(1);
            right = MathF.Max(right, thing.LocalPosition.X);
            // A shake goes its own way every time: only how far it goes is known.
            farthest = MathF.Max(farthest, Vector3.Distance(thing.LocalScale, Vector3.One));
            small = MathF.Min(small, thing.LocalScale.X);
        }
        Near(-26, right, 0.5f);
        Assert.True(farthest > 0.3f && small > 0);
        Assert.Equal((new(-32, 4, 0), Vector3.One), (thing.LocalPosition, thing.LocalScale));

        thing.LocalPosition = default;
        // Halfway along, the straight line is at -100 and the jump adds its full height of 250,
        // which gives 150.
        thing.LocalJumpTo(new(0, -200, 0), 250, 1, 0.5).SetEase(Ease.Linear);
        Ticks(15);
        Near(new(0, 150, 0), thing.LocalPosition, 0.1f);
        Ticks(15);
        Assert.Equal(new(0, -200, 0), thing.LocalPosition);
    }

    /// <summary>
    /// The 36 characters take 0.36 s, so the text is complete well before tick 30. Every text seen
    /// on the way must hold as many closing as opening brackets, or half a mark would show as plain
    /// letters. The other movements last 0.5 s and are half done at tick 15.
    /// </summary>
    [Fact]
    public void Texts_are_typed_without_cutting_marks_and_materials_and_sliders_move()
    {
        var text = new GameObject("Text", true).AddComponent<Text>();
        const string line = "Two <color=#FF0000>red</color> plums";
        var seen = new HashSet<string>();
        text.TypeTo(line, line.Length * 0.01).OnStep(() => seen.Add(text.Value));
        var material = new Material("Iris", "");
        material.SetFloat("_Radius", 1500);
        material.FloatTo("_Radius", 0, 0.5).SetEase(Ease.Linear);
        material.FadeTo(0, 0.5).SetEase(Ease.Linear);
        var slider = new GameObject("Bar", true).AddComponent<Slider>();
        slider.ValueTo(1, 0.5).SetEase(Ease.Linear);
        Ticks(15);
        Assert.Equal((750, 0.5f, 0.5f), (MathF.Round(material.GetFloat("_Radius")), MathF.Round(material.Color.A, 2), MathF.Round(slider.Value, 2)));
        Ticks(15);
        Assert.Equal(line, text.Value);
        Assert.All(seen, s => Assert.Equal(s.Count(c => c == '<'), s.Count(c => c == '>')));
        Assert.True(seen.Count > 7);
    }

    /// <summary>
    /// 0.7 s are 42 ticks of real time; the other call gets no time at all and is never heard.
    /// </summary>
    [Fact]
    public void Time_that_stands_still_stops_all_but_what_ignores_it()
    {
        Clock.Scale = 0;
        Tween.After(0.1, () => Hear("scaled"));
        Tween.After(0.7, () => Hear("unscaled"), true);
        Ticks(60);
        Assert.Equal("42 unscaled", Heard());
    }

    /// <summary>
    /// The setter fails in its first tick and is heard before the call due at 0.1 s. It warns once
    /// in 10 ticks, so a movement that fails is given up. The last of the six steps must bring the
    /// exact end, a whole number too large for a float to hold.
    /// </summary>
    [Fact]
    public void A_fault_in_a_callback_is_a_warning_and_the_rest_goes_on()
    {
        var warnings = new List<string>();
        void Listen(string text, string trace, LogKind kind) => warnings.Add($"{kind} {text}");
        Logger.Written += Listen;
        Tween.After(0.1, () => throw new InvalidOperationException("oh"));
        Tween.To(() => 0, v => throw new InvalidOperationException("no"), 5, 1);
        int steps = 0;
        Tween.Between(0, 1_000_000_001, 0.1, v => heard.Add($"{steps++} {v.ToString(CultureInfo.InvariantCulture)}"));
        Ticks(10);
        // The event is static, so a listener left on it would go on hearing later tests.
        Logger.Written -= Listen;
        Assert.Equal([$"Warning {Tween.FaultPrefix}InvalidOperationException: no", $"Warning {Tween.FaultPrefix}InvalidOperationException: oh"], warnings);
        Assert.Equal("5 1000000001", heard[^1]);
    }

    /// <summary>
    /// Scaling and sequence both take 18 ticks a run, so 30 ticks let each come round once before
    /// the measuring. The moves of 100 s outlast all rounds. The bound is 100 bytes a tick for
    /// everything together.
    /// </summary>
    [Fact]
    public void Thousands_run_without_leaving_anything_to_clean_up()
    {
        for (int i = 0; i < 1000; i++)
        {
            var t = new GameObject("T").Transform;
            t.MoveTo(new(i, 0, 0), 100);
            t.ScaleTo(2, 0.3).SetLoops(-1, Loop.Yoyo);
            new Sequence().Append(t.SpinTo(360, 0.2)).AppendInterval(0.1).SetLoops(-1);
        }
        Ticks(30);
        Assert.InRange(Garbage.Of(() => Ticks(60)), 0, 60 * 100);
    }

    /// <summary>
    /// At 0.25 the curve is at 0.625, above the straight line's 0.5, as it leaves the first key
    /// with slope 2 and arrives flat at the middle one. An infinite slope makes a step: at 0.99 the
    /// value is still 5.
    /// </summary>
    [Fact]
    public void Curves_run_smoothly_through_their_keys_and_hold_outside()
    {
        var curve = AnimationCurve.Parse("0 0; 0.5 1; 1 0");
        Assert.Equal([0, 0, 0.625f, 1, 0.625f, 0],
            [curve.Evaluate(-1), curve.Evaluate(0), curve.Evaluate(0.25f), curve.Evaluate(0.5f), curve.Evaluate(0.75f), curve.Evaluate(2)]);
        Assert.Equal(curve.Keys, AnimationCurve.Parse(curve.ToString()).Keys);
        Near(0.3f, AnimationCurve.Line(0, 0, 2, 1).Evaluate(0.6f));
        Assert.Equal(5, new AnimationCurve(new(0, 5, 0, float.PositiveInfinity), new(1, 9)).Evaluate(0.99f));
        // The ease's own length of 2 is stretched over the duration, so half the time reads the
        // curve at 1, where it has already arrived.
        thing.LocalMoveXTo(10, 0.1).SetEase(AnimationCurve.Parse("0 0; 1 1; 2 1"));
        Ticks(3);
        Near(10, thing.LocalPosition.X);
    }
}
