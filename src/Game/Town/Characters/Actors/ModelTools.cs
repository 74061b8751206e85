/// <summary>Sets the drawing order of whole models.</summary>
public static class ModelTools
{
    /// <summary>The order of a model within its actor: over its shadow, under its sparks.</summary>
    public const int ModelOrder = 5;

    /// <summary>Everything but particles.</summary>
    public static void SetModelSortingOrder(Transform node, int sortingOrder)
    {
        foreach (var drawn in node.GameObject.GetComponentsInChildren<Renderable>(true))
            if (drawn is not ParticleSystem)
                drawn.SortingOrder = sortingOrder;
    }

    public static void SetRenderOrder(Transform node, int order)
    {
        foreach (var drawn in node.GameObject.GetComponentsInChildren<Renderable>(true))
            drawn.SortingOrder = order;
    }
}
