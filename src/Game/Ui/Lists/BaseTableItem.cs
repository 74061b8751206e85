namespace QTK;

/// <summary>A cell of a <see cref="BaseTableView"/>. It shows one row after another.</summary>
public abstract class BaseTableItem : BaseViewLogic
{
    [NotCopied] public TableCellData tableData;
    [NotCopied] public int idx;

    public Type type { get; set; }

    protected BaseTableItem() => isFullScene = false;

    public void setData(int idx, TableCellData data)
    {
        (tableData, this.idx) = (data, idx);
        RectTransform.SizeDelta = data.size;
        updateView(idx, data);
    }

    /// <summary>Shows a row.</summary>
    /// <param name="idx">Its place in the list.</param>
    public virtual void updateView(int idx, TableCellData data) { }
}
