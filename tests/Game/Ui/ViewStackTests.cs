/*
 * Checks which views are visible, which layer they hang in, and which of them answers the back key
 * or a tap. The small templates given to ViewWorld differ in the attributes that matter:
 * isFullScene, isBackground and isBackPressed. Most tests open them with Show, without animation,
 * and read the result from the manager's stack; the last two use animated TalkativeViews, because
 * there the touch mask is the subject.
 */
using QTK;

namespace Tests;

/// <summary>What is seen, what can be touched and whom the back key reaches.</summary>
public sealed class ViewStackTests()
    : ViewWorld(("Full", """<view class="BaseViewLogic"/>"""), ("Behind", """<view class="BaseViewLogic" isBackground="true"/>"""),
    ("Small", """<view class="BaseViewLogic" isFullScene="false" isBackPressed="true"/>"""),
    ("Scene", """<view class="BaseViewLogic"><node place="fill"><image place="c c 852 1136" sprite="home_ground"/></node></view>"""),
    ("Dialog", """<view class="BaseViewLogic"><box style="dim" place="fill"/></view>"""),
        ("Cell", """<box class="BaseViewLogic" style="card" size="300 80"/>"""))
{
    /// <summary>
    /// The name is also passed as the view's data, which is how Seen can name the views afterwards.
    /// </summary>
    static BaseViewLogic Show(string name, ViewManager.ViewLayer layer = ViewManager.ViewLayer.NORMAL)
        => Manager.ShowView(name, name, layer, false).GetComponent<BaseViewLogic>();

    static string Seen() => string.Join(' ', ViewManager.viewLogicList.Where(view => view.GameObject.ActiveSelf).Select(view => view.viewData));

    [Fact]
    public void Full_screens_hide_what_is_below_them()
    {
        Show("Behind");
        Show("Small");
        Assert.Equal("Behind Small", Seen());
        // Full covers Small below it. Behind is a background and stays visible.
        var full = Show("Full");
        Assert.Equal("Behind Full", Seen());
        Show("Small", ViewManager.ViewLayer.POP);
        Show("Small", ViewManager.ViewLayer.POP).SetViewVisible(false);
        Assert.Equal("Behind Full Small", Seen());
        // Hiding Full by hand does not uncover everything: one Small more comes back only when
        // Full is closed. The pop-up that was hidden by hand stays hidden throughout.
        full.SetViewVisible(false);
        Manager.ResetViewListState();
        Assert.Equal("Behind Small", Seen());
        full.CloseView(false);
        Assert.Equal("Behind Small Small", Seen());
        Manager.CloseAllView();
        Assert.Equal(("", "PopLayer"), (Seen(), Manager.LastCloseViewLayer));

        // The manager remembers layer and data of the view it closed last, here a pop-up, and
        // opens it again in the same place. The stack was empty, so it is found at index 0.
        Manager.OpenLastView();
        Assert.Equal((Manager.pop.Transform, "Small"), (ViewManager.viewLogicList[0].Transform.Parent, ViewManager.viewLogicList[0].viewData));
    }

    /// <summary>
    /// Small passes because it is no full screen and hides nobody. The others count as full
    /// screens: Full has no content, Cell is only 300 by 80, and for Dialog a box that fills the
    /// stage is not enough, while the large image of Scene is.
    /// </summary>
    [Theory]
    [InlineData("Full", false)]
    [InlineData("Dialog", false)]
    [InlineData("Cell", false)]
    [InlineData("Small", true)]
    [InlineData("Scene", true)]
    [InlineData("GalleryView", true)]
    public void Who_hides_others_must_fill_the_stage(string view, bool isFine)
        => Assert.Equal(isFine, !ViewRules.FullScenesFillTheStage(Views.Template(view)).Any());

    [Fact]
    public void Layers_lie_on_each_other_in_this_order()
    {
        string[] names = ["BackGroundLayer", "NormalLayer", "DialogLayer", "PopLayer", "MessageLayer", "TouchMaskLayer"];
        var canvas = Root.canvas.Transform;
        Assert.Equal(names, Enumerable.Range(0, canvas.ChildCount).Select(i => canvas.GetChild(i).Name));
        // Views of the layers GAME and Guide do not hang under the canvas layers listed above. The
        // Guide layer is whatever object GuideManager holds, so it is set before the view is
        // shown.
        Assert.Equal(Root.gameLayer.Transform, Show("Small", ViewManager.ViewLayer.GAME).Transform.Parent);
        GuideManager.Instance.mGuideLayer = new GameObject("Guide", true);
        var guide = Show("Small", ViewManager.ViewLayer.Guide);
        Assert.Equal((GuideManager.Instance.mGuideLayer.Transform, 13), (guide.Transform.Parent, guide.GameObject.Layer));
    }

    [Fact]
    public void The_back_key_asks_messages_dialogs_and_pop_ups_in_turn()
    {
        // Each view carries its layer as data, so that LastCloseViewData later tells which one a
        // press has closed.
        foreach (var layer in new[] { ViewManager.ViewLayer.BACKGROUND, ViewManager.ViewLayer.POP, ViewManager.ViewLayer.DIALOG,
            ViewManager.ViewLayer.MESSAGE })
            Show("Small", layer).viewData = layer;
        Show("Full", ViewManager.ViewLayer.MESSAGE);
        // The full screen lets the key pass, and hides all but itself.
        PressEscape();
        Assert.Equal(5, ViewManager.viewLogicList.Count);
        // Full has to go first, since it takes the top of the stack and hides the four that are
        // meant to answer.
        Manager.CloseView(ViewManager.viewLogicList[^1].GameObject, true);
        // Two separate locks, the switch for the back key and the touch mask, must each swallow a
        // press. Each is lifted again before the next step, and all four views are still there.
        Manager.SetBackPressedActive(false);
        PressEscape();
        Manager.SetBackPressedActive(true);
        Manager.SetTouchMaskVisible(true);
        PressEscape();
        Manager.SetTouchMaskVisible(false);
        Assert.Equal(4, ViewManager.viewLogicList.Count);
        var closed = new List<object>();
        // Two who pass on the same press are still one press.
        Root.GameObject.AddComponent<BackPressedTrigger>();
        // One press, one closed view. If both triggers acted, a press would close two and the list
        // would skip layers.
        for (int i = 0; i < 4; i++)
        {
            PressEscape();
            closed.Add(Manager.LastCloseViewData);
        }
        Assert.Equal([ViewManager.ViewLayer.MESSAGE, ViewManager.ViewLayer.DIALOG, ViewManager.ViewLayer.POP, ViewManager.ViewLayer.BACKGROUND], closed);
    }

    [Fact]
    public void Escape_twice_closes_one_dialog_and_no_tap_works_while_one_moves()
    {
        var (lower, upper) = (Open(1), Open(2));
        // The seven rounds have to be over before the opening animation is, so that every tap and
        // key meets the mask. Half a second more then lets both dialogs arrive.
        for (int i = 0; i < 7; i++)
        {
            Tap(320, 568);
            PressEscape();
            Frame.Run(0.05);
        }
        Assert.True(lower.Exists() && upper.Exists());
        Frame.Run(0.5);
        // The first press sets the upper dialog moving, and the second falls into that movement.
        // It must not reach the lower one.
        PressEscape();
        PressEscape();
        Frame.Run(0.5);
        Assert.True(lower.Exists() && !upper.Exists());
        Tap(320, 568);
        Frame.Run(0.5);
        Assert.False(lower.Exists());
    }

    [Fact]
    public void The_mask_stays_as_long_as_any_dialog_moves_and_no_longer()
    {
        var first = Open(1);
        Frame.Run(1);
        // The closing of the first overlaps the opening of the second and ends earlier. After half
        // a second the first is gone, and its end must not take away the mask that the second
        // still needs.
        first.CloseViewAin();
        Open(2);
        Frame.Run(0.5);
        Assert.Equal((false, true), (first.Exists(), Manager.GetTouchMaskVisible()));
        Manager.CloseAllView();
        Frame.Run(0.05);
        Assert.False(Manager.GetTouchMaskVisible());

        Open(3);
        // While this is false, even an animation that is over leaves the mask on. Once it is true
        // again, the test takes the mask off itself.
        Manager.SetCanTouchMaskOff(false);
        Frame.Run(1);
        Assert.True(Manager.touchMaskActive);
        Manager.SetCanTouchMaskOff(true);
        Manager.SetTouchMaskVisible(false);
        Assert.False(Manager.touchMaskActive);
        Manager.SetOpenViewIdx(-5);
        Assert.Equal(0, Manager.openViewIdx);
    }
}
