using QTK;

/// <summary>A row of the gallery's long table: a guest, or a heading when there is a title.</summary>
public sealed class GalleryRow : TableCellData
{
    public int place;
    public string title;
}
