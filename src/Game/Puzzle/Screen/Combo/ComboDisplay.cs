using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Right words in a row: the number that pops up, the light over the screen, and what happens when the row breaks.</summary>
public sealed class ComboDisplay(GameUIViewLogic view) : ScreenPart(view)
{
    /// <summary>The number of the guide for lost combos.</summary>
    public const int ComboRecover = 6;
    /// <summary>After a number has popped up.</summary>
    const float SparksLeave = 0.25f, SparksArrive = 0.6f, BarFills = 1;
    /// <summary>After the last word nobody wants to wait for them.</summary>
    const float LastSparksLeave = 0.05f, LastSparksArrive = 0.3f, LastFillSeconds = 0.25f;
    /// <summary>Of a word's letters.</summary>
    const float LongestFlight = 1;

    /// <summary>How each theme tints the light.</summary>
    static readonly Dictionary<string, Color> glows = new()
    {
        ["red"] = Color.Parse("#FFF058C8"),
        ["orange"] = Color.Parse("#F8C897B4"),
        ["green"] = Color.Parse("#0EFA00C8"),
        ["lightgreen"] = Color.Parse("#00F3BAC8"),
        ["blue"] = Color.Parse("#31E9FDC8"),
        ["lightblue"] = Color.Parse("#31E9FDC8"),
        ["purple"] = Color.Parse("#FF9BFFA0"),
        ["lightpurple"] = Color.Parse("#9079FFC8"),
        ["lightyellow"] = Color.Parse("#EFFA20C8"),
    };


    public GamePlayCsvData m_comboPlayData;
    public GameObject lowComboFx, middleComboFx, highComboFx;

    /// <summary>By the clock of the scene.</summary>
    public float fullComboAt;

    /// <summary>The combo as the bar counts it.</summary>
    public int ComboOfTheRecord => Record.comboFinsh ? (Board?.m_maxCombo ?? 0) + 1 : Record.commboCount;

    public override void Listen()
    {
        Hear(Level.UPDATE_COMBO_VIEW, UpdateCombo);
        Hear(Level.INIT_COMBO_VIEW, InitComboView);
        Hear(Level.UPDATE_COMBO_TIPS, UpdateComboTips);
        Hear(Level.ClearComboBar, ClearComboBar);
    }

    void InitComboView(int tag, object data)
    {
        m_comboPlayData = Stage.m_mainStage.comboPlayData;
        screen.ComboView.initData(m_comboPlayData, screen.resLoader);
        screen.Prize.InitByRecord(m_comboPlayData);
    }

    void UpdateCombo(int tag, object data)
    {
        if (m_comboPlayData is not null)
            screen.ComboView.UpdateView(ComboOfTheRecord, true, false);
    }

    void UpdateComboTips(int tag, object data)
    {
        screen.Props.WithdrawRecovery();
        if (Line != GameCSVType.Challenge)
        {
            m_comboPlayData ??= Stage.m_mainStage.comboPlayData;
            if (m_comboPlayData is null || screen.ComboView.IsShowingSuccess)
                return;
        }
        // The first word of a row is no combo yet.
        if (Convert.ToInt32(data) - 1 is >= 1 and var combo)
            ShowComboTip(combo);
    }

    public void ShowComboTip(int comboCount)
    {
        screen.m_dogStateMachine.ChangeState(StateType.HappyState);
        // Whoever is faster than the sparks doesn't wait for them; but the last ones fill the bar.
        if (screen.ComoboTipsTraceEffect.ActiveSelf && Board is { m_comboFinsh: false })
            screen.ComboView.UpdateView(comboCount, true, true);
        screen.ComboTip.Show();
        screen.ComboTip.UpdateView(comboCount);
        screen.ComboView.UpdateComboBubble(comboCount, false);
        SendSparks();
        HideComboScreenFx();
        CreateScreenFx(comboCount).SetSelfActive(true);
        float fills = Stage.IsWon ? LastSparksArrive : BarFills;
        if (Stage.IsWon)
            screen.ComboView.animTime = LastFillSeconds;
        Restart(ComboTipSMoveEffect, fills);
        if (screen.ComboView.IsAboutToCheer)
            Stage.StayFor(fills + screen.ComboView.animTime + 0.1f);
    }

    /// <summary>The sparks have reached the bar: it fills.</summary>
    public void ComboTipSMoveEffect(float dt)
    {
        screen.ComoboTipsTraceEffect.SetActive(false);
        // The cheers wait for the letters of the word that fills the bar.
        if (Board is { m_comboTipsAnim.Count: > 0 } && Clock.SinceScene - fullComboAt < LongestFlight)
        {
            Restart(ComboTipSMoveEffect, LongestFlight);
            return;
        }
        screen.ComboView.ComboBarFillEffect.SetActive(true);
        if (Board is { } board)
        {
            screen.ComboView.UpdateView(board.m_comboCount, true, true);
            screen.ComboView.UpdateComboBubble(board.m_comboCount - 1, false);
        }
        Restart(HideFillComboEffect, 0.5f);
        Beckon();
    }

