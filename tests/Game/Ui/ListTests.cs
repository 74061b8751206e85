/*
 * Scrolls and refills lists, grids and an album, and checks which cells exist, which numbers they
 * carry and where they lie. The constructor shows one screen with all of them and ticks once; each
 * test picks its list by name with On. Cells are 100 by 100, and the expected indices follow from
 * that size, the spacing and the height or width of the view. Shown reads the numbers back from
 * the cells under a list's Content.
 */
using QTK;

namespace Tests;

public sealed class ListTests : ViewWorld
{
    const string Screen = """
        <view class="BaseViewLogic">
          <scroll name="Short" class="ListView" prefabItem="Cell" place="0 0 100 250"><column name="Content" style="list" spacing="20"/></scroll>
          <scroll name="Pooled" class="ExtendTableViewLogic" prefabItem="Cell" place="0 300 100 250"><column name="Content" style="list"/></scroll>
          <scroll name="Grid" class="CircularListView" prefabItem="Cell" m_RowOrColumn="3" m_Spacing="10" place="200 0 320 250"><node name="Content" place="0 0 320 100"/></scroll>
          <scroll name="Free" class="UICircularScrollView" m_CellGameObject="Cell" place="200 300 320 100" horizontal="true" vertical="false"
                  m_PointingFirstArrow="First" m_PointingEndArrow="End"><node name="Content" place="0 0 320 100"/></scroll>
          <image name="First"/><image name="End"/>
          <scroll name="Album" place="200 500 200 200" horizontal="true" vertical="false">
            <grid name="Content" place="0 0 200 200" pivot="0 0.5" cellSize="100 100" constraint="Rows" constraintCount="2" downFirst="true"><box class="ListCell" style="card"/></grid>
          </scroll>
        </view>
        """;

    readonly Transform screen;

    public ListTests() : base(("ListScreen", Screen), ("Cell", """<box class="ListCell" style="card" size="100 100"/>"""))
    {
        screen = Manager.ShowView("ListScreen", null, ViewManager.ViewLayer.NORMAL, false).Transform;
        Frame.Tick();
    }

    T On<T>(string name) where T : class => screen.Find(name).GetComponent<T>();

    static List<int> Numbers(int count, int from = 0) => [.. Enumerable.Range(from, count)];

    static IEnumerable<int> Shown(Transform list) => list.Find("Content").GameObject.GetComponentsInChildren<ListCell>().Select(cell => cell.data);

    [Fact]
    public void A_short_list_keeps_its_cells_and_drops_what_is_too_much()
    {
        foreach (var (list, isPooled) in new (GroupedList, bool)[] { (On<ListView>("Short"), false), (On<ExtendTableViewLogic>("Pooled"), true) })
        {
            list.UpdateList(Numbers(5), "parent");
            // Copied, because the next update changes the list's own items.
            var cells = list.items.ToList();
            list.UpdateList(Numbers(2, 10), "parent");
            Frame.Tick();
            Assert.Equal([10, 11], Shown(list.Transform));
            // Cell 1 is used again for the new number at index 1. Cell 4 is too much: the plain
            // list destroys it, the pooled one keeps it. Index 2 lies past the two items and gives
            // null.
            Assert.Equal((cells[1], 2, isPooled, null), (list.GetItem(1), list.ItemCount, cells[4].Exists(), list.GetItem(2)));
            list.NewElementOnTop = true;
            list.AddItem(-1).GetComponent<ListCell>().data = 99;
            list.AddItem(10).GetComponent<ListCell>().data = 77;
            // With NewElementOnTop, index -1 goes to the top and 10, past the end, to the bottom.
            // Of the four items, removing index 0 works and leaves indices 0 to 2, so index 3 is
            // refused.
            Assert.Equal([99, 10, 11, 77], Shown(list.Transform));
            Assert.Equal((true, false), (list.RemoveItem(0), list.RemoveItem(3)));
            Assert.Equal(3, list.RemoveAllItems());
        }
    }

    /// <summary>
    /// Cells start every 120 (100 and a spacing of 20) in a view of 250. At 119 the view spans 119
    /// to 369: cell 0 ended at 100 and cell 3 starts at 360, so 1 to 3 are seen. At 90 cell 0 still
    /// shows. Far past the end only the last index is given.
    /// </summary>
    [Theory]
    [InlineData(0, "0, 2")]
    [InlineData(119, "1, 3")]
    [InlineData(90, "0, 2")]
    [InlineData(5000, "9")]
    public void The_cells_in_sight_are_known(float way, string seen)
    {
        var list = On<ListView>("Short");
        list.UpdateList(Numbers(10), "parent");
        list._content.RectTransform.AnchoredPosition = new(0, way);
        Assert.Equal(seen, string.Join(", ", list.getScreenFirstAndLastIndex()));
    }

