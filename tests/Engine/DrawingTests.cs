/*
 * Draws small scenes and compares single pixels, text measures or the amount of redrawing with
 * what is expected. The constructor sets up a camera and a canvas; the tests put parts on that
 * canvas with Add and Patch, or things into the world with Sprite, and read the picture through
 * Colors. Places for Add and Colors count from the upper left with y down, while positions inside
 * the engine have y up, so a y is negated on the way.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Tests;

public class DrawingTests : World
{
    readonly Camera camera;
    readonly Transform sheet;

    public DrawingTests()
    {
        Content.Ready();
        camera = new GameObject("Camera").AddComponent<Camera>();
        // The camera stands at z -10 and looks toward larger z, so of two things the one with the
        // smaller z is nearer.
        camera.Transform.Position = new(0, 0, -10);
        var canvas = new GameObject("Canvas", true).AddComponent<Canvas>();
        canvas.Camera = camera;
        sheet = canvas.Transform;
    }

    /// <summary>A part with its place counted from the upper left corner of the stage, y down.</summary>
    T Add<T>(float x, float y, float width, float height, Transform under = null) where T : Component, new()
    {
        var part = new GameObject(typeof(T).Name, true).AddComponent<T>();
        // Anchors and pivot all go to the upper left corner (0, 1), so x and y are the distance
        // from the parent's corner. Add at y 1036 with height 100 ends at 1136, the foot of the
        // stage.
        var r = part.RectTransform;
        r.SetParent(under ?? sheet, false);
        (r.AnchorMin, r.AnchorMax, r.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        (r.SizeDelta, r.AnchoredPosition) = (new(width, height), new(x, -y));
        return part;
    }

    /// <summary>
    /// Captures the stage anew at each call, so a change made just before is in the picture. Colors
    /// come as #aarrggbb.
    /// </summary>
    static string[] Colors(params (int X, int Y)[] at)
    {
        using var picture = SKBitmap.FromImage(Stage.Capture().Image);
        return [.. at.Select(p => picture.GetPixel(p.X, p.Y).ToString())];
    }

    [Fact]
    public void A_text_knows_its_size_as_soon_as_it_changes()
    {
        var text = Add<Text>(0, 0, 200, 400);
        (text.Font, text.FontSize, text.Value) = ("title", 40, "Delicious");
        float word = text.PreferredWidth;
        Assert.InRange(word, 130, 190);
        // Tags take up no width, so the marked word measures the same as the plain one.
        Assert.Equal(word, text.Measure("<color=#FF0000>Deli</color><b>cious</b>").X, 0.01f);

        text.Value = "Delicious Delicious Delicious";
        // Three words and two spaces. A space is measured as " a" less "a", so that it isn't
        // measured alone at the end of a text.
        Assert.Equal(3 * word + 2 * text.Measure(" a").X - 2 * text.Measure("a").X, text.PreferredWidth, 1f);
        float line = text.Measure("x").Y;
        // A word is at least 130 wide, so two don't fit into 200 and each gets its own line.
        Assert.Equal(3 * line, text.PreferredHeight, 0.1f);
        // At a width of 400 two words fit side by side and the third wraps, which makes two lines.
        text.RectTransform.SetSize(0, 400);
        Assert.Equal(2 * line, text.PreferredHeight, 0.1f);
        text.Value = "<size=80>a</size>\nb";
        // The letter at size 80 is twice the font size of 40, so its line counts double: 2 + 1 =
        // 3.
        Assert.Equal(3 * line, text.PreferredHeight, 0.1f);

        text.FontSize = 20;
        text.Value = "Delicious";
        Assert.Equal(word / 2, text.PreferredWidth, 0.5f);
    }

    [Fact]
    public void Characters_have_a_place_and_typing_moves_none()
    {
        var text = Add<Text>(0, 0, 200, 300);
        (text.Align, text.Value) = (TextAlign.UpperLeft, "<b>Fresh</b> bread and <i>warm</i> soup");
        Assert.Equal("Fresh bread and warm soup".Length, text.CharacterCount);
        var first = text.CharacterRect(0);
        Assert.Equal(new Vector2(0, 0), new Vector2(first.XMin, first.YMax));
        // Index 24 is the last of the 25 characters. Its top must lie below the foot of the first,
        // so the text has wrapped.
        var last = text.CharacterRect(24);
        Assert.True(last.YMax < first.YMin + 0.1f && last.Width > 5);
        // Showing fewer letters must not lay out the text again: the place of the last, hidden one
        // stays the same after drawing.
        text.VisibleCharacters = 3;
        Stage.Capture();
        Assert.Equal(last, text.CharacterRect(24));
        text.Align = TextAlign.LowerRight;
        // With LowerRight the last character touches the corner of the 200 by 300 box, which is
        // -300 because y points up.
        Assert.Equal(new Vector2(200, -300), new Vector2(text.CharacterRect(24).XMax, text.CharacterRect(24).YMin));
    }

    [Fact]
    public void Letters_that_a_font_file_lacks_come_from_others()
    {
        foreach (char c in "Łódź")
            Assert.True(Fonts.For(c, "title", 800).Has(c), $"no '{c}'");
        // A machine may have no letters for this at all: then a box stands for each.
        Assert.True(Add<Text>(0, 0, 600, 100).Measure("Кафе").X > 20);
    }

    [Fact]
    public void A_text_shrinks_until_it_fits_and_cuts_lines_off()
    {
        var text = Add<Text>(0, 0, 120, 50);
        (text.Font, text.FontSize, text.ShrinksToFit, text.Value) = ("title", 60, true, "Restaurant");
        // From the lower left of the first letter to the upper right of the last. The word must
        // fit into 120 by 50 with one unit to spare, yet be wider than 100, so it isn't shrunk
        // more than needed.
        var all = text.CharacterRect(9).Max - text.CharacterRect(0).Min;
        Assert.True(all.X is > 100 and <= 121 && all.Y <= 51, all.ToString());
    }

    [Fact]
    public void Boxes_look_as_their_layers_say_at_every_size()
    {
        var look = BoxLook.Read(XElement.Parse("""
            <box radius="20">
              <edge size="10" color="#0000FF"/>
              <fill colors="#FF0000, #FF0000 50%, #FFFF00 50%, #FFFF00"/>
              <light size="6" color="#FFFFFF"/>
              <line width="4" color="#00FF00"/>
            </box>
            """));
        foreach (var (width, height) in new[] { (100, 100), (400, 100), (401, 180) })
        {
            var box = Add<Box>(50, 50, width, height);
            box.Look = look;
            int middle = 50 + width / 2;
            // From the top: the line, 4 wide, then the light under it, the upper and lower halves
            // of the fill, and the edge, which reaches 10 below the box. The last two points are
            // empty: one lies outside the rounded corner, the other just past the edge.
            string[] expected = ["#ff00ff00", "#ffffffff", "#ffff0000", "#ffffff00", "#ff0000ff", "#00000000", "#00000000"];
            Assert.Equal(expected, Colors((middle, 51), (middle, 55), (middle, 60), (middle, 50 + height - 6), (middle, 50 + height + 8), (51, 51),
                (middle, 50 + height + 11)));
            // Removed at once, so that the next size is drawn on an empty sheet.
            EngineObject.DestroyNow(box.GameObject);
        }
    }

    /// <summary>
    /// The letters stand for upper left, upper right, lower left and lower right, with X where the
    /// image shows. Horizontal from origin 0 with 0.25 fills x from 0 to 25, so the two points at x
    /// 15 are hit: "X.X.".
    /// </summary>
    [Theory]
    [InlineData(FillMethod.Horizontal, 0, 0.25f, "X.X.")]
    [InlineData(FillMethod.Horizontal, 1, 0.25f, ".X.X")]
    [InlineData(FillMethod.Vertical, 0, 0.25f, "..XX")]
    [InlineData(FillMethod.Radial90, 1, 0.4f, ".X..")]
    [InlineData(FillMethod.Radial180, 0, 0.5f, "X.X.")]
    [InlineData(FillMethod.Radial360, 2, 0.25f, ".X..")]
    [InlineData(FillMethod.Radial360, 0, 0.5f, "X.X.")]
    public void Filled_images_show_a_part(FillMethod method, int origin, float amount, string shown)
    {
        var image = Add<Image>(0, 0, 100, 100);
        (image.Kind, image.FillMethod, image.FillOrigin, image.FillAmount) = (ImageKind.Filled, method, origin, amount);
        var corners = Colors((15, 20), (85, 20), (15, 85), (85, 85));
        Assert.Equal(shown, string.Concat(corners.Select(c => c == "#ffffffff" ? 'X' : '.')));
    }

    const string Red = "#ffff0000", Green = "#ff00ff00", Blue = "#ff0000ff", Nothing = "#00000000";

    Image Patch(float x, float y, float width, float height, Color color, Transform under = null)
    {
        var image = Add<Image>(x, y, width, height, under);
        image.Color = color;
        return image;
    }

    [Fact]
    public void Masks_show_what_lies_in_their_shape()
    {
        var shape = Add<Shape>(0, 0, 100, 100);
        (shape.Kind, shape.Thickness, shape.Color) = (ShapeKind.Ring, 20, Color.Blue);
        var mask = shape.GameObject.AddComponent<ShapeMask>();
        Patch(0, 0, 200, 50, Color.Red, shape.Transform);
        // The ring is 20 thick, so down its middle it covers y 0 to 20 and 80 to 100. The red
        // patch ends at 50: it shows at y 10, not in the hole at 45, and the ring's own blue
        // remains at 90. At x 150 the patch lies outside the shape.
        Assert.Equal([Red, Nothing, Blue, Nothing], Colors((50, 10), (50, 45), (50, 90), (150, 10)));
        // The ring is no longer drawn itself but still cuts the patch.
        mask.ShowGraphic = false;
        Assert.Equal([Red, Nothing], Colors((50, 10), (50, 90)));
        // Contains takes a point in the shape's own space, where y points up. The hole doesn't
        // count as inside.
        Assert.True(mask.Contains(new(50, -10)) && !mask.Contains(new(50, -50)));
    }

    [Fact]
    public void A_canvas_inside_another_rises_and_falls_by_its_own_order()
    {
        var low = Patch(0, 0, 50, 50, Color.Red);
        // Added later under the same parent, so it covers the red one until the red one gets an
        // order of its own.
        Patch(0, 0, 50, 50, Color.Blue);
        Assert.Equal([Blue], Colors((10, 10)));
        var own = low.GameObject.AddComponent<Canvas>();
        (own.OverrideSorting, own.SortingOrder) = (true, 5);
        Assert.Equal([Red], Colors((10, 10)));
        own.SortingOrder = -1;
        Assert.Equal([Blue], Colors((10, 10)));
        // The canvas must go first, or its order of -1 would still be there when the sorting group
        // is tried.
        EngineObject.DestroyNow(own);
        low.GameObject.AddComponent<SortingGroup>().SortingOrder = 1;
        Assert.Equal([Red], Colors((10, 10)));
    }

    SpriteRenderer Sprite(Color color, int order, float z, Transform under = null)
    {
        // Layer 8 lets a test hide these things from one camera by clearing bit 8 of its
        // CullingMask.
        var thing = new GameObject("Sprite") { Layer = 8 };
        thing.Transform.SetParent(under, false);
        thing.Transform.LocalPosition = new(0, 0, z);
        var drawn = thing.AddComponent<SpriteRenderer>();
        using var surface = SKSurface.Create(new SKImageInfo(10, 10));
        // White, so that the color set below comes out unchanged.
        surface.Canvas.Clear(SKColors.White);
        drawn.Sprite = Engine.Sprite.Whole(new Texture("White", surface.Snapshot()));
        (drawn.Color, drawn.SortingOrder) = (color, order);
        return drawn;
    }

    [Fact]
    public void Things_of_the_world_are_sorted_in_their_group_first()
    {
        (int, int) middle = (320, 568);
        Sprite(Color.Red, 0, 1);
        var near = Sprite(Color.Green, 0, 0);
        Assert.Equal([Green], Colors(middle));
        // Both have order 0, so depth decides: at z 2 the green one is now behind the red one at z
        // 1.
        near.Transform.LocalPosition = new(0, 0, 2);
        Assert.Equal([Red], Colors(middle));

        var group = new GameObject("Actor");
        group.AddComponent<SortingGroup>();
        Sprite(Color.Green, 6, 0, group.Transform);
        Sprite(Color.Blue, 5, 0, group.Transform);
        Assert.Equal([Green], Colors(middle));
        // The orders 6 and 5 count only inside the group. With the group at -1 both fall behind
        // the red sprite, although its order is just 0.
        group.GetComponent<SortingGroup>().SortingOrder = -1;
        Assert.Equal([Red], Colors(middle));
        camera.CullingMask = ~(1 << 8);
        Assert.Equal([Nothing], Colors(middle));
    }

    [Fact]
    public void A_cameras_picture_is_shown_in_the_same_frame()
    {
        Sprite(Color.Red, 0, 0);
        // The main camera no longer sees the sprite, so red can reach the stage only through the
        // picture of the second camera.
        camera.CullingMask = ~(1 << 8);
        var eye = new GameObject("Eye").AddComponent<Camera>();
        (eye.Transform.Position, eye.OrthographicSize, eye.CullingMask, eye.Target) = (new(0, 0, -5), 0.05f, 1 << 8, new Texture("Seen", 40, 40));
        Add<RawImage>(0, 0, 100, 100).Texture = eye.Target;
        Assert.Equal([Red, Nothing], Colors((50, 50), (320, 568)));
        // The second camera sees only 0.05 units up and down, so a move of 5 takes the sprite out
        // of its picture. The next capture must already show that.
        eye.Transform.Position = new(5, 0, -5);
        Assert.Equal([Nothing], Colors((50, 50)));

        Patch(0, 1036, 100, 100, Color.Green);
        // The Rect counts from the lower left of the stage. It starts at x 50, so pixel 10 is x
        // 60, on the green patch, and pixel 60 is x 110, beside it.
        var corner = Stage.Capture(camera, new Rect(50, 0, 100, 50));
        using var pixels = SKBitmap.FromImage(corner.Image);
        Assert.Equal((100, 50, Green, Nothing), (pixels.Width, pixels.Height, pixels.GetPixel(10, 40).ToString(), pixels.GetPixel(60, 40).ToString()));
    }

    /// <summary>
    /// The last value is the color expected of a red patch. Gray takes 0.3 of 255 for pure red,
    /// which is 4c; _MaxDark at 0.5 halves ff to 80. The red rows show that a shader leaves the
    /// patch alone until its condition is met.
    /// </summary>
    [Theory]
    [InlineData("UI_UIGray", "", "#ff4c4c4c")]
    [InlineData("UI_Cull", "turned", Nothing)]
    [InlineData("UI_Cull", "", Red)]
    [InlineData("UI_Hole", "_Radius", Nothing)]
    [InlineData("UI_Hole", "", Red)]
    [InlineData("Sprite_Glint", "_MaxDark", "#ff800000")]
    public void Materials_change_how_a_thing_is_drawn(string shader, string with, string expected)
    {
        var image = Patch(0, 0, 100, 100, Color.Red);
        image.Material = new Material("Test", shader);
        if (with == "turned")
            (image.RectTransform.Pivot, image.Transform.LocalEulerAngles) = (new(0.5f), new(0, 180, 0));
        else if (with.Length > 0)
            image.Material.SetFloat(with, with == "_Radius" ? 20 : 0.5f);
        Assert.Equal([expected], Colors((with == "turned" ? 0 : 50, 50)));
    }

    /// <summary>
    /// The scale is the smaller of width / 640 and height / 1136, so the canvas is never smaller
    /// than 640 by 1136. For 500 by 1136 it is 0.78125, and 1136 / 0.78125 gives 1454.08.
    /// </summary>
    [Theory]
    [InlineData(640, 1136, 640, 1136)]
    [InlineData(500, 1136, 640, 1454.08f)]
    [InlineData(1000, 1136, 1000, 1136)]
    [InlineData(1280, 2272, 640, 1136)]
    public void A_canvas_is_widened_to_the_stage_and_fills_it(int width, int height, float canvasWidth, float canvasHeight)
    {
        Screen.Resize(width, height);
        var rect = (RectTransform)sheet;
        Assert.Equal(new Vector2(canvasWidth, canvasHeight), rect.Size);
        // The canvas's upper right corner must land on the far corner of the screen, or the canvas
        // would leave a border or reach past it.
        var corner = camera.WorldToScreen(rect.ToWorld(new(rect.Rect.Max, 0)));
        Assert.Equal(new Vector2(width, height), new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y)));
        var image = Patch(0, 0, 0, 0, Color.Red);
        image.RectTransform.Stretch();
        Assert.Equal([Red, Red], Colors((0, 0), (width - 1, height - 1)));
    }

    [Fact]
    public void A_screen_that_rests_costs_no_memory()
    {
        var look = BoxLook.Read(XElement.Parse("<box radius='14'><edge size='4' color='#B93F1E'/><fill colors='#FF9F6B, #F2643D'/></box>"));
        // A hundred boxes in rows of eight, each with a patch and a text, every second text with a
        // rim, so that different ways of drawing are covered.
        for (int i = 0; i < 100; i++)
        {
            var box = Add<Box>(i % 8 * 75, i / 8 * 75, 67, 67);
            box.Look = look;
            Patch(5, 5, 20, 20, Color.Red, box.Transform);
            var text = Add<Text>(0, 0, 67, 67, box.Transform);
            (text.Font, text.RimWidth, text.Value) = ("title", i % 2 * 6, "A");
        }
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        // The average over 25 frames, each ticked and drawn. The surface is made outside, so that
        // its making isn't counted.
        Assert.InRange(Garbage.Of(() =>
        {
            for (int i = 0; i < 25; i++)
            {
                Frame.Tick();
                Stage.Draw(surface.Canvas);
            }
        }) / 25, 0, 1000);
    }

    [Fact]
    public void Only_what_changes_is_drawn_again()
    {
        // With a color as background, the last change below alters the whole stage.
        camera.Clear = ClearMode.Color;
        var mover = Patch(300, 300, 40, 40, Color.Red);
        var window = Add<Shape>(50, 500, 200, 200);
        window.Kind = ShapeKind.Disc;
        window.GameObject.AddComponent<ShapeMask>();
        var behind = Patch(0, 0, 200, 200, Color.Blue, window.Transform);
        var group = Add<Box>(400, 800, 100, 100).GameObject.AddComponent<CanvasGroup>();
        Patch(0, 0, 100, 100, Color.Green, group.Transform);
        var text = Add<Text>(100, 100, 200, 60);
        (text.Font, text.RimWidth, text.Value) = ("title", 6, "12");
        var soft = Patch(450, 100, 80, 80, Color.White);
        soft.Material = new Material("Hole", "UI_Hole");
        soft.Material.SetFloat("_Radius", 20);
        soft.Material.SetFloat("_Soft", 10);

        (string What, Action Change, int Most)[] changes =
        [
            ("nothing", () => { }, 0),
            ("moves", () => mover.Transform.LocalPosition += new Vector3(60, 0, 0), 10_000),
            ("rests", () => { }, 0),
            ("turns", () => mover.Transform.LocalEulerAngles = new(0, 0, 30), 10_000),
            ("a mask changes", () => window.From = 90, 50_000),
            ("a mask shows less", () => window.Amount = 0.4f, 50_000),
            ("something moves behind it", () => behind.Transform.LocalPosition += new Vector3(30, 30, 0), 50_000),
            ("a group fades", () => group.Alpha = 0.5f, 11_000),
            ("a text changes", () => text.Value = "13", 15_000),
            ("an effect changes", () => soft.Material.SetFloat("_Radius", 30), 10_000),
            ("another order", () => mover.Transform.SetAsLastSibling(), 20_000),
            ("gone", () => mover.GameObject.SetActive(false), 10_000),
            ("all", () => camera.Background = Color.Blue, 640 * 1136),
        ];
        using var view = new PiecewiseView();
        // The first pictures draw everything. After five of them the view should have settled, so
        // that "nothing" can demand 0 pixels.
        for (int i = 0; i < 5; i++)
            view.Show();
        // The changes build on each other and must stay in this order. A move of the 40 by 40
        // patch needs its old and new place, 3200 pixels, well under its limit of 10,000.
        foreach (var (what, change, most) in changes)
        {
            change();
            Frame.Tick();
            view.Show();
            // A limit of 0 means that nothing may be drawn. Any other limit also demands at least
            // one pixel, so that a change which was missed fails as well.
            Assert.True(view.Drawn <= most && (most == 0 || view.Drawn > 0), $"{what}: {view.Drawn} pixels are drawn");
        }
    }

    [Fact]
    public void A_sliced_picture_keeps_its_border()
    {
        using var surface = SKSurface.Create(new SKImageInfo(40, 40));
        surface.Canvas.Clear(SKColors.Blue);
        // Leaves 10 pixels of blue at the left, the right and the foot, which are 5 units each at
        // 2 pixels to the unit.
        surface.Canvas.DrawRect(10, 0, 20, 30, new SKPaint { Color = SKColors.Red });
        var page = new Texture("Page", surface.Snapshot(), 2);
        // Left and right 5 design units of blue; the foot's 5 units stretch with nothing, the top belongs to the middle.
        var sprite = new Sprite("Frame", page, SKRect.Create(40, 40), new(0.5f), new Vector4(5, 5, 5, 0));
        var image = Add<Image>(0, 0, 200, 100);
        (image.Sprite, image.Kind) = (sprite, ImageKind.Sliced);
        // The borders stay 5 units wide on the larger image: blue at x 2, red from x 8. Stretched
        // as a whole, the left blue would be 50 wide and cover x 8 too.
        Assert.Equal([Blue, Red, Blue, Red, Blue], Colors((2, 50), (8, 50), (197, 50), (100, 92), (100, 97)));
    }
}
