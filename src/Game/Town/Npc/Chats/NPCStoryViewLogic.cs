/*
 * Greets the player on behalf of one guest, offers what can be done now and holds the panel that
 * is chosen. Every change of panel goes through ChangeNpcStoryState; a panel returns by asking for
 * StoryState_Choose, which makes ShowButtons look up everything afresh. The panels then call a
 * JudgeHide method or CloseAfterTreat, which decide whether the hub closes. On the way out OnExit
 * works out what the guest still has to offer and sends it as the next bubble.
 */
using QTK;

/// <summary>A word with a guest: a story, a treat or a question. Each has a panel that opens in here.</summary>
[PrefabPath("NPCStoryView")]
public sealed class NPCStoryViewLogic : CountedDialogLogic
{
    /// <summary>
    /// The order matters: ChangeNpcStoryState turns these values into indexes of _NpcStoryViewList.
    /// </summary>
    public enum NpcStoryState { StoryState_Choose, StoryState_Dialog, StoryState_Eat, StoryState_Answer, StoryState_No_Eat, StoryState_No_Answer }

    public Text lbName;
    public Image spNpc;
    public Text lbContent;
    public GameObject btnDialogue;
    public GameObject btnEat;
    public GameObject btnAnswer;
    public Text lbDialogue;
    public Text lbAnswer;
    public Transform _StoryViewParent;
    public GameObject _ContentBg;
    public GameObject _Btns;
    /// <summary>The panels: dialogue, treat, quiz, tips.</summary>
    public List<GameObject> _NpcStoryViewList = [];

    NpcStoryState _npcStoryState;
    NPCStoryAnswerViewLogic _npcStoryAnswerLogic;
    /// <summary>
    /// True once the guest has been treated, which keeps OnExit from offering another treat.
    /// </summary>
    bool Eating;

    public NPCStoryViewLogicData Data { get; private set; }
    /// <summary>The guest's next stage; empty without one.</summary>
    public List<INPCStoryDialogueVO> npcDialogueVOList { get; private set; } = [];

    static NPCStoryModel Chats => Player.npcStoryModel;
    /// <summary>
    /// orderState is true when GuestChat found that the guest takes no treat at the moment.
    /// </summary>
    bool CanFeed => !Data.orderState && !Eating && Data.cookbookVOList.Count > 0;
    bool CanQuiz => Chats.IsCanAnswerNPC(Data._characterID) && Chats.GetCanAnswerNum() > 0;

    public static void TipsView(string tipsKey) => TipViewLogic.Show(LocalizedLang.GetUIValueByKey(tipsKey));

    public override void OnEnter()
    {
        this.CoverHud(TopUIInfoType.BOOMING, TopUIInfoType.ENTERTAIN, TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
        Data = DataOrNew<NPCStoryViewLogicData>();
        // An empty list makes CanFeed false, so the switch also holds for data that was not made
        // by GuestChat.
        if (!Chats._NpcStoryBtnShow().Cookie)
            Data.cookbookVOList = [];
        if (StoryDataManager.Instance.GetCharacterById(Data._characterID) is { } guest)
        {
            lbName.Value = LocalizedLang.GetStoryValueByKey(guest.gameName);
            spNpc.Sprite = Load<Sprite>(guest.potraitName);
        }
        lbContent.Value = Chats.GetNpcRandomGreetStr(Data._characterID);
        ShowButtons();
        ChatReports.SendWithProgress("g_interface_open");
    }

    void ShowButtons()
    {
        // Fetched again at each return, since a stage just told must no longer be offered.
        npcDialogueVOList = Chats.GetNPCStoryDialogueVO(Data._characterID) ?? [];
        btnDialogue.SetSelfActive(npcDialogueVOList.Count > 0);
        if (npcDialogueVOList is [var first, ..])
            LocalizedLang.SetNpcStoryDialogTextLocalization(lbDialogue, first.Options);
        btnEat.SetSelfActive(CanFeed);
        btnAnswer.SetSelfActive(CanQuiz);
        lbAnswer.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.NPCStory_BTN_ANSWER, $"{Chats.GetCanAnswerNum()}");
    }

