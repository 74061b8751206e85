/// <summary>A bar with round ends that grows from the left by its fill amount.</summary>
public sealed class BarImage : Image
{
    protected override void Paint(Painter painter)
    {
        if (FillAmount <= 0 || Sprite is null)
            return;
        var size = RectTransform.Size;
        // What is shorter than its two ends would be drawn as a sliver.
        float ends = Sprite.Size.X * size.Y / Sprite.Size.Y;
        painter.Sliced(Sprite, 0, 0, MathF.Max(ends, size.X * FillAmount), size.Y, Color);
    }
}
