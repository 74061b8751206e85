/*
 * Shows a notice board in one of two modes, which OnEnter picks from Data.isErrorPopDebug. The
 * normal mode shows the title and content kept in the profile, or default texts where these are
 * empty, and reports opening and closing to analytics. The debug mode hides the title, shows the
 * content that the caller handed in and reports nothing.
 */
using QTK;

/// <summary>The board with the server's news. For developers it also shows errors.</summary>
[PrefabPath("GameNoticeView")]
public class GameNoticeViewLogic : CountedDialogLogic
{
    public Text CommonTitleLab, LabTitle, LabContent, ConfirmButtonText;

    [NotCopied] public GameNoticeViewData Data;
    [NotCopied] public bool m_IsDebugBoard;

    /// <summary>News of the game belong to no place.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        Data = DataOrNew<GameNoticeViewData>();
        // SetLocalization and OnExit both go by this flag, so it has to be set before either runs.
        m_IsDebugBoard = Data.isErrorPopDebug;
        if (!m_IsDebugBoard)
            AnalyticInit.OnEvent("g_notice", $$"""{"g_notice_open":1,"g_notice_openType":{{Data.openType}}}""");
    }

    public override void SetLocalization(int tag, object data)
    {
        var profile = Player.userDataModel;
        LabTitle.SetSelfActive(!m_IsDebugBoard);
        LabTitle.Value = m_IsDebugBoard ? "" : Either(profile.gameNoticeTitle, LangTypeKey.Notice_Default_Title);
        LabContent.Value = m_IsDebugBoard ? Data.textContent : Either(profile.gameNoticeContent, LangTypeKey.Notice_Default_Content);
        // Unlike the two texts above, this one comes from Data in both modes.
        CommonTitleLab.Value = Either(Data.textCommonTitle, LangTypeKey.Push_Title);
        LocalizedLang.SetUITextLocalization(ConfirmButtonText, LangTypeKey.Currency_OK);
    }

    public override void OnExit()
    {
        base.OnExit();
        if (!m_IsDebugBoard)
            AnalyticInit.OnEvent("g_notice", """{"g_notice_close":1}""");
    }

    public void OnClickClose() => CloseViewAin();

    static string Either(string text, LangTypeKey otherwise) => text.IsNullOrEmpty() ? LocalizedLang.GetUIValueByKey(otherwise) : text;
}