    public void OnClickDialogue() => ChangeNpcStoryState(NpcStoryState.StoryState_Dialog);
    /// <summary>
    /// The button is hidden when CanFeed is false, but ShowNPCStoryView can call this directly, and
    /// then the tip explains.
    /// </summary>
    public void OnClickEat() => ChangeNpcStoryState(CanFeed ? NpcStoryState.StoryState_Eat : NpcStoryState.StoryState_No_Eat);

    public void OnClickAnswer()
    {
        bool hasTries = Chats.GetCanAnswerNum() > 0;
        if (hasTries)
            ChatReports.SendWithProgress("g_quiz_click");
        ChangeNpcStoryState(hasTries ? NpcStoryState.StoryState_Answer : NpcStoryState.StoryState_No_Answer);
    }

    public void ChangeNpcStoryState(NpcStoryState state)
    {
        // The field starts as StoryState_Choose, so asking for that at first does nothing; OnEnter
        // calls ShowButtons itself.
        if (state == _npcStoryState)
            return;
        _npcStoryState = state;
        _ContentBg.SetSelfActive(state == NpcStoryState.StoryState_Choose);
        _Btns.SetSelfActive(state == NpcStoryState.StoryState_Choose);
        // Forgotten on each change, so that closing the hub later doesn't reach a quiz panel that
        // has been left.
        _npcStoryAnswerLogic = null;
        if (state == NpcStoryState.StoryState_Choose)
        {
            ShowButtons();
            return;
        }
        // Handed to whichever panel opens, though only the tips panel reads it.
        string tipsKey = state == NpcStoryState.StoryState_No_Eat ? "NPCStory_NO_Order" : "NPCStory_NO_Quiz";
        // With four panels StoryState_Eat (2) gives index 1. StoryState_No_Eat (4) and
        // StoryState_No_Answer (5) are both held to 4 and give index 3, the tips.
        var template = _NpcStoryViewList[Math.Min((int)state, _NpcStoryViewList.Count) - 1];
        _npcStoryAnswerLogic = this.OpenPanel<ChatPanelLogic>(template, _StoryViewParent, tipsKey) as NPCStoryAnswerViewLogic;
    }

    /// <summary>With nothing left to do, the guest is left in peace.</summary>
    public void JudgeHideNpcButtle_Dialog()
    {
        if (!CanFeed && !CanQuiz)
            CloseViewAin();
    }

    public void JudgeHideNpcButtle_Answer()
    {
        // Story lines that are still untold keep the hub open.
        if (npcDialogueVOList.Count == 0)
            JudgeHideNpcButtle_Dialog();
    }

    public void CloseAfterTreat(bool wasFed)
    {
        // Set before closing, because OnExit reads it through CanFeed.
        Eating = wasFed;
        CloseViewAin();
    }

    public void OnClickClose()
    {
        // Null unless the quiz panel is open. A prize that was booked but not yet confirmed still
        // gets its flight.
        _npcStoryAnswerLogic?._GiveReward();
        CloseViewAin();
    }

    public override bool OnBackPressed()
    {
        // The press counts as handled even while an animation or the touch mask keeps it from
        // closing the hub.
        if (!isPlayAnimation && !ViewManager.Instance.GetTouchMaskVisible())
            OnClickClose();
        return true;
    }

    public override void OnExit()
    {
        base.OnExit();
        // Without an NPC for this character there is nobody to carry a bubble.
        if (Player.npcModel.GetNpcByCharacterId(Data._characterID) is not { } npc)
            return;
        // The same order as in GuestChat.WishOf: treat, question, story. Keep the two in step, or
        // the bubble will change its mind after the hub closes.
        var next = CanFeed ? NpcBubbleType.Bubble_Eat : CanQuiz ? NpcBubbleType.Bubble_Answer
            : npcDialogueVOList.Count > 0 ? NpcBubbleType.Bubble_Dialog : NpcBubbleType.Bubble_None;
        DispatchEvent(UserEventType.NPC_STORY_CLOSE_BUBBLE, new NpcBubbleData { npcID = npc.id, bubbleType = next });
    }
}
