/*
 * Checks rows, columns, grids, size fitters and aspect fitters by comparing where the children of
 * a panel end up. Each test fills the 400 by 300 panel made in the constructor, lets the layout
 * run, and reads the result through Places as one text. Mostly a frame does the layout, but two
 * tests need it finished within a call: Layout.RebuildNow, and setting the position of a
 * ScrollView. Letters stands in for text whose height depends on its width.
 */
namespace Tests;

public class WidgetLayoutTests : WidgetWorld
{
    readonly RectTransform panel;

    public WidgetLayoutTests() => panel = Box("Panel", 0, 0, 400, 300);

    /// <summary>Each active child's left, top, width and height in its parent.</summary>
    static string Places(RectTransform of)
    {
        // Local positions are those of pivots, with y going up, while the result counts from the
        // parent's top left corner. A 50 by 20 child with its centre at -170,140 in the panel
        // gives -170 - 25 + 200 = 5 and 150 - 140 - 10 = 0.
        var places = new List<string>();
        for (int i = 0; i < of.ChildCount; i++)
            if (of.GetChild(i) is RectTransform { GameObject.ActiveSelf: true } c)
                places.Add(FormattableString.Invariant($"{c.LocalPosition.X + c.Rect.XMin - of.Rect.XMin:0.#},{of.Rect.YMax - c.LocalPosition.Y - c.Rect.YMax:0.#},{c.Width:0.#},{c.Height:0.#}"));
        return string.Join(" ", places);
    }

    [Fact]
    public void Rows_and_columns_line_up_active_children()
    {
        Box("A", 0, 0, 50, 20, panel);
        // A pivot in the corner must not show in the result: the row places rectangles, not
        // pivots.
        Box("B", 0, 0, 70, 30, panel).Pivot = new(0, 1);
        Box("C", 0, 0, 80, 40, panel);
        var row = panel.GameObject.AddComponent<RowLayout>();
        (row.Spacing, row.PaddingLeft) = (10, 5);
        Frame.Tick();
        // 5 of padding, then 5 + 50 + 10 = 65, then 65 + 70 + 10 = 145.
        Assert.Equal("5,0,50,20 65,0,70,30 145,0,80,40", Places(panel));

        panel.GetChild(1).GameObject.SetActive(false);
        (row.Spacing, row.ChildAlignment) = (-20, TextAlign.MiddleCenter);
        Frame.Tick();
        // The two active children take 50 - 20 + 80 = 110 of the 395 units beside the padding.
        // Half the rest is 142.5, and the padding makes it 147.5. The negative spacing lets the
        // second start 20 units before the first ends.
        Assert.Equal("147.5,140,50,20 177.5,130,80,40", Places(panel));

        row.Reverse = true;
        (row.ChildExpandWidth, row.ChildControlWidth, row.ChildControlHeight, row.ChildExpandHeight, row.Spacing) = (true, true, true, true, 5);
        Frame.Tick();
        // Both share 395 - 5 = 390, so each is 195 wide. Places goes by child order, so the first
        // child comes first in the text though it now stands on the right.
        Assert.Equal("205,0,195,300 5,0,195,300", Places(panel));

        row.Enabled = false;
        panel.GetChild(0).GameObject.SetActive(false);
        Frame.Tick();
        // A switched off row leaves the remaining child where it was instead of closing the gap.
        Assert.Equal("5,0,195,300", Places(panel));

        EngineObject.DestroyNow(row);
        panel.GetChild(0).GameObject.SetActive(true);
        panel.GameObject.AddComponent<ColumnLayout>().PaddingTop = 7;
        Frame.Tick();
        // The column doesn't control sizes, so both keep the 195 by 300 that the row gave them.
        Assert.Equal("0,7,195,300 0,307,195,300", Places(panel));
    }

    /// <summary>
    /// Flexible ignores the count and fills the width. With rows, five cells in 2 rows need 3
    /// columns, and DownFirst changes the order of filling, not the shape.
    /// </summary>
    [Theory]
    [InlineData(GridConstraint.Flexible, 2, false, "0,0,90,40 100,0,90,40 200,0,90,40 300,0,90,40 0,50,90,40")]
    [InlineData(GridConstraint.Columns, 2, false, "0,0,90,40 100,0,90,40 0,50,90,40 100,50,90,40 0,100,90,40")]
    [InlineData(GridConstraint.Rows, 2, false, "0,0,90,40 100,0,90,40 200,0,90,40 0,50,90,40 100,50,90,40")]
    [InlineData(GridConstraint.Rows, 2, true, "0,0,90,40 0,50,90,40 100,0,90,40 100,50,90,40 200,0,90,40")]
    public void Grids_keep_to_their_constraint(GridConstraint constraint, int count, bool downFirst, string places)
    {
        for (int i = 0; i < 5; i++)
            Box("Cell", 0, 0, 10, 10, panel);
        var grid = panel.GameObject.AddComponent<GridLayout>();
        (grid.CellSize, grid.Spacing) = (new(90, 40), new(10));
        (grid.Constraint, grid.ConstraintCount, grid.DownFirst) = (constraint, count, downFirst);
        // Exactly four cells and three gaps: 4 * 90 + 3 * 10 = 390. A fourth cell that just fits
        // must not go to the next row.
        panel.SizeDelta = new(390, 300);
        Frame.Tick();
        Assert.Equal(places, Places(panel));
    }

