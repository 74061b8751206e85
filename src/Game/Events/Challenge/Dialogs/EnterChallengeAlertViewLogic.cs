/*
 * Shows the caller's texts and, when Data.gameData names a level, a ranking of the player among
 * the entries from Challenge.Rivals. ShowRanking settles names and scores, then sorts, then
 * numbers the ranks, and only then fills the list. If the player stands below RowsInSight,
 * SelfRankItem repeats that row and PinOwnRow shows or hides it as the list scrolls. Both buttons
 * end in Answer.
 */
using QTK;

/// <summary>Before a challenge level: where the player stands among its rivals, and the way in.</summary>
[PrefabPath("EnterChallengeAlertView")]
public sealed class EnterChallengeAlertViewLogic : DialogLogic
{
    const int RowsInSight = 5;

    public Text TitleText, ContentText, ButtonText;
    public Image TicketIcon;
    public CircularListView RankList;
    /// <summary>Stands in for the player's row while that is out of sight.</summary>
    public ChallengeRankItemLogic SelfRankItem;
    /// <summary>Fills the place of a ranking that isn't there.</summary>
    public GameObject NoRanking;

    [NotCopied] public ChallengeRankVO selfRankVo;

    EnterChallengeAlertViewData Data;
    bool isAnswered;

    static ChallengeLevelModel Challenge => Player.challengeLevelModel;

    public override void OnEnter()
    {
        Data = DataOrNew<EnterChallengeAlertViewData>();
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.CHALLENGETICKE).WithoutPlus();
        (TitleText.Value, ContentText.Value, ButtonText.Value) = (Data.title ?? "", Data.content ?? "", Data.btnStr ?? "");
        TicketIcon.Sprite = Load<Sprite>(Challenge.IsStepped ? "ui_challenge_new_ticket_small" : "ui_challenge_ticket_small");
        var entries = Data.gameData is { } level ? Challenge.Rivals.GetChallengeRobots(level.level_id, level.stage) : null;
        NoRanking.SetActive(entries is null);
        if (entries is not null)
            ShowRanking(entries);
        // Comes after ShowRanking, which sets selfRankVo; without an entry, score and rank are
        // reported as 0.
        ChallengeReport.Follow(this, ChallengeScreen.Entry, selfRankVo?.currentScore ?? 0, selfRankVo?.rank ?? 0);
    }

    public override bool OnBackPressed()
    {
        if (!isPlayAnimation)
            OnClickClose();
        return true;
    }

    public void OnClickConfirm() => Answer(Data.confirmCallback);
    public void OnClickClose() => Answer(Data.closeCallback);

    void Answer(Action answer)
    {
        if (isAnswered)
            return;
        // Set before the callback runs, so that neither a second click nor the callback itself can
        // answer again.
        isAnswered = true;
        answer?.Invoke();
        CloseViewAin();
    }

    void ShowRanking(List<ChallengeRankVO> entries)
    {
        var profile = Player.userDataModel;
        int best = Challenge.GetStageScore(Data.gameData.level_id);
        selfRankVo = entries.Find(static entry => entry.userId == ChallengeRankVO.PlayerId);
        // A player without an entry gets one only with a score above zero. It is added to the very
        // list that GetChallengeRobots returned.
        if (selfRankVo is null && best > 0)
            entries.Add(selfRankVo = new() { userId = ChallengeRankVO.PlayerId });
        if (selfRankVo is not null)
        {
            PlayerPortrait.GiveDefaults();
            (selfRankVo.userName, selfRankVo.headId, selfRankVo.initialScore) = (profile.UserName, profile.CharacterID, best);
        }
        // The player counts with the stored best, a rival with the score worked out for the
        // present second.
        foreach (var entry in entries)
            entry.currentScore = entry == selfRankVo ? best : entry.ScoreAt(WallClock.UnixSeconds);
        // Equal scores are ordered by userId and still get ranks of their own: 900, 700, 700
        // become 1, 2, 3.
        List<ChallengeRankVO> ranking = [.. entries.OrderByDescending(static entry => entry.currentScore).ThenBy(static entry => entry.userId)];
        for (int i = 0; i < ranking.Count; i++)
            ranking[i].rank = i + 1;
        RankList.UpdateList(ranking, this);
        // The pattern also fails on null, so a player without an entry leaves here too.
        if (selfRankVo is not { rank: > RowsInSight })
            return;
        (SelfRankItem.data, SelfRankItem.parentLogic) = (selfRankVo, this);
        SelfRankItem.Init();
        RankList.GetComponent<ScrollView>().ValueChanged.Add(PinOwnRow);
        // Sets the pinned row's state before the first scrolling.
        PinOwnRow(default);
    }

    void PinOwnRow(Vector2 position)
    {
        // The pinned row shows when no cell holds the player's entry, or when that cell's middle
        // is lower than the pinned row; it hides once the real row has reached its height.
        var own = RankList.GetItemList.Find(cell => cell.GetComponent<ChallengeRankItemLogic>().data == selfRankVo)?.RectTransform;
        SelfRankItem.SetSelfActive(own is null || own.ToWorld(new(own.Rect.Center, 0)).Y < SelfRankItem.Transform.Position.Y);
    }
}
