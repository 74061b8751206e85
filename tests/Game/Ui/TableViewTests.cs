using QTK;

namespace Tests;

public sealed class TableViewTests : ViewWorld
{
    const string Screen = """
        <view class="BaseViewLogic">
          <scroll name="Table" class="BaseTableView" m_parentItem="Content" m_itemPrefab="TableLine" place="100 100 400 500">
            <column name="Content" style="list"/>
          </scroll>
        </view>
        """;

    readonly BaseViewLogic screen;
    readonly BaseTableView table;
    readonly ScrollView scroll;

    public TableViewTests()
        : base(("TableScreen", Screen), ("TableLine", """<box class="TableLine" style="card"/>"""), ("TableHead", """<box class="TableHead" style="card"/>"""))
    {
        screen = Manager.ShowView("TableScreen", null, ViewManager.ViewLayer.NORMAL, false).GetComponent<BaseViewLogic>();
        table = screen.GetComponentInChildren<BaseTableView>();
        scroll = table.GetComponent<ScrollView>();
        table.openViewLogic(screen);
        table.addItemType(typeof(TableLine));
        table.addItemType(typeof(TableHead));
    }

    static List<TableCellData> Rows(int count)
        => [.. Enumerable.Range(0, count).Select(i => new TableRow
        {
            Text = $"row {i}", type = i % 7 == 0 ? typeof(TableHead) : typeof(TableLine), size = new(400, i % 7 == 0 ? 40 : 90),
        })];

    /// <summary>Where each row begins, by the rule of <see cref="Rows"/>.</summary>
    static float StartOf(int row) => row / 7 * 580 + (row % 7 == 0 ? 0 : 40 + (row % 7 - 1) * 90);

    /// <summary>Every cell shows its own row in its place, and every row in the window has one.</summary>
    void Check(int rows)
    {
        var cells = table.getTableCellList<TableLine>();
        float top = scroll.Content.AnchoredPosition.Y;
        Assert.All(cells, cell =>
        {
            Assert.Equal($"{cell.idx} row {cell.idx}", cell.Shown);
            Assert.Equal((cell.idx % 7 == 0, true), (cell is TableHead, cell.GameObject.ActiveSelf));
            Assert.Equal(-StartOf(cell.idx), cell.RectTransform.AnchoredPosition.Y, 0.01f);
        });
        Assert.Equal(Enumerable.Range(cells[0].idx, cells.Count), cells.Select(cell => cell.idx));
        Assert.True(StartOf(cells[0].idx) <= MathF.Max(0, top) && (cells[^1].idx == rows - 1 || StartOf(cells[^1].idx + 1) > top + 500));
    }

    /// <summary>It may show another row before its clip would have ended.</summary>
    [Fact]
    public void A_cell_that_leaves_in_the_middle_of_a_clip_comes_back_upright()
    {
        table.reloadData(Rows(20), true);
        var cell = table.getTableCellList<TableLine>()[1];
        var clip = new AnimationClip("turn");
        clip.Add("", "turn").Add(0, 0f).Add(1, 90f);
        cell.GameObject.AddComponent<Animation>().AddClip(clip);
        cell.GetComponent<Animation>().Play();
        Frame.Run(0.5);
        Assert.NotEqual(0, cell.Transform.LocalEulerAngles.Z);
        table.reloadData(Rows(20), true);
        Assert.Equal(0, cell.Transform.LocalEulerAngles.Z);
    }

    [Fact]
    public void A_thousand_rows_of_two_kinds_share_a_few_cells()
    {
        table.reloadData(Rows(1000), true);
        Assert.Equal(Enumerable.Range(0, 7), table.getTableCellList<TableLine>().Select(cell => cell.idx));
        Frame.Tick();
        int most = 0;
        for (float way = 0; way < StartOf(1000); way += 77)
        {
            scroll.Content.AnchoredPosition = new(0, way);
            Frame.Tick();
            Check(1000);
            most = Math.Max(most, scroll.Content.ChildCount);
        }
        Assert.InRange(most, 8, 14);
        // A jump shows only where it ends.
        table.scrollToCellByIndex(500, Vector2.Zero);
        Frame.Tick();
        Check(1000);
        Assert.Equal(StartOf(500) - 250, scroll.Content.AnchoredPosition.Y, 0.5f);
        Assert.Equal(most, scroll.Content.ChildCount);
        Assert.Contains(null, table.getTableCellList<TableHead>());
        screen.CloseView(false);
        Frame.Tick();
        Assert.Null(GameObject.FindComponent<TableLine>());
    }

    [Theory]
    [InlineData(3, true, 3)]
    [InlineData(3, false, 3)]
    [InlineData(0, false, 0)]
    [InlineData(400, true, 8)]
    public void Other_rows_leave_no_old_cell(int count, bool isResetPos, int cells)
    {
        table.reloadData(Rows(400), true);
        table.scrollToCellByIndex(399, Vector2.Zero);
        Frame.Tick();
        table.reloadData(null, true);
        Check(400);
        table.reloadData(Rows(count), isResetPos);
        Frame.Run(0.5);
        Assert.Equal(cells, table.GetAllTableItemList().Count);
        Assert.Equal(cells, scroll.Content.GameObject.GetComponentsInChildren<TableLine>().Count);
        if (count > 0)
            Check(count);
        Assert.Equal(0, table.getScrollPosY(), 0.5f);
    }
}
