using QTK;

namespace Tests;

/// <summary>Stages of all shapes.</summary>
public sealed class ScreenTests : ViewWorld
{
    [Theory]
    [InlineData(1080, 2340, 640, 1386, 1, 1.2200705f, 0.5923077f)]
    [InlineData(1536, 2048, 852, 1136, 1.33125f, 1, 0.5546875f)]
    [InlineData(640, 1136, 640, 1136, 1, 1, 1)]
    public void The_design_is_widened_to_the_stage(int width, int height, int wide, int high, float x, float y, float touch)
    {
        Screen.Resize(width, height);
        Frame.Tick();
        Assert.Equal((wide, high), (Display.DesignScreenWidth, Display.DesignScreenHeight));
        Assert.Equal((new Vector2(x, y), MathF.Max(x, y), touch), (Display.ScreenToDesign, Display.MaxScale, Display.TouchToDesign));
        Assert.Equal(high / 200f, Root.gameCamera.OrthographicSize, 4);
        Assert.Equal(100, Display.PixelsPerUnit, 3);

        // A dialog still lies in the middle and can be closed there.
        var view = Open(1);
        Frame.Run(1);
        var middle = Root.uiCamera.WorldToScreen(view.ContentBg.Position);
        Assert.Equal((width / 2f, height / 2f), (middle.X, middle.Y));
        Tap(width / 2f, height / 2f);
        Frame.Run(0.5);
        Assert.False(view.Exists());
    }

    [Theory]
    [InlineData(EFitType.IN, -30, 60)]
    [InlineData(EFitType.OUT, 30, -60)]
    public void Panels_keep_clear_of_notches(EFitType type, float top, float bottom)
    {
        FitScreen.safeList = [30, 0, 20, 0];
        var panel = UserUGUILoader.loadPanelStrechStrech();
        panel.Transform.SetParent(Root.canvas.Transform, false);
        var fit = panel.AddComponent<FitScreen>();
        (fit.FitType, fit.DoUp, fit.DoBottom) = (type, true, true);
        Frame.Tick();
        Assert.Equal((top, bottom), (panel.RectTransform.OffsetMax.Y, panel.RectTransform.OffsetMin.Y));
        FitScreen.safeList = null;
        var layer = ViewManager.Instance.normal.RectTransform;
        Assert.Equal((0, 0), (FitScreen.GetTopSafeArea(), FitScreen.GetBottomSafeArea()));
        Assert.Equal(FitScreen.LayerBannerHeight, layer.GetComponent<FitScreen>().BannerHeight);
        Frame.Tick();
        Assert.Equal(top, panel.RectTransform.OffsetMax.Y);
    }

    [Fact]
    public void Things_of_the_world_keep_to_their_edge()
    {
        Screen.Resize(1536, 2048);
        float Place(UserPivot pivot)
        {
            var widget = new GameObject("Widget").AddComponent<UserWidget>();
            widget.Transform.LocalPosition = new(2, 0, 0);
            widget.x = pivot;
            widget.AdjustWidget();
            widget.AdjustWidget();
            return widget.Transform.LocalPosition.X;
        }
        UserPivot[] all = [UserPivot.NONE, UserPivot.MIN, UserPivot.MAX, UserPivot.MID, UserPivot.PERCENT];
        Assert.Equal([2, 0.94f, 3.06f, 2, 2.6625f], all.Select(Place).Select(x => MathF.Round(x, 4)));
    }
}
