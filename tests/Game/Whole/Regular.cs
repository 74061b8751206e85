using Look;
using QTK;

namespace Tests;

/// <summary>
/// A player who reads every story, spends each star, takes what is given, and buys and watches nothing. Four combos in ten break, three bonus words
/// are found in a level, and every second level takes a hint.
/// </summary>
sealed class Regular
{
    const string Gifts = "(btn)?(Claim|Cliam|Clam|Receive|Collect|Confirm|Ok|Sure|noThanks)(Btn|Button|GO)?";
    const string WaysOut = "Cancel|Leave|.*Close.*|Back(Btn|Node)";

    const float LookAround = 1.2f;

    readonly Errands errands = new();
    int level, bonusWords, lostTurns;
    bool wantsHint, wantsSlip;

    public int Hints { get; private set; }
    public int Drawn { get; private set; }
    /// <summary>Words that the wheel took for others.</summary>
    public int Misread { get; private set; }
    /// <summary>He also goes home after every so many levels.</summary>
    public int HomeEvery { get; set; } = int.MaxValue;
    /// <summary>He also does what home offers besides the tasks: see <see cref="Errands"/>.</summary>
    public bool HasErrands { get; set; }
    /// <summary>Otherwise he only looks for the way home.</summary>
    public bool PlaysOn { get; set; } = true;

    static ObjectManager Player => ObjectManager.GetInstance();
    static GuideManager Guides => GuideManager.Instance;
    static int Stars => Player.itemDataModel.GetItemNum((int)EItemID.Star);
    static bool CanPay => Player.townTaskModel.GetReceiveTaskList()
        .Exists(task => task.TaskStatus == TownTaskState.STOP ? task.PropNum <= Stars : task.TaskStatus != TownTaskState.STASRT);

    /// <summary>Play can be pressed.</summary>
    public static bool IsAtHome => !Guides.IsPlayGuide() && TouchMap.Reachable().Exists(found => found.Button.Name == Play);

    static string Play => GameConst.GAME_TYPE == GameConstType.SUB ? "PlayBtn" : "PlayGameBtn";

    /// <summary>The wheel can be touched.</summary>
    public static bool IsInLevel => GameWorld.IsPlaying && Guides.mGameUIViewLogic is { DisableDraw: false } screen && !Guides.IsPlayGuide()
        && screen.LetterObjects is [var letter, ..] && GuideSpot.IsInSight(letter.m_Obj);

    /// <summary>Does the one thing that comes next, and waits a moment.</summary>
    public void Turn()
    {
        Frame.Run(0.4);
        if (Hand.Press("Play on"))
            return;
        if (GuideFollower.Shown() is not null)
        {
            Frame.Run(0.5);
            if (GuideFollower.Shown() is not null && !(Rng.Shared.Next(4) == 0 && HasGotIt()))
                GuideFollower.Follow(Frame.Tick);
        }
        else if (ViewManager.Instance.touchMaskActive || Guides.IsPlayGuide() && !GameWorld.IsPlaying)
            return;
        else if (QZStoryManager.Instance.isStorying)
            Read();
        else if (!DoWhatIsAsked())
            FindTheWayOut();
    }

    /// <summary>A guide's own button lies under its mask, which lets taps through to it.</summary>
    static bool HasGotIt()
    {
        if (Nodes.Find("GotitBtn") is not { } button)
            return false;
        Hand.Tap(Nodes.Middle(button));
        return true;
    }

