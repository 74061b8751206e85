using QTK;

/// <summary>What the game expects of its views' files, for <see cref="ViewChecker.Rules"/>.</summary>
public static class ViewRules
{
    const float Solid = 0.99f;

    /// <summary>A view hides all below it unless it says otherwise: who opens a toast would see nothing but the toast.</summary>
    public static IEnumerable<string> FullScenesFillTheStage(GameObject top)
    {
        if (top.GetComponent<BaseViewLogic>() is { isFullScene: true }
            && !top.GetComponentsInChildren<Graphic>().Exists(graphic => Covers(graphic, top)))
            yield return "the views below shine through, but it hides them: say isFullScene=\"false\"";
    }

    static bool Covers(Graphic graphic, GameObject top)
        => graphic is Image or Box or RawImage && graphic.Color.A >= Solid && graphic.RectTransform is var rect
            && Fills(rect, 0, top) && Fills(rect, 1, top);

    /// <summary>It keeps to both sides of everything up to the top, or is as large as the stage.</summary>
    static bool Fills(RectTransform rect, int axis, GameObject top)
    {
        if (rect.AnchorMin[axis] > 0 || rect.AnchorMax[axis] < 1)
            return rect.SizeDelta[axis] >= Canvas.DesignSize[axis];
        return rect.OffsetMin[axis] <= 0 && rect.OffsetMax[axis] >= 0
            && (rect.GameObject == top || rect.Parent is RectTransform around && Fills(around, axis, top));
    }
}