    [Fact]
    public void A_grid_has_cells_only_in_sight()
    {
        var grid = On<CircularListView>("Grid");
        grid.UpdateList(Numbers(100), "parent");
        var content = grid.scrollRect.Content;
        // A hundred cells at three a row need 34 rows, each 100 high with a gap of 10.
        Assert.Equal((320, 34 * 110), (content.Width, content.Height));
        for (int way = 0; way <= 34 * 110 - 250; way += 35)
        {
            content.AnchoredPosition = new(0, way);
            Frame.Tick();
            // Counts rows that touch the view. At 105 row 0 has ended at 100, so the first is row
            // 1, cell 3; the lower edge at 355 lies in row 3, whose last cell is 11.
            int first = Math.Max(0, (int)MathF.Ceiling((way - 100) / 110f)) * 3;
            int last = Math.Min(99, (way + 250) / 110 * 3 + 2);
            Assert.Equal($"{way}: " + string.Join(" ", Numbers(last - first + 1, first)), $"{way}: " + string.Join(" ", Shown(grid.Transform).Order()));
        }
        // Three or four rows are enough after the whole way down, so cells must have been used
        // again.
        Assert.InRange(content.ChildCount, 9, 12);
        grid.UpdateList(Numbers(4, 50), "parent");
        // Four cells need two rows, 220 high, so the content takes the view's 250 and goes back to
        // the top.
        Assert.Equal(((float)250, 0f), (content.Height, content.AnchoredPosition.Y));
        Assert.Equal([50, 51, 52, 53], Shown(grid.Transform).Order());
    }

    [Fact]
    public void A_free_grid_is_filled_by_a_callback_and_points_to_the_rest()
    {
        var free = On<UICircularScrollView>("Free");
        // Ten times the index shows that the number came from this callback.
        free.Init((cell, index) => cell.GetComponent<ListCell>().data = index * 10);
        free.ShowList(20);
        var kept = free.GetItemList.Find(cell => cell.Name == "1");
        Assert.Equal((0, 3), (free.m_MinIndex, free.m_MaxIndex));
        Assert.Equal((false, true), Arrows());
        free.m_ScrollRect.HorizontalPosition = 1;
        Frame.Tick();
        // Twenty cells are 2000 wide and the view 320, so the end shows 1680 to 2000, which is
        // cells 16 to 19.
        Assert.Equal([160, 170, 180, 190], Shown(free.Transform).Order());
        Assert.Equal((true, false), Arrows());
        free.ShowList(2);
        Assert.Equal([0, 10], Shown(free.Transform).Order());
        Assert.Equal((false, false), Arrows());
        free.ShowList(0);
        Assert.Equal(-1, free.m_MaxIndex);
        Assert.Empty(Shown(free.Transform));

        (bool, bool) Arrows() => (screen.Find("First").GameObject.ActiveSelf, screen.Find("End").GameObject.ActiveSelf);
    }

    [Fact]
    public void An_album_moves_its_pages_round()
    {
        var content = screen.Find("Album/Content") as RectTransform;
        var album = new ScrollViewHorizontal();
        // Eleven cards in two rows fill six columns of 100; the last column holds card 10 alone.
        album.Init(content, 6, 11, (index, item) => item.GetComponent<ListCell>().data = index);
        Assert.Equal(600, content.Width);
        int firstColumn = 0;
        album.rollingAction += column => firstColumn = column;
        foreach (int way in new[] { 0, 60, 130, 230, 395, 400, 310, 205, 90, 0 })
        {
            content.AnchoredPosition = new(-way, 0);
            Frame.Tick();
            var cells = content.GameObject.GetComponentsInChildren<ListCell>();
            Assert.Equal(firstColumn, (cells.Min(static cell => cell.data) + 1) / 2);
            // At 130 the view reaches from column 1 to column 3, so cards 2 to 7 must be there,
            // those of column 3 centred at 350. Min keeps the missing twelfth card out. The ways
            // go there and back, so cells must move round in both directions.
            for (int column = way / 100; column <= Math.Min(5, (way + 199) / 100); column++)
                for (int i = column * 2; i < Math.Min(11, column * 2 + 2); i++)
                    Assert.Contains(cells, cell => cell.data == i && MathF.Abs(cell.RectTransform.LocalPosition.X - column * 100 - 50) < 0.5f);
        }
        album.UpdateMaxCount(6, 3);
        Frame.Tick();
        Assert.Equal([0, 1, 2], Shown(screen.Find("Album")).Order());
    }
}
