public sealed class GameNoticeViewData
{
    public string textCommonTitle = "";
    public string textTitle = "";
    public string textContent = "";
    /// <summary>Shows an error to developers instead of news to players.</summary>
    public bool isErrorPopDebug;
    /// <summary>0 when it opened by itself.</summary>
    public int openType = 1;
}
