using QTK;

/// <summary>Where the camera rests when the player comes home: near somebody, and so that no icon lies over the next task's bubble.</summary>
static class RestingPlace
{
    /// <summary>What the main screen covers at its sides and at its top, in design units.</summary>
    const float SideColumns = 112, TopBar = 96;
    /// <summary>In world units. The height is enough for a person as well.</summary>
    const float BubbleWidth = 0.84f, Height = 1.3f;

    /// <returns>The person's own place when the bubble is too far away to be shown together.</returns>
    public static Vector3 Near(Vector3 person)
    {
        var slots = TownSlotManager.Instance;
        if (TownCamera.Current is not { m_camera: var camera } || slots.GetSlotMonoDataBySlotID(slots.GetToTaskSlotID()) is not { } slot)
            return person;
        float unit = 2 * camera.OrthographicSize / Screen.Height * Canvas.ScaleFactor;
        var free = Between(camera, unit, SideColumns * unit + BubbleWidth / 2);
        var bubble = (slot.ConverLocalToWold_CosplayImg() - person).AsVector2();
        var way = bubble - Vector2.Clamp(bubble, free.Min, free.Max);
        // Icons may touch the person, but not the bubble.
        return Between(camera, unit, BubbleViewLogic.SideIcons * unit).Contains(-way) ? person + new Vector3(way, 0) : person;
    }

    /// <summary>Where a foot may stand, from the middle of the view.</summary>
    static Rect Between(Camera camera, float unit, float sides)
    {
        var half = camera.OrthographicSize * new Vector2((float)Screen.Width / Screen.Height, 1);
        return Rect.Between(new(sides - half.X, BubbleViewLogic.PlayRow * unit - half.Y), new(half.X - sides, half.Y - TopBar * unit - Height));
    }
}
