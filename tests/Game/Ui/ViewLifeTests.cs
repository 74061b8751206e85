/*
 * Opens and closes views through the ViewManager and compares what happens with exact strings. A
 * TalkativeView writes its steps into the static Story, and Listen lets the manager's events write
 * into the same list, so one Told() shows both in their true order and empties the list for the
 * next check. Tests move time on with Frame.Run, so what is told before such a call happened
 * inside the call that opened or closed the view. The later tests take views away in unusual ways
 * and check that stack, count, mask and layers end up empty.
 */
using QTK;

namespace Tests;

/// <summary>What a view can rely on, in which order, and what stays behind of it.</summary>
public sealed class ViewLifeTests : ViewWorld
{
    static readonly (int Tag, string Name)[] events =
    [
        (EventManager.EVENT_SHOW_VIEW, "SHOW_VIEW"), (EventManager.EVENT_SHOW_VIEW_ANI_END, "SHOW_VIEW_ANI_END"), (EventManager.EVENT_CLOSE_VIEW, "CLOSE_VIEW"),
        (EventManager.EVENT_CLOSE_VIEW_ANI_START, "CLOSE_VIEW_ANI_START"), (EventManager.EVENT_SHOW_POP, "SHOW_POP"), (EventManager.EVENT_HIDE_POP, "HIDE_POP"),
    ];

    public ViewLifeTests() : base(("Plain", """<view class="BaseViewLogic"/>"""), ("Bare", "<view/>")) { }

    static void Listen()
    {
        // Each turn of the loop has its own name, so a listener writes the name of its own event
        // and then the data sent with it: "Plain" sent with EVENT_SHOW_VIEW becomes "SHOW_VIEW
        // Plain".
        foreach (var (tag, name) in events)
            EventManager.Instance.AddEventListener(tag, (_, data) => Story.Add($"{name} {data}"));
    }

    [Fact]
    public void An_animated_view_opens_and_closes_in_this_order()
    {
        Listen();
        GuideManager.Instance.mIsOpenGuide = true;
        // The callback reads the mask when it runs, not when it is passed. "opened True" below
        // therefore means that the mask is still on during the callback, although it is off once
        // the frames are over.
        var view = Open("hello", onComplete: () => Story.Add($"opened {Manager.touchMaskActive}"));
        Assert.Equal("SHOW_POP TalkativeView(Clone), enter hello, texts 0, SHOW_VIEW TalkativeView, before show", Told());
        Assert.Equal((1, true, true), (Manager.openViewIdx, Manager.GetTouchMaskVisible(), view.isPlayAnimation));
        // The two runs enclose the end of the opening animation between 0.78 and 0.88 seconds.
        // Another length of that animation needs other numbers here.
        Frame.Run(0.78);
        Assert.Equal("", Told());
        Frame.Run(0.1);
        Assert.Equal("after show, SHOW_VIEW_ANI_END TalkativeView, opened True", Told());
        Assert.Equal((false, false), (Manager.GetTouchMaskVisible(), view.isPlayAnimation));

        EventManager.Instance.DispatchEvent(EventManager.EVENT_SET_LOCALIZATION, null);
        Assert.Equal("texts 90000001", Told());

        view.CloseViewAin(() => Story.Add($"closed {Manager.touchMaskActive}"), false);
        Assert.Equal("before hide, CLOSE_VIEW_ANI_START TalkativeView(Clone)", Told());
        Assert.True(Manager.GetTouchMaskVisible());
        Frame.Run(0.3);
        // The count is already back from 1 to 0 when the view tells its exit, and the caller's
        // callback comes last, again with the mask still on.
        Assert.Equal("after hide, exit, counted 0, HIDE_POP TalkativeView(Clone), CLOSE_VIEW TalkativeView(Clone), closed True", Told());
        Assert.Equal((false, false), (Manager.GetTouchMaskVisible(), view.Exists()));
        Assert.Empty(ViewManager.viewLogicList);
    }

    [Fact]
    public void Without_an_animation_a_view_is_there_at_once_and_calls_nobody_back()
    {
        Listen();
        GuideManager.Instance.mIsOpenGuide = true;
        // Two ways to have no animation: Plain is asked for one but its template has none, and
        // TalkativeView is told not to play its own. "never" is in no expected string, so a
        // callback that ran would break the comparison.
        var plain = Manager.ShowView("Plain", null, ViewManager.ViewLayer.NORMAL, true, () => Story.Add("never"));
        Open(1, animate: false, onComplete: () => Story.Add("never"));
        Assert.Equal("SHOW_VIEW Plain, SHOW_POP TalkativeView(Clone), enter 1, texts 0, SHOW_VIEW TalkativeView, after show", Told());
        Frame.Run(0.2);
        Assert.Equal("SHOW_VIEW_ANI_END Plain, SHOW_VIEW_ANI_END TalkativeView", Told());
        plain.GetComponent<BaseViewLogic>().CloseViewAin(() => Story.Add("never"), false);
        Assert.Equal("CLOSE_VIEW Plain(Clone)", Told());
    }

