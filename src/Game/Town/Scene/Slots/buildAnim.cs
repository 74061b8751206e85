using QTK;

/// <summary>Lets a new look pop in, part after part.</summary>
public sealed class buildAnim : Component
{
    /// <summary>However many parts a look has, all have begun by then.</summary>
    const float LongestStart = 0.8f;

    /// <summary>How high a part hops.</summary>
    public float moveYDis = 0.25f;
    /// <summary>Seconds from one part to the next.</summary>
    public float delayTime = 0.1f;
    /// <summary>The sizes that a part goes through, each with its seconds. The first two also time the hop.</summary>
    public Vector2[] aniPointAndTime = [new(1.15f, 0.2f), new(0.94f, 0.14f), new(1, 0.1f)];
    /// <summary>1 for each axis along which it grows.</summary>
    public Vector3 swithXYZ = Vector3.One;
    public Vector3 scale = Vector3.One;
    /// <summary>In their order; without any, the object's children.</summary>
    public Transform[] transPoint = [];
    [Optional] public GameObject buildAnimEffect;
    public Action animFinish;

    Vector3[] ownScales;
    float temTime;
    int index;

    public bool IsOver { get; private set; }

    protected override void OnStart()
    {
        if (transPoint.Length == 0)
            transPoint = [.. Enumerable.Range(0, Transform.ChildCount).Select(Transform.GetChild)];
        temTime = delayTime = MathF.Min(delayTime, LongestStart / Math.Max(1, transPoint.Length));
        ownScales = Array.ConvertAll(transPoint, static part => part.LocalScale);
        for (int i = 0; i < transPoint.Length; i++)
            transPoint[i].LocalScale = ownScales[i] * (scale - swithXYZ);
        if (transPoint.Length == 0 || aniPointAndTime.Length < 2)
            Finish();
        if (!buildAnimEffect.Exists())
            return;
        var effect = Instantiate(buildAnimEffect);
        effect.Transform.Position += GetComponentInParent<SlotMonoData>()?.ConverLocalToWold_Camera() ?? Transform.Position;
        Tools.changeLayer(effect.Transform, TownSlotManager.TownViewLayer);
        effect.SetActive(true);
    }

    protected override void OnFrame()
    {
        temTime += Clock.Delta;
        if (IsOver || temTime < delayTime || index == transPoint.Length)
            return;
        temTime = 0;
        PopIn(index++);
    }

    /// <summary>Out of sight, or cleared away, it would never end; and the slot must not be changed in the middle of that.</summary>
    protected override void OnDisable()
    {
        if (!IsOver && animFinish is not null)
            Tween.After(0, Finish);
    }

    void PopIn(int number)
    {
        var part = transPoint[number];
        float y = part.LocalPosition.Y;
        new Sequence().Append(part.LocalMoveYTo(y + moveYDis, aniPointAndTime[0].Y)).Append(part.LocalMoveYTo(y, aniPointAndTime[1].Y))
            .SetEase(Ease.InOutSine).SetTarget(part);
        var growing = new Sequence().SetTarget(part);
        foreach (var step in aniPointAndTime)
            growing.Append(part.ScaleTo(ownScales[number] * (scale + (step.X - 1) * swithXYZ), step.Y).SetEase(Ease.InOutSine));
        if (number == transPoint.Length - 1)
            growing.OnComplete(Finish);
    }

    void Finish()
    {
        IsOver = true;
        var waiting = animFinish;
        animFinish = null;
        waiting?.Invoke();
    }
}
