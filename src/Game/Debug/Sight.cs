using QTK;

/// <summary>What a player's eyes make of the interface at the moment. Robots play with these, so that they don't win what nobody could see.</summary>
public static class Sight
{
    /// <summary>Whatever is fainter, a player overlooks.</summary>
    const float Faint = 0.1f;
    /// <summary>How far a square's edge may stray from level or plumb, as a share of its length.</summary>
    const float Slant = 0.02f;
    /// <summary>In stage pixels.</summary>
    const float Smallest = 8;

    /// <summary>What is wrong with a board as a player sees it, a line for each kind: every cell should be drawn, upright and on the stage.</summary>
    public static List<string> FaultsOf(Plane board)
    {
        var cells = board.GridObject.FindAll(cell => cell is not null && !board.Hidden.Hides(cell));
        return [.. cells.Select(FaultOf).Where(static fault => fault is not null).GroupBy(static fault => fault)
            .Select(kind => $"UnseenBoard:{board.Stage()}   {kind.Count()} of {cells.Count} cells {kind.Key}")];
    }

    /// <summary>Whether something is drawn here, on this node or below it, that is strong enough to be noticed.</summary>
    public static bool Shows(GameObject node)
        => StrengthOf(node) >= Faint && node.GetComponentsInChildren<Graphic>().Any(static drawn => IsDrawn(drawn) && FacesPlayer(drawn));

    /// <summary>What the groups from a node upwards leave of its colours: 1 is all.</summary>
    public static float StrengthOf(GameObject node)
    {
        float strength = 1;
        for (var at = node.Transform; at is not null; at = at.Parent)
        {
            if (at.GameObject.GetComponent<CanvasGroup>() is not { Enabled: true } group)
                continue;
            strength *= group.Alpha;
            if (group.IgnoreParentGroups)
                break;
        }
        return strength;
    }

    static string FaultOf(GeneralLetter cell)
    {
        if (!IsDrawn(cell.BackImage))
            return "are not drawn";
        var (corner, along, up) = EdgesOf(cell.BackImage);
        if (along.Length() < Smallest || up.Length() < Smallest)
            return "are seen from their edge or too small";
        if (!IsUpright(along, up))
            return "are turned";
        var far = corner + along + up;
        return corner.X < 0 || corner.Y < 0 || far.X > Screen.Width || far.Y > Screen.Height ? "are off the stage" : null;
    }

    static bool IsDrawn(Graphic drawn) => drawn.IsActiveAndEnabled && drawn.Alpha * StrengthOf(drawn.GameObject) >= Faint;

    static bool FacesPlayer(Graphic drawn)
    {
        var (_, along, up) = EdgesOf(drawn);
        return MathF.Abs(along.X * up.Y - along.Y * up.X) > 1;
    }

    static bool IsUpright(Vector2 along, Vector2 up)
        => along.X > 0 && up.Y > 0 && MathF.Abs(along.Y) < Slant * along.X && MathF.Abs(up.X) < Slant * up.Y;

    /// <summary>A rectangle's lower left corner in stage pixels, and from there its lower and its left edge.</summary>
    static (Vector2 Corner, Vector2 Along, Vector2 Up) EdgesOf(Graphic drawn)
    {
        var rect = drawn.RectTransform.Rect;
        var corner = OnStage(drawn, rect.Min);
        return (corner, OnStage(drawn, new(rect.XMax, rect.YMin)) - corner, OnStage(drawn, new(rect.XMin, rect.YMax)) - corner);
    }

    static Vector2 OnStage(Graphic drawn, Vector2 place)
        => drawn.GetComponentInParent<Canvas>().RootCanvas.Camera.WorldToScreen(drawn.RectTransform.ToWorld(new(place, 0))).AsVector2();
}
