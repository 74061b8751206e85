using QTK;

/// <summary>Fades whole trees, and moves pivots without moving what hangs on them.</summary>
public static class MotionTools
{
    const string Tint = "_Color";

    public static void SetUIOpacity(Transform trans, float opa)
    {
        foreach (var graphic in trans.GameObject.GetComponentsInChildren<Graphic>(true))
            graphic.Alpha = opa;
    }

    /// <returns>The movement of the last graphic; null when there is none.</returns>
    public static Tween UIDOFade(Transform trans, float opa, float dt, Ease ease = Ease.Unset)
    {
        Tween last = null;
        foreach (var graphic in trans.GameObject.GetComponentsInChildren<Graphic>(true))
            last = graphic.FadeTo(opa, dt).SetEase(ease);
        return last;
    }

    /// <summary>Fades all below as one, always at an even pace.</summary>
    public static Tween UIDOCanvasGroup(Transform trans, float opa, float dt, Ease ease = Ease.Unset)
        => trans.GameObject.GetOrAdd<CanvasGroup>().FadeTo(opa, dt).SetEase(Ease.Linear);

    public static void SetUIOpacityCanvasGroup(Transform trans, float opa) => trans.GameObject.GetOrAdd<CanvasGroup>().Alpha = opa;

    /// <param name="complete">Everything jumps to its end first.</param>
    public static void UIDOFadeKill(Transform trans, bool complete)
    {
        foreach (var graphic in trans.GameObject.GetComponentsInChildren<Graphic>())
            graphic.KillTweens(complete);
    }

    /// <summary>The rectangle stays where it is on the screen.</summary>
    public static void SetPivot(RectTransform target, Vector2 pivot)
    {
        if (!target.Exists())
            return;
        var by = (pivot - target.Pivot) * target.Size;
        var place = target.ToWorld(new(by, 0));
        target.Pivot = pivot;
        target.Position = place;
    }

    /// <summary>For what is drawn in the world.</summary>
    public static void SetRenderOpacity(Transform transform, float opa)
    {
        foreach (var material in MaterialsBelow(transform))
        {
            Tween.KillAll(material);
            material.Color = material.Color.WithAlpha(opa);
        }
    }

    /// <inheritdoc cref="UIDOFade"/>
    public static Tween RenderDOFade(Transform transform, float opa, float dt, Ease ease = Ease.Unset)
    {
        Tween last = null;
        foreach (var material in MaterialsBelow(transform))
            last = material.FadeTo(opa, dt).SetEase(ease);
        return last;
    }

    static IEnumerable<Material> MaterialsBelow(Transform transform)
        => transform.GameObject.GetComponentsInChildren<Renderable>(true)
            .Where(drawn => drawn is not Graphic && drawn.Material.HasProperty(Tint))
            .Select(drawn => drawn.OwnMaterial());
}