    bool DoWhatIsAsked()
    {
        if (GameObject.FindComponent<FingerHintViewLogic>() is { letterBoxes: [var cell, ..] })
            Hand.Tap(Nodes.Middle(cell.GameObject));
        else if (IsInLevel)
            Guess();
        else if (GameObject.FindComponent<SuccessViewLogic>() is not null && Hand.Press(Gifts, CanPay || !PlaysOn || (GuideManager.Level - 1) % HomeEvery == 0 ? "HomeBtn" : "CommonButton", "CommonButton"))
            return Found();
        else if (GameObject.FindComponent<SettlementViewLogic>() is not null && Hand.Press("(full)?Next(Big)?Button"))
            return Found();
        else if (TaskViewLogic.isOpen && PlaysOn && CanPay
            && Hand.Press("completeNode_completeBtn", "startNode_starBtn", "quickNode_starBtn", "starAndAdNode_starBtn"))
            return Found();
        else if (TaskViewLogic.isOpen && !TaskViewLogic.taskLogic.IsIdle && ViewManager.Instance.openViewIdx <= 1)
            return true;
        else if (!IsAtHome)
            return false;
        else if (PlaysOn)
        {
            // First he sees what pops up.
            Frame.Run(LookAround);
            if (IsAtHome && (CanPay || !HasErrands || !errands.Begin()))
                Hand.Press(CanPay ? "TaskBtn" : Play);
        }
        return Found();
    }

    bool Found()
    {
        lostTurns = 0;
        return true;
    }

    static void Read()
    {
        // The first look is the free one.
        if (GameObject.FindComponent<CosplayChoseViewLogic>() is not null && Hand.Press("Card"))
            Frame.Run(0.3);
        if (!Hand.Press(Gifts, ".*Send.*"))
            Hand.Tap(Hand.Middle with { Y = Screen.Height * 0.2f });
    }

    /// <summary>On a screen that he did not ask for he takes what is free, and then tries one way out after the other.</summary>
    void FindTheWayOut()
    {
        int turn = lostTurns++ % 12;
        if (turn == 3 && PlaysOn && HasErrands && errands.DoChore())
        {
            lostTurns = 0;
            return;
        }
        // The question whether to quit is answered with no.
        if (turn < 3 || GameObject.FindComponent<QuitGameAlertViewLogic>() is null && turn < 6 && Hand.Press(Gifts))
            return;
        if (turn is 6 or 7 && Hand.Press(WaysOut))
            return;
        if (turn == 9)
            Hand.Escape();
        else if (turn == 11)
            Hand.Tap(new(8, Screen.Height / 2f));
    }

    void Guess()
    {
        var board = Guides.mGameViewLogic.nowPlane;
        if (level != GuideManager.Level)
            (level, bonusWords, wantsHint, wantsSlip) = (GuideManager.Level, 3, PlaysOn && GuideManager.Level % 2 == 0, GuideManager.Level % 10 < 4);
        if (board.GetUnDoneWordList() is not [_, ..] open)
            return;
        var row = board.GetPlaneLogicData().StageConfig;
        if (wantsHint)
        {
            wantsHint = false;
            int price = StaticDataManager.instance.GetIItemVOByItemId((int)EItemID.Hint).price;
            bool canPay = Player.itemDataModel.GetItemNum((int)EItemID.Hint) > 0 || Player.itemDataModel.GetItemNum((int)EItemID.Coin) >= price;
            Hints += canPay && Hand.Press("Tishi") ? 1 : 0;
        }
        else if (bonusWords > 0)
            Swipe(row.extraPools.ElementAtOrDefault(--bonusWords));
        else if (wantsSlip && open.Count <= row.RightWordsList.Count - 1)
        {
            wantsSlip = open.Count > 2;
            Swipe(open[Rng.Shared.Next(open.Count)]);
            Frame.Run(0.4);
            Swipe(IsInLevel ? row.word : null);
        }
        else
            Swipe(open[Rng.Shared.Next(open.Count)]);
    }

    void Swipe(string word)
    {
        if (word is not { Length: > 0 } || TouchMap.StrokeOf(word) is not { } stroke)
            return;
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.ADDWORDTOGAME, Compare);
        Hand.Draw(stroke);
        EventManager.Instance.RemoveEventListener(CustomEvent.EventTypeVal.ADDWORDTOGAME, Compare);

        void Compare(int tag, object read) => (Drawn, Misread) = (Drawn + 1, Misread + (((TouchWordVo)read).Word == word ? 0 : 1));
    }
}
