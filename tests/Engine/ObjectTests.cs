/*
 * Pins down when hooks, routines, destruction, layout, cameras and touches take effect, measured
 * against calls and ticks. Recorder components write each hook they receive into the shared static
 * list `heard`, and Heard() hands that text over and empties the list, so an assertion covers what
 * happened since the previous reading. Template() builds the prototype tree that the copying and
 * destroying tests instantiate, while Opener runs a delegate of the test's choice inside a frame
 * hook. The tests move time themselves with Frame.Tick and Frame.Run, so the order of those calls
 * and the readings matters.
 */
using System.Collections;

namespace Tests;

public class ObjectTests : World
{
    /// <summary>
    /// Static because the nested components and the static routine Inner() write to it without
    /// holding a test instance.
    /// </summary>
    static readonly List<string> heard = [];

    class Recorder : Component
    {
        public string Label = "";
        public Component Other;
        public List<GameObject> Friends = [];
        public Action Callback;
        /// <summary>
        /// Private state that a copy must carry over: the first test expects 7 here, while the
        /// delegate in Callback must be null in the copy.
        /// </summary>
        [State] int secret;
        public int Secret { get => secret; set => secret = value; }

        /// <summary>
        /// Falls back to the object's name when no label is set, which is how copies show up as
        /// "Root(Clone)".
        /// </summary>
        void Say(string hook) => heard.Add($"{(Label == "" ? Name : Label)}.{hook}");
        protected override void OnCreate() => Say("create");
        protected override void OnEnable() => Say("enable");
        protected override void OnStart() => Say("start");
        protected override void OnFrame() => Say("frame");
        protected override void OnLateFrame() => Say("late");
        protected override void OnDisable() => Say("disable");
        protected override void OnDestroy() => Say("destroy");
    }

    /// <summary>
    /// xUnit builds a new instance for each test, so this drops lines that an earlier test left
    /// unread.
    /// </summary>
    public ObjectTests() => heard.Clear();

