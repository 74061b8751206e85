namespace QTK;

/// <summary>A row of a <see cref="BaseTableView"/>. Every screen adds what its cells show.</summary>
public abstract class TableCellData
{
    /// <summary>For the screen's own use.</summary>
    public int idx { get; set; }
    /// <summary>The class of the cell that shows the row.</summary>
    public Type type { get; set; }
    public Vector2 size { get; set; }
}