    /// <summary>Letters of 10 by 20 that go on in the next line.</summary>
    sealed class Letters : Graphic, IFlowing
    {
        public int Count;
        public override Vector2 PreferredSize => new(Count * 10, 20);
        /// <summary>
        /// Sixty letters at a width of 400 need 600 / 400 = 1.5, so 2 lines and a height of 40. The
        /// lower bound of 10 avoids dividing by zero before a width has been given.
        /// </summary>
        public float PreferredHeight => MathF.Ceiling(Count * 10 / MathF.Max(10, RectTransform.Width)) * 20;
        protected internal override void Paint(Painter painter) { }
    }

    static Letters Write(RectTransform on, int count)
    {
        var o = new GameObject("Letters", true);
        o.Transform.SetParent(on, false);
        var letters = o.AddComponent<Letters>();
        letters.Count = count;
        return letters;
    }

    [Fact]
    public void Sizes_follow_the_content_through_all_levels_in_the_same_call()
    {
        panel.Pivot = new(0.5f, 1);
        var column = panel.GameObject.AddComponent<ColumnLayout>();
        (column.ChildControlWidth, column.ChildControlHeight, column.ChildExpandWidth, column.Spacing) = (true, true, true, 5);
        panel.GameObject.AddComponent<SizeFitter>().Vertical = Fit.Preferred;
        var text = Write(panel, 60);
        var line = Box("Line", 0, 0, 10, 10, panel);
        line.GameObject.AddComponent<RowLayout>().ChildControlWidth = true;
        line.GetComponent<RowLayout>().Padding = 3;
        Write(line, 8).RectTransform.SizeDelta = new(0, 30);
        // No frame runs here. Widths have to be settled from the top down before the letters know
        // their height, and heights then add up from the bottom.
        Layout.RebuildNow(panel);
        Assert.Equal("0,0,400,40 0,45,400,36", Places(panel));
        Assert.Equal("3,3,80,30", Places(line));
        // 40 for the letters, 5 between, and 3 + 30 + 3 = 36 for the line.
        Assert.Equal(81, panel.Height);

        // A plain field that notifies nobody: the layout finds the new height of 3 lines, 60, in
        // the next frame.
        text.Count = 90;
        // The preferred height of 50 wins over the 36 that the row on the same object asks for.
        line.GameObject.AddComponent<LayoutElement>().Preferred = new(-1, 50);
        Frame.Tick();
        Assert.Equal("0,0,400,60 0,65,400,50", Places(panel));
        Assert.Equal(115, panel.Height);
    }

    [Fact]
    public void A_list_can_be_scrolled_to_its_end_in_the_call_that_fills_it()
    {
        panel.GameObject.AddComponent<RectMask>();
        var content = Box("Content", 0, 0, 400, 10, panel);
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        content.GameObject.AddComponent<ColumnLayout>();
        content.GameObject.AddComponent<SizeFitter>().Vertical = Fit.Preferred;
        var view = panel.GameObject.AddComponent<ScrollView>();
        view.Content = content;
        Frame.Tick();
        for (int i = 0; i < 10; i++)
            Box("Row", 0, 0, 400, 100, content);
        // No frame has passed since the rows were added, so the view has to lay out its content
        // first. With the old height of 10 there would be nothing to scroll; with 10 * 100 it is
        // 1000 - 300 = 700.
        view.VerticalPosition = 0;
        Assert.Equal(700, content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void Proportions_are_kept_inside_the_parent_or_over_it()
    {
        var picture = Box("Picture", 30, 30, 10, 10, panel);
        var fitter = picture.GameObject.AddComponent<AspectFitter>();
        (fitter.Mode, fitter.Ratio) = (AspectMode.FitInParent, 2);
        Frame.Tick();
        // At a ratio of 2 the full width of 400 takes a height of 200, which leaves 50 above and
        // below.
        Assert.Equal("0,50,400,200", Places(panel));
        fitter.Mode = AspectMode.CoverParent;
        Frame.Tick();
        // Covering goes by the height: 300 * 2 = 600 wide, 100 too many on each side.
        Assert.Equal("-100,0,600,300", Places(panel));
        fitter.Mode = AspectMode.HeightControlsWidth;
        picture.SizeDelta = new(5, 40);
        Frame.Tick();
        // The width of 5 is overruled by 40 * 2 = 80. The picture stays centred, where the earlier
        // modes had put it.
        Assert.Equal("160,130,80,40", Places(panel));
    }
}
