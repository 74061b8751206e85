/// <summary>
/// Names the view whose opening animation must end; empty accepts any.
/// </summary>
public sealed class AwaitOpenWindowEndData
{
    public string WindowName = "";
}
