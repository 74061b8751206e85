using QTK;

/// <summary>Asks whether to give up a challenge level.</summary>
[PrefabPath("ChallengeGoHomeAlert")]
public sealed class ChallengeGoHomeAlert : DialogLogic
{
    public GameObject TicketIcon;

    bool isCloseGame;

    public override void OnEnter()
    {
        TicketIcon.SetActive(Player.challengeLevelModel.IsStepped);
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, true);
    }

    public override void OnExit()
    {
        base.OnExit();
        DispatchEvent(CustomEvent.EventTypeVal.BAN_OPERTION, false);
    }

    public void OnClickStay() => CloseViewAin();

    public void OnClickQuit()
    {
        if (isCloseGame)
            return;
        isCloseGame = true;
        CloseViewAin();
        // A prop that was still at work may have won the level meanwhile.
        if (GameViewLogicData.Instance.StageData is not { IsWon: false, m_NowPlaneData: { } board })
            return;
        Player.challengeLevelModel.UseUpTicket();
        board.UploadGameOverData(false);
        NextPresses.ReportHome("home");
        UILOGO2Logic.Show(resLoader ??= new(), BackToMap);
    }

    /// <summary>Behind the curtain, so that the town is not seen in between.</summary>
    static void BackToMap()
    {
        EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.CLOSE_GAME, null);
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        Player.challengeLevelModel.OpenChallengeView(false);
        ResultsFlyOut.GoHome(1);
    }
}
