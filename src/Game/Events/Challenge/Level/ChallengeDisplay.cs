/*
 * Runs the challenge part of the level screen. Begin does nothing for other lines; for a challenge
 * it hangs the banners, builds ChallengeUI, listens to the level's events and sets up the limit
 * and the medals. After that OnFrame counts down a timed level, events bring changes of moves and
 * score, and Collect sends off what was found. Moves and seconds share one path, as Counter,
 * Scroller and ShowRest work on the widget that IsTimed picks. The numbers themselves live in
 * Stage.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Score, medals and the moves or seconds that are left in a challenge level, and the flights of what is found there.</summary>
public sealed class ChallengeDisplay : ScreenPart
{
    const float BarSeconds = 0.5f, BarLength = 470;
    const string Spent = "GameUIView_LimitStepCount_over_ani";
    const int Trails = 5;

    /// <summary>
    /// Offsets for the two inner points of a trail's path, taken in turn: of five trails, the
    /// fourth and fifth use the first two pairs again.
    /// </summary>
    static readonly (Vector3 First, Vector3 Second)[] bends =
        [(new(0.5f, 1.6f, 0), new(2.5f, 1.4f, 0)), (new(0.5f, 1, 0), new(2.5f, 0.8f, 0)), (new(0.5f, 0, 0), new(2.5f, -0.5f, 0))];

    public Image WindowLeft, WindowRight;
    /// <summary>It lies right behind the dog.</summary>
    public GameObject DogWindow;
    /// <summary>What makes room for it.</summary>
    public List<GameObject> Replaced = [];

    /// <summary>
    /// One icon stands in challengItems for each clock still to be found; OnCollectItem takes them
    /// from the end.
    /// </summary>
    readonly List<GameObject> medalList = [], challengItems = [];
    /// <summary>The next medal to light.</summary>
    int medalScoreIndex;
    /// <summary>
    /// Runs parallel to medalList once ShowMedals has built it. The scores must ascend, as the last
    /// is taken for the biggest and FillBar lights the medals in order.
    /// </summary>
    List<int> medalScoreList = [];
    int biggestScore;
    Tween barAnim;
    /// <summary>
    /// The clock doesn't run before ENTER_STAGE sets the first flag. The second remembers whether
    /// the counter is in its spent state.
    /// </summary>
    bool canUpdateChallengeTime, isHideStep;
    /// <summary>
    /// No rest time gives -1, so the clock's first frame writes the number.
    /// </summary>
    int shownSeconds = -1;

    /// <summary>Null in levels of other lines.</summary>
    public ChallengeUI ChallengeUI { get; private set; }

    static bool IsTimed => StageLogicData.IsTimed;
    Animation Counter => IsTimed ? ChallengeUI.TimeLimitObj : ChallengeUI.StepLimitObj;
    UIAutoScrollNumber Scroller => IsTimed ? ChallengeUI.TimeScroller : ChallengeUI.StepScroller;

    public override void Begin()
    {
        if (Line != GameCSVType.Challenge)
            return;
        UpdateWindowBg();
        SwitchChallengeState();
    }

    public override void Leave() => HideChallengeUI();

    /// <summary>Hangs a banner on each side of the window. They are named by the way their fir twigs point.</summary>
    void UpdateWindowBg()
    {
        foreach (var (side, banner) in ((Image, string)[])[(WindowLeft, "challenge_right"), (WindowRight, "challenge_left")])
        {
            side.Sprite = Load<Sprite>(banner);
            side.GameObject.SetActive(true);
        }
    }

    void SwitchChallengeState()
    {
        if (Load<GameObject>("ChallengeUI") is not { } template)
        {
            Log.E("ChallengeUI null!!");
            return;
        }
        ChallengeUI = Instantiate(template, Transform).Name("ChallengeUI").GetComponent<ChallengeUI>();
        ChallengeUI.Transform.SiblingIndex = DogWindow.Transform.SiblingIndex;
        ChallengeUI.Waiters.LoadNextWaiterPuppet();
        foreach (var part in Replaced)
            part.SetActive(false);
        ChallengeUI.ScoreText.InitUI(BarSeconds);
        // The handlers use ChallengeUI without a null check, so they are added only after it
        // exists.
        Hear(Level.PlayChallengeScoreAnim, PlayChallengeScoreAnim);
        Hear(Level.UpdateChallengeScore, UpdateChallengeScore);
        Hear(Level.UpdateChallengeStep, UpdateChallengeStep);
        Hear(Level.OnRefreshCookbookBubble, (_, _) => ChallengeUI.Waiters.PlayPuppetAndCookAim(false));
        Hear(UserEventType.ENTER_STAGE, (_, _) => canUpdateChallengeTime = true);
        ShowLimit(Screen.gameConfig);
        ShowMedals(Screen.gameConfig);
    }

    protected override void OnFrame() => UpdateChallengeTime();

    /// <summary>The clock stands while a guide speaks or a dialog is open, and when the board is solved.</summary>
    void UpdateChallengeTime()
    {
        if (ChallengeUI is null || !IsTimed || !canUpdateChallengeTime || Stage.IsWon || Screen.DisableDraw || GuideManager.Instance.IsPlayGuide())
            return;
        Stage.ChallengeRestTime = MathF.Max(0, Stage.ChallengeRestTime - Clock.Delta);
        // The counter is touched only when the whole second changes, as from 12.01 to 11.99. The
        // fraction is cut, so it already shows 0 during the last part of a second.
        if (shownSeconds != (int)Stage.ChallengeRestTime)
            ShowRest(shownSeconds = (int)Stage.ChallengeRestTime);
    }

    /// <summary>A clock becomes moves that fly to their counter; a dish flies to the waiter who asked for it.</summary>
    public void Collect(GameLetterElement element)
    {
        var (found, flying) = (element.Data, element.Transform);
        // Whatever isn't GPT_CHALLENGE_COLLECTION is treated as a dish. Its score is booked at
        // once, its collection only when the flight ends.
        if (found.GPT != GamePlayType.GPT_CHALLENGE_COLLECTION)
        {
            Stage.CollectCookbookScore();
            flying.ScaleTo(0.5f, 1);
            flying.MoveTo(ChallengeUI?.Waiters.ChallengeCookImg.Transform.Position ?? default, 1).SetEase(Ease.InOutSine).OnComplete(() =>
            {
                element.Recovery();
                if (found.GPT == GamePlayType.GPT_CHALLENGE_JUMP_COOKBOOK)
                    Stage.OnCollectJumpCookbook();
                else
                    Stage.OnCollectCookbook();
                ChallengeUI?.Waiters.PlayPuppetAndCookAim(true);
            });
            return;
        }
        flying.ScaleTo(0, 0.1).OnComplete(element.Recovery);
        // The results don't wait for the number to arrive.
        bool isWon = Stage.IsWon;
        // With the board won, the clock is booked now; otherwise OnCollectItem books it when the
        // number lands. The captured isWon keeps it to one booking, even if the board is won
        // during the flight.
        if (isWon)
            Stage.OnCollectChallengeItem();
        ViewManager.Instance.ShowView<CollectNumberMoveLogic>(new CollectNumberMoveData
        {
            pos = flying.Position, moveTargetPos = ChallengeUI is null ? default : Counter.Transform.Position, CallBack = () => OnCollectItem(isWon),
            Num = IsTimed ? Stage.m_challengeItem_AddTime : Stage.m_challengeItem_AddStep,
        }, ViewManager.ViewLayer.POP, true);
    }

    void HideChallengeUI() => ChallengeUI?.Anim.Play("exit");

    void ShowLimit(GameCsvData level)
    {
        // The rule's condition is the number of clocks; a level without the rule has 0, and the
        // frame stays hidden.
        int clocks = level.GetGamePlayCsvData(GamePlayType.GPT_CHALLENGE_COLLECTION)?.condition.ToInt() ?? 0;
        ChallengeUI.ChallengeCollectObj.SetActive(clocks > 0);
        for (int i = 0; i < clocks; i++)
        {
            challengItems.Add(Screen.CloneGamemObject(ChallengeUI.ChallengeCollectItem, ChallengeUI.ChallengeCollectParent.Transform, default));
            challengItems[i].SetActive(true);
        }
        ChallengeUI.TimeLimitObj.SetSelfActive(IsTimed);
        ChallengeUI.StepLimitObj.SetSelfActive(!IsTimed);
        // Seconds are stored whole and shown cut to an int. Moves are only stored here; their
        // number is drawn by UpdateChallengeStep.
        if (IsTimed)
            ShowRest((int)(Stage.ChallengeRestTime = level.time));
        else
            Stage.ChallengeRestStep = level.step;
    }

    void ShowMedals(GameCsvData level)
    {
        medalScoreList = level.GetMedalScoreConfig();
        biggestScore = medalScoreList.LastOrDefault();
        Log.I((medalScoreList.Count == 0 ? "biggest score: Error " : "biggest score:") + biggestScore);
        // Leaving here avoids a division by zero below and keeps medalList empty, so FillBar
        // lights nothing.
        if (biggestScore == 0)
            return;
        bool isStepped = Player.challengeLevelModel.IsStepped;
        foreach (int score in medalScoreList)
        {
            // The medals lie on a shallow arc that is lowest at x 240. With a biggest score of
            // 1000, a score of 500 gives x 250 and y about -49.7, and 1000 gives x 485 and y about
            // -42.9.
            float x = score / (float)biggestScore * BarLength + 15;
            var medal = Screen.CloneGamemObject(ChallengeUI.MedalItem, ChallengeUI.MedalParent, new(x, MathF.Abs(x - 240) / 240 * 7 - 50, 0));
            medal.SetActive(true);
            medal.GetComponent<Image>().Sprite = Load<Sprite>(isStepped ? "challenge_badge_slot" : "challenge_star");
            // The count is read before Add, so without steps the first three medals get the plain
            // star and later ones the red.
            medal.Transform.GetChild(0).GetComponent<Image>().Sprite
                = Load<Sprite>(isStepped ? "ui_challenge_new_badge_nomal" : medalList.Count < 3 ? "challenge_fillstar" : "challenge_fillstar_red");
            medalList.Add(medal);
        }
    }

    void UpdateChallengeStep(int tag, object data)
    {
        // After the win a late event can't reset the number that PlayChallengeScoreAnim runs down
        // to 0.
        if (!Stage.IsWon)
            ShowRest(Stage.ChallengeRestStep);
    }

    /// <summary>A counter that has run out steps back, until a clock fills it again.</summary>
    void ShowRest(int rest)
    {
        Scroller.StartNumber = rest;
        Scroller.InitUI(1);
        // Compares the flag with rest < 1, so the animation changes only at the border: 2 to 1
        // does nothing, 1 to 0 plays it, 0 to 5 puts it back to its start.
        if (isHideStep == rest < 1)
            return;
        isHideStep = rest < 1;
        Counter.Stop();
        if (isHideStep)
            Counter.Play(Spent);
        else
            Counter.Sample(Spent, 0);
    }

    void UpdateChallengeScore(int tag, object data)
    {
        ChallengeUI.ScoreText.TargetNumber = Stage.ChallengeScore;
        var bar = ChallengeUI.MedalBar;
        float share = biggestScore > 0 ? MathF.Min(1, Stage.ChallengeScore / (float)biggestScore) : 0;
        // The bar never runs back. The share is compared with where the bar stands now, which may
        // be halfway through a tween.
        if (share <= bar.Value)
            return;
        // Two tweens must not write the same bar; the new one goes on from the value the old one
        // reached.
        barAnim?.Kill();
        ChallengeUI.MedalBarEffect.SetActive(false);
        barAnim = Tween.Between(bar.Value, share, BarSeconds, FillBar).SetTarget(bar).OnComplete(() => ChallengeUI.MedalBarEffect.SetActive(true));
    }

    /// <summary>
    /// The tween calls this with growing shares. The medal index only moves forward, so a medal
    /// lights once, and one large step can light several.
    /// </summary>
    void FillBar(float share)
    {
        ChallengeUI.MedalBar.Value = share;
        // Half a point makes up for what the share has lost in rounding.
        while (medalScoreIndex < medalList.Count && share * biggestScore + 0.5f >= medalScoreList[medalScoreIndex])
            SetMedalStar();
    }

    void SetMedalStar()
    {
        var medal = medalList[medalScoreIndex++].Transform;
        medal.GetChild(0).SetSelfActive(true);
        PlayOn("effect_challengestar", medal, 1);
        PlaySound("sound_main_xingxinghuafei_2");
    }

    /// <summary>What is left on the counter flies up to the bar as points.</summary>
    void PlayChallengeScoreAnim(int tag, object data)
    {
        var start = Counter.Transform.Position;
        var end = (medalList.Count > 0 ? medalList[^1].Transform : ChallengeUI.MedalBar.Transform).Position;
        for (int i = 0; i < Trails; i++)
        {
            var (first, second) = bends[i % bends.Length];
            Vector3[] path = [(start + end) / 2 + 0.3f * first, (start + end) / 2 + 0.3f * second, end];
            Screen.After(0.2f * i, () => PlayAt("Effect_LimitStepCount_lizituowei_1", start, 0.5f)?.Transform.MoveAlong(path, 0.5));
        }
        PlaySound("sound_level_star_flutter");
        Scroller.TargetNumber = 0;
        // The trails start from 0 to 0.8 seconds and fly for 0.5 each, so the bar begins to fill
        // after the third has landed at 0.9 and before the last lands at 1.3.
        Screen.After(1, () => UpdateChallengeScore(0, null));
        Screen.After(1.2f, () => Counter.Play(Spent));
    }

    /// <summary>The number may arrive when the level has been left.</summary>
    void OnCollectItem(bool isBooked)
    {
        if (!this.Exists())
            return;
        // A clock that Collect has booked after the win must not be booked again.
        if (!isBooked)
            Stage.OnCollectChallengeItem();
        if (challengItems is not [.., var last])
            return;
        challengItems.Remove(last);
        Destroy(last);
        if (challengItems.Count == 0)
            Screen.After(0.3f, () => ChallengeUI.ChallengeCollectObj.SetActive(false));
    }
}
