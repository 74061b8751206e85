/// <summary>A picture that is only there to be touched.</summary>
public sealed class TransRectImage : Image
{
    protected override void Paint(Painter painter) { }
}
