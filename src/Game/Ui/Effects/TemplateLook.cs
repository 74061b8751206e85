/*
 * Restore takes away components that the template's root lacks, then RestoreParts walks both trees
 * side by side and copies placement, colour, opacity and child activity from the template to the
 * copy.
 */
using QTK;

/// <summary>Puts a copy back to how its template looks: what was moved, faded, hidden or added meanwhile is forgotten.</summary>
static class TemplateLook
{
    public static void Restore(GameObject copy, GameObject template)
    {
        var parts = new List<Component>();
        copy.GetComponents(parts);
        // Helpers and groups stay although the template has none; such a group goes back to an
        // opacity of 1 below.
        foreach (var part in parts)
            if (part is not (ParticlePlayHelper or CanvasGroup) && template.GetComponent(part.GetType()) is null)
                EngineObject.Destroy(part);
        RestoreParts(copy, template);
    }

    static void RestoreParts(GameObject copy, GameObject template)
    {
        copy.Transform.MatchLocal(template.Transform);
        if (copy.GetComponent<Graphic>() is { } graphic && template.GetComponent<Graphic>() is { } drawn)
            graphic.Color = drawn.Color;
        if (copy.GetComponent<CanvasGroup>() is { } group)
            group.Alpha = template.GetComponent<CanvasGroup>()?.Alpha ?? 1;
        // Children are paired by their order, so those beyond the shorter side keep their state.
        for (int i = 0; i < Math.Min(copy.Transform.ChildCount, template.Transform.ChildCount); i++)
        {
            var (child, original) = (copy.Transform.GetChild(i).GameObject, template.Transform.GetChild(i).GameObject);
            child.SetActive(original.ActiveSelf);
            RestoreParts(child, original);
        }
    }
}
