/// <summary>A page of the recipe book.</summary>
public sealed class CookBookPageItemLogic : Component, IListItem<List<CookBookVO>, CookBookViewLogic>
{
    const int Columns = 3;
    const float WaveStep = 0.06f;

    public GameObject CookBookItemGo;

    readonly List<CookBookItemLogic> m_ItemLogic = [];

    public List<CookBookVO> data { get; set; }
    public CookBookViewLogic parentLogic { get; set; }

    /// <summary>When the book opens, the dishes come in a wave from the upper left.</summary>
    public void Init()
    {
        // The delay is read and then zeroed on the shared book, so only the first page set up
        // after opening gets it. Later pages find 0, skip the wave below and rely on Show alone.
        float wait = parentLogic.ShowListDelay;
        parentLogic.ShowListDelay = 0;
        while (m_ItemLogic.Count < data.Count)
            m_ItemLogic.Add(parentLogic.CloneGamemObject(CookBookItemGo, Transform, default).GetComponent<CookBookItemLogic>());
        // The loop runs over the cells, not the dishes, because cells are kept between calls. With
        // 9 cells and 4 dishes, cells 4 to 8 are switched off.
        for (int i = 0; i < m_ItemLogic.Count; i++)
        {
            var cell = m_ItemLogic[i];
            cell.SetSelfActive(i < data.Count);
            if (i >= data.Count)
                continue;
            cell.GameObject.Name = $"Recipe{data[i].CookBookId}";
            cell.Show(data[i], parentLogic);
        }
        if (wait > 0)
            ShowPageItem(wait);
    }

    public void ShowPageItem(float wait = 0) => Wave((cell, delay) => cell.ShowItem(wait + delay));
    public void HidePageItem() => Wave(static (cell, delay) => cell.HideItem(delay));

    void Wave(Action<CookBookItemLogic, float> move)
    {
        // Cells on one diagonal move together: index 5 is row 1, column 2, so it waits 3 * 0.06 =
        // 0.18 seconds.
        for (int i = 0; i < data.Count; i++)
            move(m_ItemLogic[i], WaveStep * (i / Columns + i % Columns));
    }
}