    /// <summary>What waits at the end of the bar hops, the higher the nearer it is.</summary>
    void Beckon()
    {
        if (Board is not { m_maxCombo: > 0, m_comboFinsh: false } board)
            return;
        var prize = screen.ComboView.ComboBox.Exists() ? screen.ComboView.ComboBox : screen.ComboFullCoin.ActiveSelf
            ? screen.ComboFullCoin : screen.ComboView.ComboRewardIcon.GameObject;
        float size = 0.1f + 0.3f * (board.m_comboCount - 1) / board.m_maxCombo;
        prize.Transform.KillTweens(true);
        prize.Transform.PunchScale(new(size, size, 0), 0.5, 6);
    }

    void SendSparks()
    {
        screen.ComoboTipsTraceEffect.Transform.KillTweens();
        screen.ComoboTipsTraceEffect.Transform.Position = screen.ComboTip.Transform.Position;
        if (Line != GameCSVType.MainLine)
            return;
        screen.ComoboTipsTraceEffect.SetActive(true);
        Restart(BeginMove, Stage.IsWon ? LastSparksLeave : SparksLeave);
    }

    void BeginMove(float dt) => screen.ComoboTipsTraceEffect.Transform.MoveTo(screen.ComboView.ComboBar.Transform.Position, Stage.IsWon
        ? LastSparksArrive - LastSparksLeave : SparksArrive - SparksLeave);
    void HideFillComboEffect(float dt) => screen.ComboView.ComboBarFillEffect.SetActive(false);

    public void HideComboScreenFx()
    {
        lowComboFx.SetSelfActive(false);
        middleComboFx.SetSelfActive(false);
        highComboFx.SetSelfActive(false);
    }

    /// <summary>A light around the screen, the stronger the longer the row.</summary>
    GameObject CreateScreenFx(int combo) => combo switch
    {
        <= 2 => CreateScreenFx(ref lowComboFx, "effect_combo_quanping_1"),
        <= 4 => CreateScreenFx(ref middleComboFx, "effect_combo_quanping_2"),
        _ => CreateScreenFx(ref highComboFx, "effect_combo_quanping_3"),
    };

    GameObject CreateScreenFx(ref GameObject fx, string template)
    {
        if (fx.Exists() || screen.resLoader.LoadSync<GameObject>(template) is not { } light)
            return fx;
        fx = ComponentUtil.CreateGameObject(light, screen.ComboScreenEffectParent);
        fx.RectTransform.Stretch();
        (fx.Transform.GetChild(0) as RectTransform)?.Stretch();
        if (fx.GetComponentInChildren<Image>(true) is { } picture && glows.TryGetValue(CrossTools.GetColor(), out var tint))
            picture.Color = tint;
        return fx;
    }

    /// <summary>The combo breaks. What is left of it stays on the bar in grey, to be won back.</summary>
    void ClearComboBar(int tag, object data)
    {
        screen.m_dogStateMachine.ChangeState(StateType.SadState);
        screen.ComboView.ComboBarClearEffect.SetActive(true);
        Dispatch(Level.BAN_OPERTION, true);
        After(0.5f, BreakCombo);
    }

    void BreakCombo()
    {
        screen.ComboView.ComboBarClearEffect.SetActive(false);
        screen.ClearComboEffect.SetActive(true);
        screen.Schedule(_ => screen.ClearComboEffect.SetActive(!screen.ClearComboEffect.ActiveSelf), 0.15f, 5, -1);
        screen.ComboView.UpdateGrayBar(Record.comboCountCache);
        UpdateCombo(0, null);
        screen.ComboView.UpdateComboBubble(0, true);
        screen.ComboView.HideComboCount();
        if (!Stage.IsRecoveryOfUse)
        {
            Dispatch(Level.BAN_OPERTION, false);
            return;
        }
        After(0.6f, () => screen.Effects.FlyTrail(screen.ComboView.ComboTextImage.Transform.Position, screen.ComboBtn.BtnIcon.Transform.Position,
            OfferRecovery));
    }

    void OfferRecovery()
    {
        screen.Props.UpdateComboBtnView();
        PropControls.Offer(screen.ComboBtn, Record.commboCount < 2);
        Dispatch(Level.BAN_OPERTION, false);
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ComboRecover);
    }
}
