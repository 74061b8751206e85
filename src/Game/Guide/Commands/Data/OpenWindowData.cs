/// <summary>
/// Holds the view name that OpenWindowCmd passes to ShowView.
/// </summary>
public sealed class OpenWindowData
{
    public string WindowName = "";
}
