public sealed class QuitGameAlertViewData
{
    public string content = "";
    /// <summary>"OK" when nothing is given.</summary>
    public string SureBtnStr, CancelBtnStr;
    public Action SureCallback, CancelCallback;
}
