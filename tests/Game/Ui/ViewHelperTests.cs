using QTK;

namespace Tests;

/// <summary>What views do for themselves: pictures, curves, small lookups.</summary>
public sealed class ViewHelperTests() : ViewWorld(("jump_curve", """<object><UserCurve curve="0 0; 1 2"/></object>"""))
{
    enum Season
    {
        [EnumDescription("cold", 3)] Winter,
        Summer,
    }

    [Fact]
    public void Pictures_are_loaded_once_and_shown_in_their_size()
    {
        var view = Open(1, animate: false);
        var image = UserUGUILoader.loadImage().GetComponent<Image>();
        image.Transform.SetParent(view.Transform, false);
        var sprite = view.SetImageSprite(image, "ui_combo_num_3", AtlasPath.font_num_atlas, true);
        Assert.Equal(("ui_combo_num_3", sprite.Size), (image.Sprite.Name, image.RectTransform.Size));
        Assert.Same(sprite, view.SetImageSprite(image, "ui_combo_num_3", "not even asked for", true));
        view.SetImageSprite(image, "ui_combo_num_4", AtlasPath.font_num_atlas, true);
        Assert.Same(sprite, view.SetImageSprite(image, "ui_combo_num_3", "not even asked for", true));
        Assert.Null(view.SetImageSprite(image, "ui_combo_num_x", AtlasPath.font_num_atlas, true));
        Assert.Null(image.Sprite);

        Assert.Equal(1, view.UserCurve("jump_curve").Evaluate(0.5f));
        var holder = view.Transform.Find("jump_curve");
        view.UserCurve("jump_curve");
        Assert.Single(view.Transform.GameObject.GetComponentsInChildren<UserCurve>(), curve => curve.Transform == holder);
        Assert.Empty(view.UserCurve("no such curve").Keys);

        // A view that nobody opened has a handle of its own, and gives it back.
        var free = new GameObject("Free").AddComponent<BaseViewLogic>();
        Assert.NotNull(free.Load<AudioClip>("Sounds/sound_UI_on.wav"));
        view.CloseView(false);
        EngineObject.Destroy(free.GameObject);
        Frame.Run(0.1);
        Assert.Null(ResMgr.Instance.GetRes("sound_UI_on"));
        Assert.Null(ResMgr.Instance.GetRes(AtlasPath.font_num_atlas));
    }

    [Fact]
    public void Small_lookups()
    {
        Assert.Equal((10, 100), (ComponentUtil.GetMapPartNameBasicNum((MapPartName)100), ComponentUtil.GetMapPartNameBasicNum((MapPartName)101)));
        Assert.Equal(("cold", 3), ComponentUtil.GetEnumDescription(Season.Winter) is [var one] ? (one.descripton, one.num) : default);
        Assert.Empty(ComponentUtil.GetEnumDescription(Season.Summer));
        Assert.Equal((7, 0, "7", 0), (ComponentUtil.GetObjectValue<int>("""{"a":"7"}""", "a"), ComponentUtil.GetObjectValue<int>("""{"a":7}""", "b"),
            ComponentUtil.GetObjectValue<string>(new { a = 7 }, "a"), ComponentUtil.GetObjectValue<int>("no json", "a")));

        Assert.Equal(Vector3.Zero, ComponentUtil.WorldPointToUIPoint(new(1, 2, 0)));
        QZStoryManager.Instance.mCamera = Root.gameCamera;
        Root.gameCamera.OrthographicSize /= 2;
        Assert.Equal(0, Vector3.Distance(new(2, 4, 0), ComponentUtil.WorldPointToUIPoint(new(1, 2, 0))), 3);

        GameObject none = null;
        none.SetSelfActive(true);
        Root.gameCamera.SetSelfActive(false);
        Assert.False(Root.gameCamera.GameObject.ActiveSelf);
    }
}
