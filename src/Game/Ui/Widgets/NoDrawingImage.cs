/// <summary>An invisible rectangle that takes touches.</summary>
public sealed class NoDrawingImage : Graphic
{
    protected override void Paint(Painter painter) { }
}