    [Fact]
    public void Views_inside_a_view_go_with_it_the_last_one_first()
    {
        var outer = Manager.ShowView("Plain", null, ViewManager.ViewLayer.NORMAL, false).GetComponent<BaseViewLogic>();
        var items = Enumerable.Range(1, 3).Select(i => Manager.ShowItem<TalkativeView>(i, outer.GameObject, outer).GetComponent<TalkativeView>()).ToArray();
        // An item with an owner is listed in the owner's subViewLogicList and not on the stack, so
        // only outer counts there.
        Assert.Equal((0, 1, false), (Manager.openViewIdx, ViewManager.viewLogicList.Count, items[0].isView));
        // The count does not go below 0, so a wrong step down from 0 would stay unseen. From 1 it
        // would show as "counted 0".
        Manager.SetOpenViewIdx(1);
        items[1].CloseView(false);
        Assert.Equal([items[0], items[2]], outer.subViewLogicList);
        // It was never counted, so nothing is taken off.
        Assert.EndsWith("exit, counted 1", Told());
        outer.CloseView(false);
        // Two items are left, hence the same words twice. The outer view is a plain BaseViewLogic
        // and writes nothing into Story.
        Assert.Equal("exit, counted 1, exit, counted 1", Told());
        Assert.Empty(outer.subViewLogicList);

        // Without an owner the item goes on the stack itself; without a parent object, as below,
        // nothing is made and null comes back.
        Manager.ShowItem<TalkativeView>(0, Manager.pop, null);
        Assert.Single(ViewManager.viewLogicList);
        Assert.Null(Manager.ShowItem<TalkativeView>(0, null, null));
    }

    [Fact]
    public void What_is_no_view_leaves_nothing_behind()
    {
        // A stray object could hang in the layer or at the root of the scene, so both places are
        // counted together, before and after.
        int objects = Manager.normal.Transform.ChildCount + Scenes.Active.RootObjects.Count;
        // The template of Bare exists but names no view class, so the failure comes after
        // something was loaded. That is why its resource is looked for at the end, one frame
        // later.
        Assert.Null(Manager.ShowView("Bare", null, ViewManager.ViewLayer.NORMAL, false));
        Assert.Null(Manager.ShowView("No such view", null, ViewManager.ViewLayer.NORMAL, false));
        Assert.Null(Manager.ShowView<BaseViewLogic>(null, ViewManager.ViewLayer.NORMAL, false));
        Assert.Equal(objects, Manager.normal.Transform.ChildCount + Scenes.Active.RootObjects.Count);
        Frame.Tick();
        Assert.Null(ResMgr.Instance.GetRes("Bare"));
    }

    [Fact]
    public void A_view_that_goes_with_its_scene_is_off_the_stack_and_no_longer_counted()
    {
        Open(1);
        // Nobody calls a close method here: the layer is destroyed under the view while its
        // opening animation still runs. The view's own end has to take it off the stack, lower the
        // count and free the mask.
        EngineObject.Destroy(Manager.pop);
        Frame.Run(0.1);
        Assert.Equal((0, false), (Manager.openViewIdx, Manager.touchMaskActive));
        Assert.Empty(ViewManager.viewLogicList);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Twenty_dialogs_at_random_moments_leave_nothing_behind(int seed)
    {
        // All choices come from this one seeded generator, so a failing seed repeats the same
        // moves. An added draw changes everything after it.
        var chance = new Random(seed);
        for (int i = 0; i < 20; i++)
        {
            Open(i, (ViewManager.ViewLayer)chance.Next(5), chance.Next(4) > 0);
            for (int k = chance.Next(4); k > 0; k--)
            {
                Frame.Run(chance.NextDouble());
                // The stack may be empty at any of these moments, hence the null checks. Closing
                // all is rare: 1 in 5 for the case times 1 in 4 for its condition, so 1 in 20;
                // otherwise case 4 does nothing.
                switch (chance.Next(5))
                {
                    case 0: PressEscape(); break;
                    case 1: Tap(320, 568); break;
                    case 2: ViewManager.viewLogicList.LastOrDefault()?.CloseViewAin(); break;
                    case 3: ViewManager.viewLogicList.FirstOrDefault()?.CloseView(false); break;
                    case 4 when chance.Next(4) == 0: Manager.CloseAllView(); break;
                }
            }
        }
        for (int i = 0; ViewManager.viewLogicList.Count > 0; i++)
        {
            // Escape every half second must empty the stack within 50 turns. Without the limit a
            // dialog that ignores the key would keep the test running forever.
            Assert.True(i < 50, "a dialog does not close");
            PressEscape();
            Frame.Run(0.5);
        }
        Assert.Equal((0, false, false), (Manager.openViewIdx, Manager.touchMaskActive, Manager.GetTouchMaskVisible()));
        Assert.All([Manager.backGround, Manager.normal, Manager.dialog, Manager.pop, Manager.message], layer => Assert.Equal(0, layer.Transform.ChildCount));
        Story.Clear();
        // A closed view that still listened would answer this event with its texts. Story is read
        // directly and not through Told, so the tick of a forgotten timer would be found as well.
        EventManager.Instance.DispatchEvent(EventManager.EVENT_SET_LOCALIZATION, null);
        Frame.Run(1);
        Assert.Empty(Story);
    }
}
