using QTK;

namespace Tests;

public sealed class PagerTests : ViewWorld
{
    const string Screen = """
        <view class="BaseViewLogic">
          <scroll name="Outer" place="100 100 400 600">
            <column name="Content" style="list">
              <scroll class="NestPageListView" size="400 300" horizontal="true" vertical="false" m_CellGameObject="Page" m_isNestPageView="true"
                      m_SelectIcon="page_dot_on" m_NormalIcon="page_dot" m_IsOpenNavIcon="true" m_Spacing="20" m_PointParent="Dots">
                <node name="Content" place="0 0 400 300"/>
                <node name="Dots" place="200 280 0 0"/>
              </scroll>
              <box style="card" size="400 900"/>
            </column>
          </scroll>
          <scroll name="Strip" class="SliderControl" place="100 750 300 100" horizontal="true" vertical="false" horizontalBar="Bar" scrollbar="Bar" scrollRect="." toggleGroup="Toggles" togglePrefab="Toggle">
            <box name="Content" style="card" place="0 0 900 100" pivot="0 0.5"/>
          </scroll>
          <node name="Bar" place="0 900 300 20"><ScrollBar/></node>
          <node name="Toggles" place="0 950 300 20"><ToggleGroup/><toggle name="Toggle" size="20 20" group=".."/></node>
        </view>
        """;

    readonly NestPageListView pager;
    readonly List<int> reported = [];

    public PagerTests() : base(("PagerScreen", Screen), ("Page", """<box class="ListCell" style="card" size="400 300"/>"""))
    {
        pager = Manager.ShowView("PagerScreen", null, ViewManager.ViewLayer.NORMAL, false).GetComponentInChildren<NestPageListView>();
        pager.SetOnClickCallBack(reported.Add);
        Frame.Tick();
        pager.UpdateList(Enumerable.Range(0, 5).ToList(), "parent", -1);
        Frame.Tick();
    }

    /// <summary>A drag on the pager that ends at rest, and time to glide.</summary>
    static void Drag(float x, float y)
    {
        Vector2 from = new(300, Engine.Screen.Height - 250);
        Input.Press(from);
        Frame.Tick();
        for (int i = 1; i <= 5; i++)
        {
            Input.MoveTo(from + new Vector2(x, -y) * i / 5);
            Frame.Tick();
        }
        Frame.Run(0.1);
        Input.Release(from + new Vector2(x, -y));
        Frame.Run(1);
    }

    /// <summary>The page whose cell fills the window.</summary>
    string Seen => pager.GetItemList.Find(cell => cell.ActiveSelf
        && MathF.Abs(cell.RectTransform.AnchoredPosition.X + pager.m_ScrollRect.Content.AnchoredPosition.X) < 0.5f)?.Name;

    [Fact]
    public void Any_drag_turns_one_page()
    {
        foreach (var (x, page) in new[] { (-30, 1), (-390, 2), (25, 1), (200, 0), (90, 0), (-20, 1) })
        {
            Drag(x, 2);
            Assert.Equal(($"{page}", page), (Seen, pager.GetCurPageIndex()));
            Assert.Equal(page, pager.m_PointParent.GameObject.GetComponentsInChildren<Image>().FindIndex(dot => dot.Sprite.Name == "page_dot_on"));
        }
        Assert.Equal([1, 2, 3, 2, 1, 2], reported);
    }

    /// <summary>A trackpad tells one swipe in many steps, of which some are longer than a notch.</summary>
    [Fact]
    public void Every_notch_of_the_wheel_turns_a_page_and_every_swipe_on_a_trackpad()
    {
        Input.MoveTo(new(300, Engine.Screen.Height - 250));
        foreach (var (steps, page) in new (float[], int)[] { ([0.1f, 0.6f, 1, 1.4f, 1, 0.3f, 0.1f], 1), ([1, 1], 3), ([-0.2f, -2, -0.2f], 2) })
        {
            foreach (float step in steps)
            {
                Input.Turn(new(step, 0));
                Frame.Run(0.05);
            }
            Frame.Run(1);
            Assert.Equal($"{page}", Seen);
        }
    }

    [Fact]
    public void A_drag_up_or_down_is_for_the_list_around_it()
    {
        var outer = GameObject.Find("Canvas").Transform.FindChildRecursion("Outer").GetComponent<ScrollView>();
        Drag(12, -120);
        Assert.Equal("0", Seen);
        Assert.InRange(outer.Content.AnchoredPosition.Y, 90, 120);
        float before = outer.Content.AnchoredPosition.Y;
        Drag(-60, 14);
        Assert.Equal("1", Seen);
        Assert.Equal(before, outer.Content.AnchoredPosition.Y, 0.5f);
    }

    [Fact]
    public void Pages_can_be_turned_by_code_and_opened_anywhere()
    {
        pager.FlipPageLeftRight(true);
        pager.FlipPageLeftRight(false, 10);
        Frame.Run(1);
        Assert.Equal("4", Seen);
        pager.FlipPageLeftRight(true);
        Frame.Tick();
        Assert.Null(Seen);
        Frame.Run(1);
        Assert.Equal("3", Seen);
        pager.UpdateList([7, 8, 9], "parent", 2);
        Assert.Equal(("2", 9), (Seen, pager.GetItemList.Find(cell => cell.Name == "2").GetComponent<ListCell>().data));
        pager.UpdateList([7, 8, 9], "parent", 5);
        Assert.Equal("0", Seen);
        Assert.Equal([1, 5, 4, 3], reported);
    }

    [Fact]
    public void A_strip_comes_to_rest_on_the_nearest_page()
    {
        var strip = GameObject.Find("Canvas").GetComponentInChildren<SliderControl>();
        var toggles = strip.toggleGroup.Transform;
        strip.Init(5);
        strip.Init(3);
        foreach (var (let, page) in new[] { (0.2f, 0), (0.6f, 1), (0.8f, 2) })
        {
            strip.scrollRect.HorizontalPosition = let;
            Frame.Tick();
            strip.OnPointerUp();
            Frame.Tick();
            Assert.NotEqual(page / 2f, strip.scrollRect.HorizontalPosition);
            Frame.Run(1);
            Assert.Equal(page / 2f, strip.scrollRect.HorizontalPosition, 0.001f);
            Assert.True(toggles.GetChild(page).GetComponent<Toggle>().Value);
        }
        strip.Init(5);
        Assert.Equal(5, toggles.ChildCount);
        strip.Init(1);
        Assert.False(toggles.GameObject.ActiveSelf);
    }
}
