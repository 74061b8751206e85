/// <summary>A page of the album.</summary>
public sealed class AlbumPage : Component, IListItem<AlbumCollectionVO[], AlbumCollectionLogic>
{
    public Transform Cells;
    public GameObject PhotoItem;

    public AlbumCollectionVO[] data { get; set; }
    public AlbumCollectionLogic parentLogic { get; set; }

    /// <summary>
    /// Reads data and parentLogic, so both must be set before.
    /// </summary>
    public void Init()
    {
        // Cells are added but never removed: a page with 9 cells that gets 4 entries shows the
        // first 4 and hides the other 5.
        while (Cells.ChildCount < data.Length)
            Instantiate(PhotoItem, Cells);
        for (int i = 0; i < Cells.ChildCount; i++)
        {
            Cells.GetChild(i).SetSelfActive(i < data.Length);
            if (i < data.Length)
                Cells.GetChild(i).GetComponent<PhotoItem>().UpdateData(parentLogic, data[i]);
        }
    }
}
