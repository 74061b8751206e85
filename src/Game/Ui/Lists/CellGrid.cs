/// <summary>
/// Where the equal cells of a list lie, counted from the upper left corner of its content: a list that scrolls down is filled row after row,
/// one that scrolls sideways column after column.
/// </summary>
/// <param name="Lines">The columns of a vertical list, the rows of a horizontal one.</param>
readonly record struct CellGrid(bool IsVertical, int Lines, float Spacing, Vector2 Cell)
{
    static readonly Vector2 upperLeft = new(0, 1);

    int Axis => IsVertical ? 1 : 0;

    internal Vector3 PlaceOf(int index)
    {
        var (along, across) = (index / Lines, index % Lines);
        var (column, row) = IsVertical ? (across, along) : (along, across);
        return new(column * (Cell.X + Spacing), -row * (Cell.Y + Spacing), 0);
    }

    internal bool IsInSight(Vector3 place, RectTransform content, Vector2 window)
    {
        var at = content.AnchoredPosition + new Vector2(place.X, place.Y);
        return IsVertical ? at.Y <= Cell.Y && at.Y >= -window.Y : at.X >= -Cell.X && at.X <= window.X;
    }

    /// <summary>Makes a content as long as its cells need, and at least as long as the window.</summary>
    internal void Fit(RectTransform content, int count, Vector2 window)
        => content.SetSize(Axis, MathF.Max(window[Axis], (count + Lines - 1) / Lines * (Cell[Axis] + Spacing)));

    internal void ScrollToStart(ScrollView list)
    {
        var at = list.Content.AnchoredPosition;
        at[Axis] = 0;
        list.Content.AnchoredPosition = at;
        list.StopMovement();
    }

    /// <summary>Lets a content grow away from the upper left corner, where it lies.</summary>
    internal void Pin(RectTransform content)
    {
        Free(content);
        var size = content.Size;
        var corner = content.LocalPosition + new Vector3(content.Rect.XMin, content.Rect.YMax, 0);
        content.Pivot = upperLeft;
        if (content.AnchorMin[Axis] != Axis || content.AnchorMax[Axis] != Axis)
            (content.AnchorMin, content.AnchorMax) = IsVertical ? (upperLeft, Vector2.One) : (Vector2.Zero, upperLeft);
        content.SetSize(size);
        content.LocalPosition = corner;
    }

    /// <summary>Switches off what else would line up the cells.</summary>
    internal static void Free(RectTransform content)
    {
        var parts = Borrowed<LayoutPart>.Take();
        content.GameObject.GetComponents(parts);
        foreach (var part in parts)
            part.Enabled = false;
        Borrowed<LayoutPart>.Return(parts);
    }

    /// <summary>Hangs a cell in its place by its upper left corner.</summary>
    internal static void Put(RectTransform cell, Vector3 place)
    {
        if (cell.Pivot != upperLeft || cell.AnchorMin != upperLeft || cell.AnchorMax != upperLeft)
        {
            var size = cell.Size;
            (cell.Pivot, cell.AnchorMin, cell.AnchorMax) = (upperLeft, upperLeft, upperLeft);
            cell.SizeDelta = size;
        }
        cell.AnchoredPosition3D = place;
    }
}
