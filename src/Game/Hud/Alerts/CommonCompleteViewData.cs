/// <summary>What there is to say when everything is done.</summary>
public sealed class CommonCompleteViewData
{
    public string title;
    public string content;
    /// <summary>"Play" when nothing is given.</summary>
    public string btnStr;
    public Action callback;
    public CommonCompleteBtnType btnType;
}
