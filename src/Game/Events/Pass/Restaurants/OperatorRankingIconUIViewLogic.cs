/*
 * Opens the ranking window from its main-screen button, ignoring taps made during a multiple
 * touch.
 */
using QTK;

public sealed class OperatorRankingIconUIViewLogic : MainUIButtonLogic
{
    public void OnClickUIBtn()
    {
        if (!IsMutipleTouch())
            ViewManager.Instance.ShowView<OperatorRankingViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
    }
}
