/// <summary>A recycled grid that goes down.</summary>
public sealed class ScrollViewVertical : ScrollViewBase
{
    protected override int Axis => 1;
}
