/// <summary>What the top bar's back button does for a screen.</summary>
public sealed class TopUIViewCloseData
{
    public QTK.BaseViewLogic viewLogic;
    /// <summary>Instead of closing the screen.</summary>
    public Action callBack;
}
