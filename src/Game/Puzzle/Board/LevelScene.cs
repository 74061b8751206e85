/// <summary>The land behind the board. It covers the stage in any shape, and is never quite still.</summary>
public sealed class LevelScene : Mask
{
    static readonly (string Part, Vector3 Way, float Seconds)[] drifts =
    [
        ("cloud1", new(46, 0, 0), 19), ("cloud2", new(-58, 0, 0), 26), ("boat", new(40, 5, 0), 13), ("swan", new(-34, 3, 0), 11),
        ("butterfly", new(24, 30, 0), 3.5f),
    ];

    /// <summary>What can be seen of it through the play screen's window.</summary>
    [Optional] public RectTransform Opening;

    /// <summary>The window stands before it: no need to draw what lies behind wall and counter.</summary>
    [NotCopied] public bool IsFramed;

    GameObject shown;

    /// <summary>Shows the land of a colour theme.</summary>
    public void Show(GameObject template)
    {
        Destroy(shown);
        shown = Instantiate(template, Transform);
        Cover();
        foreach (var (part, way, seconds) in drifts)
            if (shown.Transform.Find(part) is { } thing)
                thing.LocalMoveTo(way, seconds).SetRelative().SetEase(Ease.InOutSine).SetLoops(-1, Loop.Yoyo);
    }

    protected override void OnEnable() => Screen.Resized += Cover;
    protected override void OnDisable() => Screen.Resized -= Cover;

    protected override void Clip(Painter painter)
    {
        if (!IsFramed)
            return;
        var (all, part) = (RectTransform.Rect, Opening.Rect);
        var way = Opening.LocalPosition - RectTransform.LocalPosition;
        painter.ClipRect(way.X + part.XMin - all.XMin, all.YMax - way.Y - part.YMax, part.Width, part.Height);
    }

    void Cover()
    {
        if (!shown.Exists())
            return;
        var (space, size) = (RectTransform.Size, shown.RectTransform.Size);
        shown.Transform.LocalScale = new(MathF.Max(1, MathF.Max(space.X / size.X, space.Y / size.Y)));
    }
}