    static string Heard()
    {
        string all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    /// <summary>
    /// Builds Root with the children Child and Hidden. The links from Root's recorder to Child's
    /// recorder and to Hidden stay inside the tree, so a copy can be checked for pointing at its
    /// own parts instead of the template's. Hidden is switched off so that its hooks can be seen to
    /// wait.
    /// </summary>
    static GameObject Template()
    {
        var root = GameObject.Prototype("Root", false);
        var a = root.AddComponent<Recorder>();
        var child = GameObject.Prototype("Child", false);
        child.Transform.SetParent(root.Transform, false);
        var b = child.AddComponent<Recorder>();
        var hidden = GameObject.Prototype("Hidden", false);
        hidden.Transform.SetParent(root.Transform, false);
        hidden.SetActive(false);
        hidden.AddComponent<Recorder>();
        a.Other = b;
        a.Friends.Add(hidden);
        a.Secret = 7;
        a.Callback = () => { };
        return root;
    }

    [Fact]
    public void A_copy_wakes_up_inside_the_call_and_starts_before_its_first_frame()
    {
        var template = Template();
        // Building prototypes must not run a single hook.
        Assert.Equal("", Heard());

        var copy = EngineObject.Instantiate(template);
        // Replace turns "Root." into "Root(Clone)."; only the top object is renamed. The whole
        // tree is created before anything is enabled, and Hidden stays silent.
        Assert.Equal("Root.create Child.create Root.enable Child.enable".Replace("Root.", "Root(Clone)."), Heard());
        Frame.Tick();
        // Each phase passes through the whole tree before the next phase begins.
        Assert.Equal("Root(Clone).start Child.start Root(Clone).frame Child.frame Root(Clone).late Child.late", Heard());

        var r = copy.GetComponent<Recorder>();
        Assert.Same(copy.Transform.GetChild(0).GetComponent<Recorder>(), r.Other);
        Assert.Same(copy.Transform.GetChild(1).GameObject, r.Friends[0]);
        Assert.Equal(7, r.Secret);
        Assert.Null(r.Callback);

        // An object that was inactive when copied gets its create hook on its first activation,
        // not during Instantiate.
        copy.Transform.Find("Hidden").GameObject.SetActive(true);
        Assert.Equal("Hidden.create Hidden.enable", Heard());
    }

    class Opener : Component
    {
        public Action Do;
        protected override void OnFrame() => Do?.Invoke();
    }

    [Fact]
    public void What_a_frame_hook_opens_gets_its_own_frame_hook_in_the_next_tick()
    {
        var opener = new GameObject("Opener").AddComponent<Opener>();
        Frame.Tick();
        opener.Do = () =>
        {
            // Cleared first, since the hook runs in each tick and would otherwise open another
            // object every time.
            opener.Do = null;
            new GameObject("New").AddComponent<Recorder>();
        };
        Frame.Tick();
        // The new object joins the running tick for start and late, but its frame hook has to wait
        // for the next one.
        Assert.Equal("New.create New.enable New.start New.late", Heard());
        Frame.Tick();
        Assert.Equal("New.frame New.late", Heard());
    }

    [Fact]
    public void Destroyed_things_are_missing_at_once_and_go_at_the_end_of_the_tick()
    {
        var copy = EngineObject.Instantiate(Template());
        var child = copy.Transform.GetChild(0);
        Frame.Tick();
        // Throws away the lines of waking up and of the first tick.
        Heard();

        // Destroy marks only the object it is given: the copy is missing at once, while its child
        // still exists and no hook has run until the tick ends.
        EngineObject.Destroy(copy);
        Assert.False(copy.Exists());
        Assert.True(child.Exists());
        Assert.Equal("", Heard());
        Frame.Tick();
        Assert.False(child.Exists());
        // EndsWith leaves open whether the doomed objects still get frame and late hooks in this
        // tick. Disable runs over the whole tree before destroy does.
        Assert.EndsWith("Root(Clone).disable Child.disable Root(Clone).destroy Child.destroy", Heard());

        var later = new GameObject("Later");
        EngineObject.Destroy(later, 0.5f);
        // 0.4 s is short of the 0.5 s delay; the next 0.2 s brings it to 0.6 s and past it.
        Frame.Run(0.4);
        Assert.True(later.Exists());
        Frame.Run(0.2);
        Assert.False(later.Exists());

        var parent = new GameObject("Parent");
        var now = new GameObject("Now");
        now.Transform.SetParent(parent.Transform);
        // DestroyNow takes the object out of its parent within the call, so no tick is needed
        // before counting.
        EngineObject.DestroyNow(now);
        Assert.Equal(0, parent.Transform.ChildCount);
    }

    [Fact]
    public void Many_may_go_at_once()
    {
        var all = Enumerable.Range(0, 100).Select(i => new GameObject($"{i}").AddComponent<Opener>()).ToList();
        // Takes out every index that 3 doesn't divide, which leaves 0, 3, ... 99, that is 34 of
        // 100, with gaps all over whatever list the engine walks.
        for (int i = 0; i < 100; i++)
            if (i % 3 > 0)
                EngineObject.DestroyNow(all[i].GameObject);
        int calls = 0;
        foreach (var one in all.Where(o => o.Exists()))
            one.Do = () => calls++;
        // Three steps give each survivor three frame hooks, so 34 objects make 102 calls; a
        // skipped or doubled component would change the sum.
        Frame.Run(3 * Clock.Step);
        Assert.Equal(3 * 34, calls);
    }

    [Fact]
    public void A_part_taken_out_while_its_parent_ends_survives()
    {
        var parent = new GameObject("Parent");
        var part = new GameObject("Part");
        part.Transform.SetParent(parent.Transform);
        var pool = new GameObject("Pool");
        EngineObject.Destroy(parent);
        // Moved after Destroy but before the tick ends. What goes down with the parent is settled
        // by the tree at the end of the tick, not at the call.
        part.Transform.SetParent(pool.Transform);
        Frame.Tick();
        Assert.True(part.Exists());
        Assert.True(part.ActiveInTree);
    }

    /// <summary>
    /// Passes through each kind of wait in turn and leaves a letter after each, so the letters
    /// heard tell how far it has come.
    /// </summary>
    IEnumerator Steps(Component on)
    {
        heard.Add("a");
        yield return null;
        heard.Add("b");
        yield return Wait.Seconds(0.1f);
        heard.Add("c");
        yield return Wait.EndOfFrame;
        heard.Add("d");
        yield return Inner();
        heard.Add("f");
    }

    static IEnumerator Inner()
    {
        yield return null;
        heard.Add("e");
    }

    [Fact]
    public void Routines_run_to_their_first_wait_and_end_with_their_object()
    {
        var o = new GameObject("Carrier");
        var c = o.AddComponent<Opener>();
        var steps = Steps(c);
        c.StartRoutine(steps);
        // StartRoutine itself runs the code up to the first yield, with no tick.
        Assert.Equal("a", Heard());
        Frame.Tick();
        Assert.Equal("b", Heard());
        Frame.Run(0.1);
        // The 0.1 s wait ends with "c", the end of the same tick adds "d", and then Inner() starts
        // and stops at its own first wait.
        Assert.Equal("c d", Heard());
        Frame.Run(0.1);
        // "f" follows "e" in this stretch because the outer routine goes on once the inner one has
        // finished.
        Assert.Equal("e f", Heard());

        c.StartRoutine(Steps(c));
        // Switching the object off ends its routine for good; switching it on again doesn't resume
        // it, so nothing follows "a" in a whole second.
        o.SetActive(false);
        o.SetActive(true);
        Frame.Run(1);
        Assert.Equal("a", Heard());
    }

    [Fact]
    public void Rectangles_are_right_as_soon_as_they_are_asked()
    {
        var parent = new GameObject("Parent", true);
        parent.RectTransform.SizeDelta = new(600, 400);
        var child = new GameObject("Child", true);
        child.Transform.SetParent(parent.Transform, false);
        var r = child.RectTransform;
        (r.AnchorMin, r.AnchorMax, r.OffsetMin, r.OffsetMax) = (Vector2.Zero, new(1, 0.5f), new(10, 20), new(-30, -40));
        // The anchors span all of 600 and half of 400. Less the offsets that is 600 - 10 - 30 =
        // 560 and 200 - 20 - 40 = 140.
        Assert.Equal(new Vector2(560, 140), r.Size);
        parent.RectTransform.SizeDelta = new(700, 400);
        // The parent's new width counts at once, without a tick: 700 - 40 = 660.
        Assert.Equal(new Vector2(660, 140), r.Size);
        var world = r.ToWorld(new(r.Rect.Min, 0));
        // The parent's left and bottom edges lie at -350 and -200, and the offsets 10 and 20 lead
        // to -340 and -180.
        Assert.Equal(new Vector3(-340, -180, 0), world);

        var keep = r.Position;
        // Leaving the parent must keep the place in the world, not the local numbers.
        r.SetParent(null);
        Assert.Equal(keep, r.Position);
        r.LocalEulerAngles = new(0, 0, -90);
        // Angles read back within a full turn, so -90 comes out as 270; the local right then
        // points down.
        Assert.Equal(270, r.LocalEulerAngles.Z);
        var right = r.ToWorld(new(1, 0, 0)) - r.Position;
        Assert.True(Vector3.Distance(right, new(0, -1, 0)) < 0.001f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Cameras_project_both_ways(bool orthographic)
    {
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Orthographic = orthographic;
        camera.Transform.Position = new(1, 2, -20);
        var point = new Vector3(2, -1, 3);
        var screen = camera.WorldToScreen(point);
        // Z is the depth in front of the camera: 3 - (-20) = 23.
        Assert.Equal(23, screen.Z, 3);
        Assert.True(Vector3.Distance(camera.ScreenToWorld(screen), point) < 0.01f);
        // The point lies to the right of the camera's axis and below it, and screen Y grows
        // upwards.
        Assert.True(screen.X > 320 && screen.Y < 568);

        var rect = new GameObject("Rect", true).RectTransform;
        rect.LocalScale = new(0.01f);
        rect.LocalEulerAngles = new(20, 30, 40);
        var pixel = camera.WorldToScreen(rect.ToWorld(new(12, -30, 0)));
        // The pixel has no depth, so the local point has to be found where the line through it
        // meets the tilted rectangle.
        Assert.True(camera.ScreenToLocal(rect, new(pixel.X, pixel.Y), out var local));
        Assert.True(Vector2.Distance(local, new(12, -30)) < 0.1f);
    }

    [Fact]
    public void A_quick_click_is_seen_by_everyone()
    {
        // Both clicks happen before any tick. Over five ticks each press and release must still
        // appear as a phase of its own, in order, and the two pixels of movement add none.
        Input.Press(new(10, 10));
        Input.Release(new(12, 10));
        Input.Press(new(10, 10));
        Input.Release(new(12, 10));
        var seen = new List<TouchPhase>();
        for (int i = 0; i < 5; i++)
        {
            Frame.Tick();
            seen.AddRange(Input.Touches.Select(t => t.Phase));
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], seen);
    }
}
