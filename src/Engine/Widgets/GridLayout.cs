/*
 * Places children in cells of one size, whatever size they would like themselves. Wishes turns the
 * child count into cells along an axis and those into a length; Arrange works out the same
 * division again from the actual size and puts each child in its cell. A flexible grid takes its
 * column count from the current width, so the width must be settled before the height is asked for
 * or rows are placed.
 */
using System.Numerics;

namespace Engine;

/// <summary>What a grid holds on to: as many as fit, a number of columns or a number of rows.</summary>
public enum GridConstraint { Flexible, Columns, Rows }

/// <summary>Children of one size in rows and columns, from the upper left.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize = new(100);
    public Vector2 Spacing;
    public GridConstraint Constraint;
    public int ConstraintCount = 2;
    /// <summary>Fills column after column instead of row after row.</summary>
    public bool DownFirst;

    internal override bool Sizes(int axis) => true;

    internal override (float Min, float Preferred, float Flexible) Wishes(int axis)
    {
        var children = TakeChildren();
        int count = children.Count;
        Borrowed<RectTransform>.Return(children);
        // Cells along this axis. A flexible grid prefers a near square: 10 children wish for 4
        // columns, but accept a width of one.
        int across = Constraint switch
        {
            GridConstraint.Columns => axis == 0 ? Math.Min(count, Lines) : Rounds(count, Lines),
            GridConstraint.Rows => axis == 1 ? Math.Min(count, Lines) : Rounds(count, Lines),
            _ => axis == 0 ? (int)MathF.Ceiling(MathF.Sqrt(count)) : Rounds(count, Fitting(0)),
        };
        float wish = Span(across, axis) + PaddingAlong(axis);
        float least = Constraint == GridConstraint.Flexible && axis == 0 ? Span(Math.Min(1, count), axis) + PaddingAlong(axis) : wish;
        return (least, wish, 0);
    }

    internal override void Arrange(int axis)
    {
        var children = TakeChildren();
        int count = children.Count;
        int columns = Constraint switch
        {
            GridConstraint.Columns => Lines,
            GridConstraint.Rows => Math.Max(1, Rounds(count, Lines)),
            _ => Fitting(0),
        };
        // At least 1, as an empty grid would otherwise make the division by "first" below fail.
        int rows = Constraint switch
        {
            GridConstraint.Columns => Math.Max(1, Rounds(count, Lines)),
            GridConstraint.Rows => Lines,
            _ => Fitting(1),
        };
        int first = DownFirst ? rows : columns;
        // True for the axis across the filling direction. Row by row with 3 columns, 7 children
        // use 3 columns and 3 rows, and child 5 lands in column 2, row 1.
        int used = axis == 0 == DownFirst ? Rounds(count, first) : Math.Min(count, first);
        float free = RectTransform.Size[axis] - PaddingAlong(axis) - Span(used, axis);
        float start = PaddingBefore(axis) + free * AlignmentAlong(axis);
        for (int i = 0; i < count; i++)
        {
            int line = axis == 0 == DownFirst ? i / first : i % first;
            Put(children[i], axis, start + line * (CellSize[axis] + Spacing[axis]), CellSize[axis]);
        }
        Borrowed<RectTransform>.Return(children);
    }

    int Lines => Math.Max(1, ConstraintCount);

    /// <summary>How many cells fit along an axis; at least one.</summary>
    int Fitting(int axis)
    {
        float step = CellSize[axis] + Spacing[axis];
        // The last cell needs no spacing after it, so one is added: 320 wide with cells of 100 and
        // spacing 10 gives 330 / 110 = 3. The small extra keeps float error from losing that cell.
        return step <= 0 ? int.MaxValue : Math.Max(1, (int)((RectTransform.Size[axis] - PaddingAlong(axis) + Spacing[axis] + 0.001f) / step));
    }

    /// <summary>
    /// Division rounded up; long, because Fitting can give int.MaxValue.
    /// </summary>
    static int Rounds(int count, int each) => (int)(((long)count + each - 1) / each);

    float Span(int cells, int axis) => cells <= 0 ? 0 : cells * (CellSize[axis] + Spacing[axis]) - Spacing[axis];

    internal override void Note(ref LayoutState state)
    {
        base.Note(ref state);
        state.Add(CellSize);
        state.Add(Spacing);
        state.Add((int)Constraint * 2 + (DownFirst ? 1 : 0));
        state.Add(ConstraintCount);
    }
}
