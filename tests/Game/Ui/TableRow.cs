using QTK;

/// <summary>A row of a test's table, and its two kinds of cells.</summary>
public sealed class TableRow : TableCellData
{
    public string Text;
}

[PrefabPath("TableLine")]
public class TableLine : BaseTableItem
{
    public string Shown;
    public override void updateView(int idx, TableCellData data) => Shown = $"{idx} {((TableRow)data).Text}";
}

[PrefabPath("TableHead")]
public sealed class TableHead : TableLine;
