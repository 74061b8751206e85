/*
 * Checks how assets are looked up, loaded and drawn. The first two tests write a small index and
 * open it, which must happen in that order; the others open the really built assets through
 * Content.Ready. That builds them once for the whole test run, so a build fault fails each test
 * that needs them.
 */
namespace Tests;

public class AssetTests : World
{
    [Fact]
    public void ThingsAreFoundByNameInAnyCaseAndMissingOnesAreNothing()
    {
        File.WriteAllText(DataFolder.File("greeting.txt"), "Welcome");
        File.WriteAllText(DataFolder.File(Assets.Index), new AssetEntry("Greeting", "text", "greeting.txt") + "\n");
        Assets.Open(Home);

        Assert.Equal("Welcome", Assets.Load<TextAsset>("gReeting").Text);
        // Both spellings must give one shared object, not two equal ones.
        Assert.Same(Assets.Load<TextAsset>("Greeting"), Assets.Load<TextAsset>("GREETING"));
        Assert.Null(Assets.Load<TextAsset>("farewell"));
        // The name exists, but as a text: the kind must fit as well.
        Assert.False(Assets.Has<Texture>("Greeting"));
    }

    [Fact]
    public void WhatIsReadElsewhereArrivesAtTheStartOfATick()
    {
        File.WriteAllText(DataFolder.File(Assets.Index), new AssetEntry("Greeting", "text", "greeting.txt") + "\n");
        Assets.Open(Home);
        TextAsset got = null;
        Assets.LoadAsync<TextAsset>("greeting", text => got = text);
        // The callback must not run inside LoadAsync itself, only in a later tick.
        Assert.Null(got);
        // The reading takes an unknown number of ticks, so it ticks until the text is there, for
        // five seconds at most.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frame.Tick();
            return got is not null;
        }, 5000));
        Assert.Same(got, Assets.Load<TextAsset>("greeting"));
    }

    [Fact]
    public void PicturesKeepTheirDrawnSizeThoughTheirEdgesAreCutOff()
    {
        Content.Ready();
        var coin = Assets.Load<Sprite>("common_gold_small_new");
        Assert.Equal(new Vector2(60), coin.Size);
        Assert.Equal("items", Assets.Entries.Single(entry => entry.Kind == "sprite" && entry.Name == coin.Name).Atlas);
        Assert.Equal("common_gold_small_new(Clone)", Assets.Load<Atlas>("items").GetSprite("common_gold_small_new").Name);
        Assert.Null(Assets.Load<Atlas>("food").GetSprite("common_gold_small_new"));

        using var picture = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(60, 60));
        var painter = new Painter();
        painter.Begin(picture.Canvas, Matrix4x4.Identity);
        painter.Image(coin, 0, 0, 60, 60, Color.White);
        painter.End();
        using var pixels = SkiaSharp.SKBitmap.FromImage(picture.Snapshot());
        // Drawn at full size, the coin must cover the top middle and leave the corner empty, so
        // the cut edges are still allowed for.
        Assert.True(pixels.GetPixel(30, 6).Alpha > 250 && pixels.GetPixel(4, 4).Alpha == 0);
    }

    [Fact]
    public void EveryColourThemeHasAllItsPictures()
    {
        Content.Ready();
        string[] themes = ["blue", "green", "purple", "red", "lightpurple", "orange", "lightblue", "lightyellow", "lightgreen"];
        string[] names = ["{0}_fang_en", "{0}_fang_empty_en", "{0}_wenhao_en", "{0}_yuan_en", "{0}_line_en", "{0}_window", "{0}_main_window",
            "ui_main_scene_theme_{0}", "{0}_en_1", "{0}_en_26"];
        // Nine themes by ten patterns make 90 names; all that are missing are reported together.
        var missing = themes.SelectMany(theme => names.Select(name => string.Format(name, theme))).Where(name => !Assets.Has<Sprite>(name));
        Complaints.None(missing);
    }

    /// <summary>Windows and macOS read no letters from the web's packed form.</summary>
    [Fact]
    public void LetteringIsPlainTrueType()
    {
        Content.Ready();
        var fonts = Assets.Entries.Where(entry => entry.Kind.EndsWith("font", StringComparison.Ordinal)).ToList();
        // Assert.All passes on an empty list, so without this line a test that finds no fonts
        // would succeed.
        Assert.NotEmpty(fonts);
        // These four bytes open a TrueType file; a web font starts with "wOFF" or "wOF2".
        Assert.All(fonts, font => Assert.Equal([0, 1, 0, 0], File.ReadAllBytes(Assets.PathOf(font))[..4]));
    }
}
