/*
 * Finds the view by its name plus "(Clone)" and closes it.
 */
using QTK;

public sealed class CloseWindowCmd : GuideDataCmd<CloseWindowData>
{
    protected override void Run() => ViewManager.Instance.CloseView(GameObject.Find(data.WindowName + "(Clone)"), false);
}
