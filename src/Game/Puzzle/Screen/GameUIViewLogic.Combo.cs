using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Right words in a row: the number that pops up, the light over the screen, and what happens when the row breaks.</summary>
public sealed partial class GameUIViewLogic
{
    /// <summary>The number of the guide for lost combos.</summary>
    const int ComboRecover = 6;
    /// <summary>After a number has popped up. The last words of a level fill the bar with the sparks.</summary>
    const float SparksLeave = 0.25f, SparksArrive = 0.6f, BarFills = 1;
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

    public ComboViewLogic ComboView;
    public ComboTipLogic ComboTip;
    /// <summary>Sparks on their way from the number to the bar.</summary>
    public GameObject ComoboTipsTraceEffect;
    public GameObject ClearComboEffect;
    public RectTransform ComboScreenEffectParent;

    [NotCopied] public GamePlayCsvData m_comboPlayData;
    [NotCopied] public ComboTipLogic comboTipLogic;
    [NotCopied] public GameObject lowComboFx, middleComboFx, highComboFx;

    /// <summary>By the clock of the scene.</summary>
    float fullComboAt;

    /// <summary>The combo as the bar counts it.</summary>
    int ComboOfTheRecord => curGameVO.comboFinsh ? (Board?.m_maxCombo ?? 0) + 1 : curGameVO.commboCount;

    void InitComboView(int tag, object data)
    {
        m_comboPlayData = m_stageData.m_mainStage.comboPlayData;
        ComboView.initData(m_comboPlayData, resLoader);
        InitByRecord(m_comboPlayData);
    }

    void UpdateCombo(int tag, object data)
    {
        if (m_comboPlayData is not null)
            ComboView.UpdateView(ComboOfTheRecord, true, false);
    }

    void UpdateComboTips(int tag, object data)
    {
        if (Line != GameCSVType.Challenge)
        {
            m_comboPlayData ??= m_stageData.m_mainStage.comboPlayData;
            if (m_comboPlayData is null || ComboView.IsShowingSuccess)
                return;
        }
        // The first word of a row is no combo yet.
        if (Convert.ToInt32(data) - 1 is >= 1 and var combo)
            ShowComboTip(combo);
    }

    public void ShowComboTip(int comboCount)
    {
        m_dogStateMachine.ChangeState(StateType.HappyState);
        // Whoever is faster than the sparks doesn't wait for them; but the last ones fill the bar.
        if (ComoboTipsTraceEffect.ActiveSelf && Board is { m_comboFinsh: false })
            ComboView.UpdateView(comboCount, true, true);
        comboTipLogic.Show();
        comboTipLogic.UpdateView(comboCount);
        ComboView.UpdateComboBubble(comboCount, false);
        SendSparks();
        HideComboScreenFx();
        CreateScreenFx(comboCount).SetSelfActive(true);
        float fills = Board is { m_isWin: true } ? SparksArrive : BarFills;
        Restart(ComboTipSMoveEffect, fills);
        if (ComboView.IsAboutToCheer)
            m_stageData.StayFor(fills + ComboView.animTime + 0.1f);
    }

    /// <summary>The sparks have reached the bar: it fills.</summary>
    public void ComboTipSMoveEffect(float dt)
    {
        ComoboTipsTraceEffect.SetActive(false);
        // The cheers wait for the letters of the word that fills the bar.
        if (Board is { m_comboTipsAnim.Count: > 0 } && Clock.SinceScene - fullComboAt < LongestFlight)
        {
            Restart(ComboTipSMoveEffect, LongestFlight);
            return;
        }
        ComboView.ComboBarFillEffect.SetActive(true);
        if (Board is { } board)
        {
            ComboView.UpdateView(board.m_comboCount, true, true);
            ComboView.UpdateComboBubble(board.m_comboCount - 1, false);
        }
        Restart(HideFillComboEffect, 0.5f);
        Beckon();
    }

    /// <summary>What waits at the end of the bar hops, the higher the nearer it is.</summary>
    void Beckon()
    {
        if (Board is not { m_maxCombo: > 0, m_comboFinsh: false } board)
            return;
        var prize = ComboView.ComboBox.Exists() ? ComboView.ComboBox : ComboFullCoin.ActiveSelf ? ComboFullCoin : ComboView.ComboRewardIcon.GameObject;
        float size = 0.1f + 0.3f * (board.m_comboCount - 1) / board.m_maxCombo;
        prize.Transform.KillTweens(true);
        prize.Transform.PunchScale(new(size, size, 0), 0.5, 6);
    }

    void SendSparks()
    {
        ComoboTipsTraceEffect.Transform.KillTweens();
        ComoboTipsTraceEffect.Transform.Position = comboTipLogic.Transform.Position;
        if (Line != GameCSVType.MainLine)
            return;
        ComoboTipsTraceEffect.SetActive(true);
        Restart(BeginMove, SparksLeave);
    }

    void BeginMove(float dt) => ComoboTipsTraceEffect.Transform.MoveTo(ComboView.ComboBar.Transform.Position, SparksArrive - SparksLeave);
    void HideFillComboEffect(float dt) => ComboView.ComboBarFillEffect.SetActive(false);

    void Restart(Action<float> step, float seconds)
    {
        UnSchedule(step);
        Schedule(step, 0, 1, seconds);
    }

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
        if (fx.Exists() || resLoader.LoadSync<GameObject>(template) is not { } light)
            return fx;
        fx = ComponentUtil.CreateGameObject(light, ComboScreenEffectParent);
        fx.RectTransform.Stretch();
        (fx.Transform.GetChild(0) as RectTransform)?.Stretch();
        if (fx.GetComponentInChildren<Image>(true) is { } picture && glows.TryGetValue(CrossTools.GetColor(), out var tint))
            picture.Color = tint;
        return fx;
    }

    /// <summary>The combo breaks. What is left of it stays on the bar in grey, to be won back.</summary>
    void ClearComboBar(int tag, object data)
    {
        m_dogStateMachine.ChangeState(StateType.SadState);
        ComboView.ComboBarClearEffect.SetActive(true);
        Dispatch(Level.BAN_OPERTION, true);
        After(0.5f, BreakCombo);
    }

    void BreakCombo()
    {
        ComboView.ComboBarClearEffect.SetActive(false);
        ClearComboEffect.SetActive(true);
        Schedule(_ => ClearComboEffect.SetActive(!ClearComboEffect.ActiveSelf), 0.15f, 5, -1);
        ComboView.UpdateGrayBar(curGameVO.comboCountCache);
        UpdateCombo(0, null);
        ComboView.UpdateComboBubble(0, true);
        ComboView.HideComboCount();
        After(0.6f, () => FlyTrail(ComboView.ComboTextImage.Transform.Position, ComboBtn.BtnIcon.Transform.Position, OfferRecovery));
    }

    void OfferRecovery()
    {
        UpdateComboBtnView();
        Offer(ComboBtn, curGameVO.commboCount < 2);
        Dispatch(Level.BAN_OPERTION, false);
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ComboRecover);
    }
}
