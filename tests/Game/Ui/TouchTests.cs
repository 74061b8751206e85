using QTK;

namespace Tests;

public sealed class TouchTests : ViewWorld
{
    static void Listen()
    {
        var touches = TouchManager.Instance;
        touches.touchBeganListener += (all, touch) => Story.Add($"began {touch.FingerId} of {all.Count}");
        touches.touchMoveListener += (all, touch) => Story.Add($"moved {touch.FingerId}");
        touches.touchEndedListener += (all, touch) => Story.Add($"ended {touch.FingerId} of {all.Count}");
        touches.touchCancelListener += (all, touch) => Story.Add($"lost {touch.FingerId}");
        Frame.Tick();
    }

    [Fact]
    public void Only_fingers_that_came_down_beside_the_interface_move_the_world()
    {
        Listen();
        Open(1, animate: false);
        Told();
        // On the dialog's button, and from there onto the world.
        Input.Press(new(320, 568));
        Frame.Tick();
        Manager.CloseAllView();
        Input.MoveTo(new(100, 100));
        Frame.Tick();
        Input.Release(new(100, 100));
        Frame.Tick();
        Told();

        Input.Press(new(100, 200));
        Input.Press(new(300, 400), 1);
        Frame.Tick();
        Assert.Equal("began 0 of 1, began 1 of 2", Told());
        List<int> both = [0, 1];
        Assert.Equal(new Vector2(200, 300), TouchManager.GetCenter(both));
        Assert.Equal(282.84f, TouchManager.GetCenterTotalLen(both, TouchManager.m_posCenter), 2);
        Assert.Equal((-1, Vector2.Zero), (TouchManager.GetTouchByFingerId(5).FingerId, TouchManager.GetCenter([])));
        Input.MoveTo(new(310, 400), 1);
        Frame.Tick();
        Input.Release(new(310, 400), 1);
        Frame.Tick();
        Input.Cancel();
        Frame.Tick();
        Assert.Equal("moved 1, ended 1 of 1, lost 0", Told());
    }

    [Fact]
    public void Switched_off_nothing_is_touched_and_no_finger_is_left_over()
    {
        Listen();
        Input.Press(new(100, 200));
        Frame.Tick();
        ComponentUtil.EnableTouchManager(false);
        Input.Release(new(100, 200));
        Frame.Run(0.1);
        ComponentUtil.EnableTouchManager(true);
        Frame.Tick();
        Assert.Empty(TouchManager.Instance.touchUIList);

        var view = Open(1, animate: false);
        ComponentUtil.EnbaleEventSystem(false);
        Tap(320, 568);
        Assert.False(view.isPlayAnimation);
        ComponentUtil.EnbaleEventSystem(true);
        Tap(320, 568);
        Assert.True(view.isPlayAnimation);
    }

    [Fact]
    public void Code_can_listen_to_any_object()
    {
        var box = UserUGUILoader.loadImage();
        box.Transform.SetParent(Manager.normal.Transform, false);
        var listener = EventTriggerListener.Add(box);
        Assert.Same(listener, EventTriggerListener.Add(box));
        listener.onDown = () => Story.Add("down");
        listener.onClick = () => Story.Add("click");
        listener.onEventClick = e => Story.Add($"at {e.Position.X}");
        Tap(320, 568);
        Assert.Equal("down, click, at 320", Told());
    }
}
