using QTK;

namespace Tests;

public sealed class MotionTests : ViewWorld
{
    static Transform Thing(string name = "Thing")
    {
        var made = new GameObject(name, true);
        made.Transform.SetParent(Manager.normal.Transform, false);
        return made.Transform;
    }

    [Fact]
    public void Every_dialog_bounces_alike()
    {
        var view = Open(1);
        var (panel, dark) = (view.ContentBg, view.GrayBg.GetComponent<Graphic>());
        var sizes = new List<float> { panel.LocalScale.X };
        foreach (double seconds in new[] { 0.3, 0.2667, 0.2334 })
        {
            Frame.Run(seconds);
            sizes.Add(MathF.Round(panel.LocalScale.X, 2));
        }
        Assert.Equal([0.5f, 1.1f, 0.98f, 1], sizes);
        Assert.Equal((1, 0.6f), (panel.GetComponent<CanvasGroup>().Alpha, dark.Alpha));
        Assert.NotNull(GameObject.Find("sound_UI_on"));

        view.CloseViewAin();
        Frame.Run(0.1333);
        Assert.Equal(1.05f, panel.LocalScale.X, 2);
        Frame.Run(0.1);
        Assert.InRange(panel.GetComponent<CanvasGroup>().Alpha, 0.1f, 0.4f);

        // Who asked twice for the mask lets go once.
        Manager.HoldTouchMask(this);
        Manager.HoldTouchMask(this);
        Manager.ReleaseTouchMask(this);
        MotionUITools.DoEnterPopUIAnimation(Thing(), null, null, null, 0.8f);
        Frame.Run(0.9);
        Assert.False(Manager.GetTouchMaskVisible());
    }

    [Fact]
    public void Steps_follow_each_other_and_the_last_one_calls_when_it_begins()
    {
        var thing = Thing();
        KeyValuePair<Vector3, float>[] steps = [new(Vector3.One, 0.1f), new(new(0.5f), 0.1f), new(Vector3.One, 0.1f)];
        ComponentUtil.SequenceScalAnim(thing, steps, () => Story.Add("last"), 2);
        Frame.Run(0.18);
        Assert.Empty(Story);
        Frame.Run(0.04);
        Assert.Equal("last", Told());
        Frame.Run(0.1);
        Assert.Equal(new Vector3(2), thing.LocalScale);
        ComponentUtil.SequenceMoveAnim(thing, [new(new(10, 0, 0), 0.1f), new(new(0, 5, 0), 0.1f)], Ease.Linear, true, true);
        ComponentUtil.SequenceMoveAnim(thing, null, Ease.Linear, true, true);
        Frame.Run(0.25);
        Assert.Equal(new Vector3(10, 5, 0), thing.LocalPosition);

        thing.DoScaleAnim([new() { endValue = 3, durationTime = 0.1f, callBack = () => Story.Add("one") }, null, new() { endValue = 9 }]);
        Frame.Run(0.3);
        Assert.Equal((3, "one"), (thing.LocalScale.X, Told()));
    }

    [Fact]
    public void Icons_fly_to_their_counter_one_after_another()
    {
        var icons = Enumerable.Range(0, 3).Select(i => Thing($"{i}")).ToList();
        icons[0].Position = new(-2, 0, 0);
        var flock = CurveMoveList.GetEntity();
        flock.StartMove(0.5f, 0.1f, new(0, 4, 0), new(2, 0, 0), icons, icon => Story.Add("landed " + icon.Name), icon => Story.Add("off " + icon.Name));
        Frame.Run(0.15);
        Assert.Equal("off 0", Told());
        Frame.Run(0.22);
        Assert.Equal(2, icons[0].Position.Y, 0);
        EngineObject.Destroy(icons[1].GameObject);
        Frame.Run(0.6);
        Assert.Equal("off 1, off 2, landed 0, landed 2", Told());
        Assert.Equal((new Vector3(2, 0, 0), false), (icons[0].Position, flock.Exists()));

        Assert.Equal([new(1, 1, 7), new(2, 0, 7)], UIAnimationExtend.GetBeizerList(Vector3.Zero, new(1, 2, 0), new(2, 0, 7), 2, true));
        Assert.Empty(UIAnimationExtend.GetBeizerList(default, default, default, 0));
        icons[0].DoLocalMovePathAnim([new(1, 1, 0), Vector3.Zero], 0.2f, 0.1f, index => Story.Add($"arrived {index}"), 7, Ease.Linear, true);
        Frame.Run(0.4);
        Assert.Equal(("arrived 7", false), (Told(), icons[0].Exists()));
    }

