/// <summary>
/// Holds the view's name without "(Clone)", which CloseWindowCmd appends.
/// </summary>
public sealed class CloseWindowData
{
    public string WindowName = "";
}
