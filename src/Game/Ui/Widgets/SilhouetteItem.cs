using QTK;

/// <summary>A picture that goes out of sight behind two places of the world, as if something stood there.</summary>
public sealed class SilhouetteItem : Component
{
    static ResLoader resLoader;

    [Optional] public Transform hidePoint_1;
    [Optional] public Transform hidePoint_2;
    /// <summary>Half the picture's width, or height, in world units.</summary>
    public float curSriteRenderHalfScal = 0.5f;
    public bool isHorizontal = true;
    public string curSpriteName = "";

    Image mainImg;
    float hide_XY_1, hide_XY_2;

    static SilhouetteItem() => Frame.Resetting += static () => resLoader = null;

    protected override void OnStart()
    {
        mainImg = GetComponent<Image>();
        LoadSprite();
    }

    public void InitData(string spriteName, Transform point_1, Transform point_2)
    {
        curSpriteName = spriteName;
        (hidePoint_1, hidePoint_2) = (point_1 ?? hidePoint_1, point_2 ?? hidePoint_2);
        LoadSprite();
    }

    protected override void OnFrame()
    {
        float at = Along(Transform);
        float half = curSriteRenderHalfScal;
        var (max, min) = (hide_XY_1 + half, hide_XY_2 - half);
        if (at > max || at < min)
            Show(0, 0);
        else if (at + half >= hide_XY_1)
            Show(0, (max - at) / (2 * half));
        else if (at - half <= hide_XY_2)
            Show(1, (at - min) / (2 * half));
        else
            Show(0, 1);
    }

    /// <param name="origin">The end at which the seen part begins: 0 is left or below.</param>
    void Show(int origin, float share)
    {
        if (!mainImg.Exists())
            return;
        mainImg.Kind = ImageKind.Filled;
        mainImg.FillMethod = isHorizontal ? FillMethod.Horizontal : FillMethod.Vertical;
        (mainImg.FillOrigin, mainImg.FillAmount) = (origin, share);
    }

    void LoadSprite()
    {
        if (mainImg.Exists() && curSpriteName.IsNotNullAndEmpty() && (resLoader ??= new()).LoadSprite(curSpriteName) is { } sprite)
            mainImg.Sprite = sprite;
        hide_XY_1 = hidePoint_1.Exists() ? Along(hidePoint_1) : float.PositiveInfinity;
        hide_XY_2 = hidePoint_2.Exists() ? Along(hidePoint_2) : float.NegativeInfinity;
        // One place stands for both sides of the middle.
        if (hidePoint_1 == hidePoint_2 && hidePoint_1.Exists())
            hide_XY_2 = -hide_XY_2;
    }

    float Along(Transform t) => isHorizontal ? t.Position.X : t.Position.Y;
}
