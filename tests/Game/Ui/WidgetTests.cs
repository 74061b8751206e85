/*
 * Tries single widgets on one screen built from the template below, which the constructor shows
 * before each test. Texts and links are checked by their measures and by real taps, figures by the
 * clips that run on their tracks, and sparks by the colour of pixels in a captured picture. Where
 * a widget works frame by frame, a test sets a value, lets frames pass and then reads the result.
 */
using QTK;

namespace Tests;

public sealed class WidgetTests : ViewWorld
{
    /// <summary>
    /// The tests rely on the places, sizes and order in here: tap positions are worked out from the
    /// place of Mail, and the clips of Cook are called by number, wave being 0 and bow 1.
    /// </summary>
    const string Screen = """
        <view class="BaseViewLogic">
          <text name="Lines" class="MultipleLineWrapText" style="text" place="0 0 200 100"/>
          <text name="Line" class="SingleLineWrapText" style="text" place="0 100 200 40"/>
          <text name="Mail" class="HyperlinkText" style="text" align="UpperLeft" place="100 200 300 400">Look at ##https://example.org/a-rather-long-address## and at ##http://b.org##/##http://c.org##, but not at ##ftp://d.org##.</text>
          <puppet name="Cook"><node name="Arm"/>
            <clip name="wave"><node path="Arm"><key at="0" turn="0"/><key at="1" turn="90"/></node></clip>
            <clip name="bow"><node path="Arm"><key at="0" x="0"/><key at="1" x="9"/></node></clip>
            <SpineAnimationCtrl/>
          </puppet>
          <node name="Lid" playAutomatically="false"><clip name="open"><key at="0" y="0"/><key at="1" y="5"/></clip></node>
          <node name="Show"><VantorAnimationSpinCtrl><step of="Lid" play="open"/><step of="Cook" play="1"/><step of="Cook" play="x"/></VantorAnimationSpinCtrl></node>
          <text name="Rim" style="title" place="400 0 200 100">Rim</text>
        </view>
        """;

    readonly Transform screen;

    public WidgetTests() : base(("WidgetScreen", Screen))
    {
        screen = Manager.ShowView("WidgetScreen", null, ViewManager.ViewLayer.NORMAL, false).Transform;
        Frame.Tick();
    }

    [Fact]
    public void Texts_get_smaller_only_as_far_as_they_must()
    {
        var lines = screen.Find("Lines").GetComponent<MultipleLineWrapText>();
        // The size before any shrinking. Line has the same style, so it serves for both texts.
        float own = lines.FontSize;
        lines.Value = "Two short\nlines";
        Assert.Equal(own, lines.FontSize);
        // 132 characters are too many for 200 by 100 at the full size, so the size has to drop,
        // but not below the smallest.
        lines.Value = string.Concat(Enumerable.Repeat("many words ", 12));
        Assert.InRange(lines.FontSize, lines.SmallestSize, own - 1);
        Assert.True(lines.PreferredHeight <= 100);
        // The size is worked out anew for each text; a long one before must not leave a short one
        // small.
        lines.Value = "Short again";
        Assert.Equal(own, lines.FontSize);
        // Nothing fits into 3 by 2 pixels. The search has to end at the smallest size.
        lines.RectTransform.SizeDelta = new(3, 2);
        lines.Value = "Never fits";
        Assert.Equal(lines.SmallestSize, lines.FontSize);

        var line = screen.Find("Line").GetComponent<SingleLineWrapText>();
        line.Value = "A line that is a good deal too long";
        Assert.True(line.FontSize < own && line.PreferredWidth <= 200);
        // A little too long it stays as it is, and whole.
        line.Value = "Soup";
        // Ten pixels too narrow is still tolerated: neither a smaller size nor a second line. The
        // width is read after the text is set, since it depends on it.
        line.RectTransform.SizeDelta = new(line.PreferredWidth - 10, 40);
        Frame.Tick();
        Assert.Equal((own, false), (line.FontSize, line.Wraps));
    }

    [Fact]
    public void Links_can_be_tapped_on_every_line()
    {
        var mail = screen.Find("Mail").GetComponent<HyperlinkText>();
        var opened = new List<string>();
        mail.onHrefClick.Add(opened.Add);
        // The marks vanish only around http and https addresses. The ftp one keeps its marks and
        // is plain text, as is the slash between the two short links.
        Assert.Equal("Look at https://example.org/a-rather-long-address and at http://b.org/http://c.org, but not at ##ftp://d.org##.", mail.ShownText);
        var first = mail.CharacterRect(mail.ShownText.IndexOf("https"));
        var last = mail.CharacterRect(mail.ShownText.IndexOf(" and at") - 1);
        Assert.NotEqual(first.Y, last.Y);
        // Five taps but four openings, because character 2 lies in "Look". The long link is tapped
        // at its first and last character, which are on different lines. Character places count
        // from the middle of Mail, which is 100 + 300 / 2 = 250 across and 200 + 400 / 2 = 400
        // down; their y grows upwards, hence the minus.
        foreach (var place in new[] { first, last, mail.CharacterRect(2), mail.CharacterRect(mail.ShownText.IndexOf("b.org")),
            mail.CharacterRect(mail.ShownText.IndexOf("c.org")) })
            Tap(250 + place.Center.X, 400 - place.Center.Y);
        Assert.Equal(["https://example.org/a-rather-long-address", "https://example.org/a-rather-long-address", "http://b.org", "http://c.org"], opened);
    }

