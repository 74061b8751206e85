/// <summary>A message with one button, or a question with two.</summary>
public sealed class CommonAlertViewData
{
    /// <summary>1 for a message; anything else is a question.</summary>
    public int AlertType = 1;
    /// <summary>Only questions have one.</summary>
    public string title = "";
    public string content = "";
    /// <summary>"OK" when nothing is given.</summary>
    public string SureBtnStr, CancelBtnStr;
    public Action SureCallback, CancelCallback;
}
