/*
 * Asks one question with up to three replies and then shows the result in the same panel. The
 * first press goes through Judge, which books the prize, and ShowResult; the next one calls
 * _GiveReward, which only lets the prize fly, and returns to the hub. The hub also calls
 * _GiveReward when it is closed over this panel. What was won is held in `won` between the two
 * steps.
 */
using QTK;

/// <summary>A guest's question about food. It stays the same until it is answered, and every answer uses up one of the day's tries.</summary>
[PrefabPath("NPCStoryAnswerView")]
public sealed class NPCStoryAnswerViewLogic : ChatPanelLogic
{
    enum QuestionState { State_Answer, State_Result }

    /// <summary>
    /// Passed on as the source of the prosperity, not as an amount.
    /// </summary>
    const int ProsperityFromQuiz = 5;
    /// <summary>
    /// The order counts: index i also picks _RewardLineList[i] and _lbRewardNumList[i].
    /// </summary>
    static readonly EItemID[] Prizes = [EItemID.Coin, EItemID.Money, EItemID.ProsperousNums];

    public Text answerStr;
    public List<GameObject> btnAnswerList = [];
    public List<Text> lbBtnAnswerList = [];
    public GameObject questNode;
    public GameObject resultNode;
    public Text lbRight;
    public Text lbWrong;
    public GameObject _RightNode;
    public GameObject _RewardNode;
    /// <summary>Coins, diamonds and prosperity.</summary>
    public List<GameObject> _RewardLineList = [];
    public List<Text> _lbRewardNumList = [];

    INPCStoryAnswerVO npcAnswerVO;
    QuestionState questState;
    bool answerIsRight;
    List<ItemVO> won = [];

    public override void OnEnter()
    {
        npcAnswerVO = Player.npcStoryModel.GetRandomAnswerVO() ?? new();
        // Saved at once, because GetRandomAnswerVO returns a saved ID of 1 or more again. Leaving
        // and coming back can't draw another question.
        Player.npcStoryModel.SaveAnswerID(npcAnswerVO.ID);
        Log.I($"qwm--正确答案:[{npcAnswerVO.RightAnswer}] (right answer)");
        QuizStrState(true);
        LocalizedLang.SetNpcStoryAnswerTextLocalization(answerStr, npcAnswerVO.Question);
        ShowReplies(btnAnswerList, lbBtnAnswerList, npcAnswerVO.Answer1, npcAnswerVO.Answer2, npcAnswerVO.Answer3);
    }

    void QuizStrState(bool isQuest)
    {
        questNode.SetSelfActive(isQuest);
        resultNode.SetSelfActive(!isQuest);
    }

    /// <param name="index">From 1. After the answer the first button confirms.</param>
    public void OnClickAnswer(int index)
    {
        if (questState == QuestionState.State_Answer)
        {
            Judge(index);
            ShowResult();
            return;
        }
        _GiveReward();
        // The hub is taken before BackToHub closes this panel, and asked only afterwards, when
        // ShowButtons has refreshed the story lines that it checks.
        var hub = Hub;
        BackToHub();
        hub?.JudgeHideNpcButtle_Answer();
    }

    /// <summary>The prize is booked with the try that it cost, so that leaving the game now loses nothing.</summary>
    void Judge(int index)
    {
        // From here on a press confirms, so one question can't be judged or paid twice.
        questState = QuestionState.State_Result;
        answerIsRight = index == npcAnswerVO.RightAnswer;
        Player.npcStoryModel.ResetAnswerID();
        Player.npcStoryModel.AddTodayAnswerNum();
        won = answerIsRight ? RewardText.Items(npcAnswerVO.Reward, '|', ',') : [];
        foreach (var reward in won)
        {
            // Prosperity has to reach its level manager as well as the item count. Items outside
            // Prizes have no line here and don't fly, so they take the plain way through GetItem.
            if (reward.id == (int)EItemID.ProsperousNums)
                GrantProsperity(reward.num, ProsperityFromQuiz, InfoReportSource.UINpcStoryAnswer);
            else if (Prizes.Contains((EItemID)reward.id))
                Grant(reward.id, reward.num, InfoReportSource.UINpcStoryAnswer);
            else
                Player.itemDataModel.GetItem(reward.id, reward.num, EItemChgReason.None, InfoReportSource.UINpcStoryAnswer);
        }
    }

    void ShowResult()
    {
        QuizStrState(false);
        _RightNode.SetSelfActive(answerIsRight);
        lbWrong.GameObject.SetSelfActive(!answerIsRight);
        LocalizedLang.SetNpcStoryAnswerTextLocalization(lbRight, npcAnswerVO.RightContent);
        LocalizedLang.SetNpcStoryAnswerTextLocalization(lbWrong, npcAnswerVO.WrongContent);
        // Total adds up entries of the same item: 10 coins and 5 coins show as x15. The node stays
        // hidden after a wrong answer.
        _RewardNode.SetSelfActive(Prizes.Any(item => Total(won, item) > 0));
        for (int i = 0; i < Prizes.Length; i++)
            ShowCount(_RewardLineList[i], _lbRewardNumList[i], Total(won, Prizes[i]));
        btnAnswerList[1].SetSelfActive(false);
        btnAnswerList[2].SetSelfActive(false);
        LocalizedLang.SetUITextLocalization(lbBtnAnswerList[0], answerIsRight ? "NPCStory_Quiz_Right" : "NPCStory_Quiz_Wrong");
    }

    /// <summary>What was won flies to the top bar.</summary>
    public void _GiveReward()
    {
        for (int i = 0; i < Prizes.Length; i++)
            Fly(Prizes[i], Total(won, Prizes[i]), _RewardLineList[i].Transform.Position);
        // Emptied so that a second call finds nothing to let fly.
        won = [];
        AnalyticInit.Send("g_quiz_result", new { g_quiz_questionID = npcAnswerVO.ID, g_quiz_result = answerIsRight ? 1 : 2 });
    }
}