    [Fact]
    public void An_outline_takes_the_place_of_the_texts_own_rim()
    {
        var text = screen.Find("Rim").GetComponent<Text>();
        // Kept before the outline is added, since disabling the outline must bring back just these
        // values. While it is on, its width of 3 gives a rim of 6.
        var before = (text.RimWidth, text.RimColor);
        var outline = text.GameObject.AddComponent<OutlineEx>();
        (outline.OutlineColor, outline.OutlineWidth) = (Color.Blue, 3);
        Assert.Equal((6, Color.Blue, true), (text.RimWidth, text.RimColor, text.HasRim));
        outline.Enabled = false;
        Assert.Equal(before, (text.RimWidth, text.RimColor));
    }

    [Fact]
    public void A_silhouette_goes_behind_two_places()
    {
        var (right, left) = (new GameObject("Right"), new GameObject("Left"));
        (right.Transform.Position, left.Transform.Position) = (new(2, 0, 0), new(-2, 0, 0));
        var image = new GameObject("Shadow", true).AddComponent<Image>();
        image.GameObject.AddComponent<SilhouetteItem>().InitData("star", right.Transform, left.Transform);
        // Position, fill origin and visible share. Around each place the share falls by 1 per
        // unit: at 2 it is 0.5, at 2.25 it is 0.25, and at 3 nothing is left. Behind the left
        // place the image is filled from the other side, so the origin is 1 there.
        foreach (var (at, origin, seen) in new[] { (-3, 0, 0), (-2, 1, 0.5f), (-1.25f, 0, 1), (1.25f, 0, 1), (2, 0, 0.5f), (2.25f, 0, 0.25f), (3, 0, 0) })
        {
            image.Transform.Position = new(at, 0, 0);
            Frame.Run(0.05);
            // The position stands on both sides only so that a failure names its row.
            Assert.Equal((at, origin, seen), (at, image.FillOrigin, image.FillAmount));
        }
        Assert.NotNull(image.Sprite);
    }

    [Fact]
    public void Figures_are_started_by_number_and_step_by_step()
    {
        var cook = screen.Find("Cook").GetComponent<Puppet>();
        var control = cook.GetComponent<SpineAnimationCtrl>();
        // The track is cleared each time, so only a clip that was newly started shows up. The
        // second 0 changes nothing and starts nothing, the later 0 follows a 1 and starts wave
        // again, and 7 has no clip.
        Assert.Equal("wave, none, bow, wave, none", string.Join(", ", new[] { 0, 0, 1, 0, 7 }.Select(id =>
        {
            cook.ClearTrack(0);
            control.AnimationId = id;
            Frame.Tick();
            return cook[0]?.Name ?? "none";
        })));

        var steps = screen.Find("Show").GetComponent<VantorAnimationSpinCtrl>();
        var lid = screen.Find("Lid").GetComponent<Animation>();
        // This plays the first step only: the lid opens and the second track of Cook is still
        // empty.
        steps.PlayAnim = true;
        Frame.Run(0.05);
        Assert.Equal((true, null), (lid["open"].IsPlaying, cook[1]));
        // Each call goes one step on, though the argument stays 0. Step two plays clip 1 of Cook,
        // which is bow, on track 1. The last two calls meet "x", which is no clip number, and then
        // the end of the list; neither may throw.
        steps.PlayAnimation(0);
        Assert.Equal("bow", cook[1].Name);
        steps.PlayAnimation(0);
        steps.PlayAnimation(0);
    }

    [Fact]
    public void Sparks_vanish_behind_the_very_shape_of_a_panel()
    {
        var sheet = new GameObject("Sheet", true).RectTransform;
        sheet.SetParent(screen, false);
        var panel = new GameObject("Panel", true).AddComponent<Box>();
        panel.Transform.SetParent(sheet, false);
        // Around the middle (320, 568) the panel reaches from 170 to 470 across and from 418 to
        // 718 down. The point (174, 422) is inside that square but outside the rounded corner of
        // radius 100, so it tells the true shape from the rectangle.
        panel.RectTransform.SizeDelta = new(300, 300);
        panel.Look = BoxLook.Read(System.Xml.Linq.XElement.Parse("<box radius='100'><fill color='#FFFFFF'/></box>"));
        var sparks = new GameObject("Sparks", true).AddComponent<ParticleSystem>();
        sparks.Transform.SetParent(sheet, false);
        sparks.Sprites = [Assets.Load<Sprite>("fx_dot")];
        // One large red spark over everything.
        (sparks.Rate, sparks.Bursts, sparks.Size, sparks.Speed, sparks.Lifetime, sparks.Colors) = (0, [new(0, 1)], 2500, 0, 60, [Color.Red]);
        sparks.Play();
        Frame.Run(0.1);
        Assert.Equal((true, true, true), Red());
        // At the same depth the panel hides nothing yet. Only the move to z -40 below puts it
        // before the sparks.
        panel.GameObject.AddComponent<UIParticleDepthObject>();
        Assert.Equal((true, true, true), Red());
        panel.Transform.LocalPosition = new(0, 0, -40);
        Assert.Equal((false, true, true), Red());
        panel.GetComponent<UIParticleDepthObject>().alphaMode = UIParticleEnums.UIParticleMaskAlphaMode.Dithering;
        Assert.Equal((false, true, true), Red());
        panel.GetComponent<UIParticleDepthObject>().Enabled = false;
        Assert.Equal((true, true, true), Red());

        // In the middle of the panel, in its cut corner, and beside it.
        static (bool, bool, bool) Red() => (IsRed(320, 568), IsRed(174, 422), IsRed(100, 568));
        static bool IsRed(int x, int y)
        {
            // The crop counts y from the bottom, hence the subtraction. The panel is white and so
            // has much green as well; the limit on green keeps it from passing as red.
            var dot = SkiaSharp.SKBitmap.Decode(Stage.Capture().Crop(new(x, Engine.Screen.Height - y, 1, 1)).ToPng()).GetPixel(0, 0);
            return dot.Red > 200 && dot.Green < 120;
        }
    }
}
