/// <summary>Nothing to see, but it stops touches.</summary>
public sealed class EmptyRayCast : Graphic
{
    protected override void Paint(Painter painter) { }
}
