/*
 * Draws the same 600 turned pictures in two ways and reports by how many percent the engine's way
 * is slower. Run builds the scene and hands both ways to Watch.Both; Draw does either of them on
 * one shared surface. The bare way reads places, angles and sprites from the scene's images, so
 * both draw the same content. The two sealed classes choose between card and processor.
 */
using Desktop;
using SkiaSharp;

namespace Bench;

/// <summary>What the engine adds to drawing: many turned pictures through it, and the same ones by the drawing library alone.</summary>
abstract class Pictures(bool plain) : IMeasure
{
    const int Count = 600;
    const int Times = 200;
    const float Size = 64;
    const float MostAdded = 25;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    static readonly string[] names = ["wrapped-gift", "rocket", "light-bulb", "high-voltage"];

    public abstract string Name { get; }

    public void Run(Report report)
    {
        using var window = new GameWindow(!plain);
        window.Open();
        using var surface = Stage.CreateSurface(Screen.Width, Screen.Height);
        GalleryStage.Open("GalleryTask");
        var canvas = GameObject.Find("Canvas").Transform;
        // The page is opened only for its canvas; its own children would add work that the bare
        // way doesn't do.
        foreach (Transform child in canvas)
            child.GameObject.SetActive(false);

        // The fixed seed gives the same places and angles in every run, so that results can be
        // compared.
        var random = new Random(1);
        var images = new List<Image>();
        for (int i = 0; i < Count; i++)
        {
            var image = new GameObject("Picture").AddComponent<Image>();
            image.Sprite = Assets.Load<Sprite>(names[i % names.Length]);
            image.Transform.SetParent(canvas, false);
            image.Transform.LocalPosition = new(random.Next(-300, 300), random.Next(-540, 540), 0);
            image.Transform.LocalEulerAngles = new(0, 0, random.Next(360));
            image.RectTransform.SetSize(new Vector2(Size));
            images.Add(image);
        }

        var (engine, bare) = Watch.Both(Times, () => Draw(surface, images, true), () => Draw(surface, images, false));
        report.Add($"{Count} pictures through the engine", engine);
        report.Add($"{Count} pictures by SkiaSharp alone", bare);
        // Medians of 6 ms and 5 ms give (6 / 5 - 1) * 100 = 20 %, which is within the limit of 25.
        report.Add("the engine adds", (Report.Median(engine) / Report.Median(bare) - 1) * 100, "%", MostAdded);
    }

    static void Draw(SKSurface surface, List<Image> images, bool throughEngine)
    {
        if (throughEngine)
        {
            // Turning every picture by a degree makes the engine work out its transforms anew in
            // each frame. The cost of setting the angles counts as the engine's.
            foreach (var image in images)
                image.Transform.LocalEulerAngles += new Vector3(0, 0, 1);
            Stage.Draw(surface.Canvas);
        }
        else
        {
            surface.Canvas.Clear(SKColors.SkyBlue);
            using var paint = new SKPaint { IsAntialias = true };
            foreach (var image in images)
            {
                // The same work without an engine: a turn, a place, a picture.
                var at = image.Transform.LocalPosition;
                // The scene has its origin in the middle and y upwards, the canvas at the top left
                // and y downwards, so both the angle and y change sign. On a screen of 600 × 1000,
                // the place (100, 200) becomes (400, 300).
                var place = SKMatrix.CreateRotationDegrees(-image.Transform.LocalEulerAngles.Z)
                    .PostConcat(SKMatrix.CreateTranslation(Screen.Width / 2f + at.X, Screen.Height / 2f - at.Y));
                surface.Canvas.SetMatrix(place);
                var kept = image.Sprite.Kept;
                // Kept is in shares of the whole picture, and half is taken off to centre it on
                // the origin: from 0 to 1 becomes -32 to 32, and a trimmed edge at 0.25 becomes
                // -16.
                var target = new SKRect(Size * (kept.Left - 0.5f), Size * (kept.Top - 0.5f), Size * (kept.Right - 0.5f), Size * (kept.Bottom - 0.5f));
                surface.Canvas.DrawImage(image.Sprite.Texture.Image, image.Sprite.Source, target, smooth, paint);
            }
        }
        surface.Canvas.ResetMatrix();
        // Waits until the card is done; otherwise only the handing over of the commands would be
        // timed.
        if (Stage.Card is { } card)
            card.Flush(true, true);
        else
            surface.Canvas.Flush();
    }
}

sealed class PicturesOnCard() : Pictures(false)
{
    public override string Name => "Pictures with OpenGL";
}

sealed class PicturesPlain() : Pictures(true)
{
    public override string Name => "Pictures by the processor alone";
}