    [Fact]
    public void Trees_fade_as_one_and_pivots_move_alone()
    {
        var thing = Thing();
        foreach (var child in new[] { UserUGUILoader.loadImage(), UserUGUILoader.loadText() })
            child.Transform.SetParent(thing, false);
        var graphics = thing.GameObject.GetComponentsInChildren<Graphic>();
        MotionTools.SetUIOpacity(thing, 0.2f);
        Assert.All(graphics, graphic => Assert.Equal(0.2f, graphic.Alpha));
        Assert.NotNull(MotionTools.UIDOFade(thing, 1, 1));
        MotionTools.UIDOFadeKill(thing, true);
        Assert.All(graphics, graphic => Assert.Equal(1, graphic.Alpha));
        Assert.Null(MotionTools.UIDOFade(Thing(), 1, 1));
        MotionTools.UIDOCanvasGroup(thing, 0, 1, Ease.InBack);
        Frame.Run(0.5);
        Assert.Equal(0.5f, thing.GetComponent<CanvasGroup>().Alpha, 2);

        var rect = graphics[0].RectTransform;
        rect.LocalEulerAngles = new(0, 0, 30);
        Span<Vector3> before = stackalloc Vector3[4], after = stackalloc Vector3[4];
        rect.GetWorldCorners(before);
        MotionTools.SetPivot(rect, new(0, 1));
        rect.GetWorldCorners(after);
        for (int i = 0; i < 4; i++)
            Assert.Equal(0, Vector3.Distance(before[i], after[i]), 4);

        var house = new GameObject("House").AddComponent<SpriteRenderer>();
        MotionTools.SetRenderOpacity(house.Transform, 0.5f);
        Assert.Equal((0.5f, 1), (house.Material.Color.A, Material.Default.Color.A));
        MotionTools.RenderDOFade(house.Transform, 0, 0.1f);
        Frame.Run(0.2);
        Assert.Equal(0, house.Material.Color.A);
    }

    [Fact]
    public void Discs_and_rings_are_touched_where_they_are_seen()
    {
        var shape = Thing().GameObject.AddComponent<CircleImage>();
        shape.RectTransform.SetSize(new Vector2(200));
        Assert.True(shape.Contains(new(95, 95)));
        shape.sprite = Assets.Load<Sprite>("coin");
        Assert.Equal((20, shape.sprite.Size), (Corners(shape), shape.PreferredSize));
        Assert.Equal((true, false), (shape.Contains(new(50, 0)), shape.Contains(new(95, 95))));
        (shape.fill, shape.thickness) = (false, 20);
        Assert.Equal((false, true), (shape.Contains(new(50, 0)), shape.Contains(new(88, 10))));
        (shape.fill, shape.fillPercent) = (true, 0.5f);
        Assert.Equal((10, true, false), (Corners(shape), shape.Contains(new(0, 50)), shape.Contains(new(0, -50))));
        shape.thickness = 500;
        Frame.Tick();
        Frame.Tick();
        Assert.Equal(100, shape.thickness);
    }

    static int Corners(CircleImage shape)
    {
        shape.Contains(Vector2.Zero);
        return shape.outterVertices.Count;
    }
}
