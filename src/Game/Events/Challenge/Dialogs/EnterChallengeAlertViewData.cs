public sealed class EnterChallengeAlertViewData
{
    public string title, content, btnStr;
    /// <summary>The level; null for no ranking.</summary>
    public GameCsvData gameData;
    public Action confirmCallback, closeCallback;
}
