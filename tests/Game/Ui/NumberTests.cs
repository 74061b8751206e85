using QTK;

namespace Tests;

public sealed class NumberTests() : ViewWorld(("Plain", """<view class="BaseViewLogic"/>"""))
{
    BaseViewLogic NewScreen() => Manager.ShowView("Plain", null, ViewManager.ViewLayer.NORMAL, false).GetComponent<BaseViewLogic>();

    [Fact]
    public void Numbers_of_pictures_stand_about_their_place()
    {
        var screen = NewScreen();
        var world = Manager.ShowItem<SpriteNumberLogic>(UserBMFontDefine.FONT_TYPE.BUILD, screen.GameObject, screen).GetComponent<SpriteNumberLogic>();
        world.setString("12:05", Color.White);
        Assert.Equal("ui_build_time_1 ui_build_time_2 ui_build_time_10 ui_build_time_0 ui_build_time_5", Pictures(world.numRenderList, d => d.Sprite));
        Assert.Equal(0, Middle(world.numRenderList, d => d.Sprite.Size.X / 100), 0.001f);
        var before = world.getNumRenderList().ToList();
        world.setString("0:59", Color.Red);
        Assert.All(world.numRenderList, digit => Assert.Contains(digit, before));
        world.playFadeOut(0.2f);
        Frame.Run(0.3);
        Assert.All(world.numRenderList, digit => Assert.Equal(0, digit.Color.A));

        var flat = Manager.ShowItem<ImageNumberLogic>(null, screen.GameObject, screen).GetComponent<ImageNumberLogic>();
        flat.setNum(1205, Color.White);
        Assert.Equal("ui_combo_num_1 ui_combo_num_2 ui_combo_num_0 ui_combo_num_5", Pictures(flat.numRenderList, d => d.Sprite));
        float plain = flat.width;
        flat.setString("12 x05", Color.White, ImageNumberAlign.ALIGN_LEFT);
        Assert.Equal(plain + 5, flat.width, 0.01f);
        Assert.Equal(0, Right(flat.numRenderList[^1]), 0.01f);
        flat.setString("1205", Color.White, ImageNumberAlign.ALIGN_RIGHT);
        Assert.Equal(plain, Right(flat.numRenderList[^1]), 0.01f);

        static string Pictures<T>(List<T> digits, Func<T, Sprite> of) => string.Join(' ', digits.Select(d => of(d).Name));
        static float Right(Image digit) => digit.Transform.LocalPosition.X + digit.Sprite.Size.X / 2;
        static float Middle(List<SpriteRenderer> digits, Func<SpriteRenderer, float> width)
            => digits[0].Transform.LocalPosition.X - width(digits[0]) / 2 + digits[^1].Transform.LocalPosition.X + width(digits[^1]) / 2;
    }

    [Fact]
    public void A_number_rolls_to_its_target_and_on_from_where_it_is()
    {
        var text = new GameObject("Number", true).AddComponent<Text>();
        var number = text.GameObject.AddComponent<UIAutoScrollNumber>();
        number.TargetText = text;
        number.InitUI(0.5f);
        number.TargetNumber = 100;
        Frame.Run(0.25);
        int half = int.Parse(text.Value);
        Assert.InRange(half, 45, 55);
        number.TargetNumber = half;
        Frame.Run(0.1);
        Assert.Equal($"{half}", text.Value);
        number.TargetNumber = -7;
        Frame.Run(0.6);
        Assert.Equal("-7", text.Value);

        var time = new TimeAutoScrollNumber();
        Assert.Equal(["2:05", "0:59", "60:00"], new[] { 125, 59, 3600 }.Select(time.FormatData));
    }

    [Fact]
    public void A_bar_runs_to_its_value_with_a_marker_on_its_tip()
    {
        var bar = new GameObject("Bar", true).AddComponent<SliderAnimation>();
        var done = new List<string>();
        bar.PlayAnim(1, 1, () => done.Add("no bar"));
        bar.GameObject.AddComponent<Slider>();
        bar.RectTransform.SizeDelta = new(200, 20);
        var marker = new GameObject("Marker", true);
        marker.Transform.SetParent(bar.Transform, false);
        bar.SetExtensionGo(marker, false);
        bar.PlayAnim(0.75f, 0.4f, () => done.Add("first"));
        bar.PlayAnim(0.1f, 0.1f, () => done.Add("never"));
        Frame.Run(0.2);
        Assert.InRange(bar.GetSliderValue(), 0.3f, 0.74f);
        Frame.Run(0.3);
        Assert.Equal((0.75f, 50f), (bar.GetSliderValue(), marker.Transform.LocalPosition.X));
        Assert.Equal(["no bar", "first"], done);
    }
}
