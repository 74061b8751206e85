/*
 * Tests that effects are taken from a shared manager, played for a time and given out again, and
 * that a cycle of pictures ends as it should. The base class receives two small templates, one
 * with particles and one with four named edges. A test must preload a template before it plays it.
 * Most checks then ask whether the very same object comes back, and in what state.
 */
using QTK;

namespace Tests;

public sealed class EffectTests() : ViewWorld(
    ("spark", "<node><ParticleSystem rate=\"10\" lifetime=\"0.1\" loop=\"true\"/></node>"),
    ("frame", "<node><node name=\"a_left\"/><node name=\"a_right\"/><node name=\"a_up\"/><node name=\"a_down\"/></node>"))
{
    readonly ResLoader loader = new();

    static FxEffectManager Effects => FxEffectManager.Instance;

    [Fact]
    public void AnEffectPlaysForItsTimeAndServesAgain()
    {
        Effects.PreLoadFx(loader, "spark", 1, FxEffectType.InGame);
        var first = Effects.PlayFxAtPosition("spark", Root.Transform, new(1, 2, 0), new(0.5f), 0.1f, FxEffectType.InGame);
        // The first is still playing, so this one has to be another object although only 1 was
        // asked for in the preload.
        var second = Effects.PlayFxAtTarget("spark", Root.Transform, 60, FxEffectType.InGame);
        Assert.NotSame(first, second);
        Assert.Equal(new(1, 2, 0), first.Transform.Position);
        // Eight ticks outlast the first effect's 0.1 seconds but not the second's 60, so only the
        // first is free to be given out again.
        for (int i = 0; i < 8; i++)
            Frame.Tick();
        Assert.False(first.ActiveSelf);
        Assert.True(second.ActiveInTree);
        Assert.Same(first, Effects.PlayFxAtTarget("spark", Root.Transform, 60, FxEffectType.InGame));
        Assert.Null(Effects.PlayFxAtTarget("unknown", Root.Transform, 1, FxEffectType.InGame));
    }

    /// <summary>Whoever takes it next finds no trace of the last one.</summary>
    [Fact]
    public void An_effect_comes_back_as_its_template_is()
    {
        Effects.PreLoadFx(loader, "frame", 1, FxEffectType.InGame);
        var frame = Effects.PlayFxAtTarget("frame", Root.Transform, 60, FxEffectType.InGame);
        // Spoils the effect in several ways, on a child and on the root. RecycleFx then returns it
        // at once, without waiting for its 60 seconds.
        var edge = frame.Transform.GetChild(0);
        edge.SetSelfActive(false);
        edge.Transform.LocalScale = new(3);
        edge.Transform.LocalEulerAngles = new(0, 0, 90);
        edge.GameObject.AddComponent<CanvasGroup>().Alpha = 0;
        frame.AddComponent<ScaleItem>().BeginScale(0, 5, 0, null);
        frame.GetComponent<ParticlePlayHelper>().RecycleFx();
        Assert.Same(frame, Effects.PlayFxAtTarget("frame", Root.Transform, 60, FxEffectType.InGame));
        Assert.Equal((true, Vector3.One, 0f, 1f),
            (edge.GameObject.ActiveInTree, edge.LocalScale, edge.LocalEulerAngles.Z, edge.GetComponent<CanvasGroup>().Alpha));
        // What was added to the root is taken off, while the child's CanvasGroup stays and is only
        // set back to an alpha of 1.
        Assert.Null(frame.GetComponent<ScaleItem>());
    }

    /// <summary>
    /// The two long sides stay and the ends depend on the place in the word. A horizontal first
    /// letter has left, up and down; a middle one only up and down. A vertical first letter has
    /// left, right and up, but no down because it is not the last.
    /// </summary>
    [Theory]
    [InlineData(true, true, false, "a_left a_up a_down")]
    [InlineData(true, false, false, "a_up a_down")]
    [InlineData(true, false, true, "a_right a_up a_down")]
    [InlineData(false, true, false, "a_left a_right a_up")]
    public void AWordsFrameIsClosedOnlyAtItsEnds(bool isHorizontal, bool first, bool last, string shown)
    {
        Effects.PreLoadFx(loader, "frame", 1, FxEffectType.InGame);
        var frame = Effects.PlayFxAtTarget("frame", Root.Transform, 60, FxEffectType.InGame);
        frame.GetComponent<ParticlePlayHelper>().HideEdge(isHorizontal, first, last, false);
        var seen = new List<string>();
        foreach (var edge in frame.Transform)
            if (edge.GameObject.ActiveSelf)
                seen.Add(edge.Name);
        Assert.Equal(shown, string.Join(' ', seen));
    }

    [Fact]
    public void ACycleOfPicturesStopsOnTheLastAndHides()
    {
        var shown = new GameObject("shown", true);
        var image = shown.AddComponent<Image>();
        var cycle = shown.AddComponent<SwitchImageTools>();
        Sprite[] pictures = [Assets.Load<Sprite>("star"), Assets.Load<Sprite>("coin")];
        (cycle.ImageList, cycle.Interval, cycle.lastHide) = ([.. pictures], 0.03f, true);
        cycle.EnableAnim();
        Assert.Same(pictures[0], image.Sprite);
        // At 0.03 seconds a picture, five ticks reach the second one and two more use up its time,
        // after which lastHide switches the object off.
        for (int i = 0; i < 5; i++)
            Frame.Tick();
        Assert.Same(pictures[1], image.Sprite);
        for (int i = 0; i < 2; i++)
            Frame.Tick();
        Assert.False(shown.ActiveSelf);
    }
}
