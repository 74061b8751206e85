using QTK;

/// <summary>A heading in the long table.</summary>
[PrefabPath("GalleryHeading")]
public sealed class GalleryHeading : BaseTableItem
{
    public Text Title;

    public override void updateView(int idx, TableCellData data) => Title.Value = ((GalleryRow)data).title;
}
