/*
 * Builds the rows for all guests with a heading before each fifty, hands them to the table at
 * once, and then watches how many cells really exist. The layout made in OnStart and the index
 * worked out in OnClickGo must change together: the headings shift the guests, so guest 51 is at
 * row 50 + 1 + 1 = 52.
 */
using QTK;

/// <summary>A table of ten thousand guests, of whom only those in sight exist.</summary>
public sealed class GalleryTable : Component
{
    public const int Guests = 10000;
    const int GuestsUnderHeading = 50;

    public BaseTableView Table;
    public Text Alive;

    int alive;

    protected override void OnStart()
    {
        var rows = new List<TableCellData>();
        for (int i = 0; i < Guests; i++)
        {
            // A heading comes before the guests at i = 0, 50, 100 and so on, which makes 200
            // headings and 10200 rows in all.
            if (i % GuestsUnderHeading == 0)
                rows.Add(new GalleryRow { type = typeof(GalleryHeading), size = new(524, 62), title = $"Guests {i + 1} to {i + GuestsUnderHeading}" });
            rows.Add(new GalleryRow { type = typeof(GalleryRegular), size = new(524, 108), place = i + 1 });
        }
        Table.addItemType(typeof(GalleryRegular));
        Table.addItemType(typeof(GalleryHeading));
        Table.reloadData(rows, true);
    }

    protected override void OnFrame()
    {
        int now = Table.m_parentItem.ChildCount;
        // The text is built anew only when the count changes. As alive starts at 0, the label is
        // left alone until the first cell appears.
        if (now == alive)
            return;
        alive = now;
        Alive.Value = $"{now} cells for {Guests} guests";
    }

    /// <summary>Jumps to a guest.</summary>
    public void OnClickGo(int place) => Table.scrollToCellByIndex(place - 1 + (place - 1) / GuestsUnderHeading + 1, Vector2.Zero);
}
