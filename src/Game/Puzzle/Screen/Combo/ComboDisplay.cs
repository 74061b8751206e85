using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>Right words in a row: the number that pops up, the light over the screen, and what happens when the row breaks.</summary>
public sealed class ComboDisplay : ScreenPart
{
    /// <summary>Seconds after the combo's number has popped up.</summary>
    const float SparksLeave = 0.25f, SparksArrive = 0.6f, BarFills = 1;
    /// <summary>The same after the level's last word, when the player wants to go on.</summary>
    const float LastSparksLeave = 0.05f, LastSparksArrive = 0.3f, LastFillSeconds = 0.25f;
    /// <summary>Seconds that a word's letters need at most to reach their cells.</summary>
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

    GamePlayCsvData m_comboPlayData;
    GameObject lowComboFx, middleComboFx, highComboFx;

    ComboPrize Prize => field ??= GetComponent<ComboPrize>();
    ComboRecovery Recovery => field ??= GetComponent<ComboRecovery>();

    /// <summary>The combo as the bar counts it.</summary>
    static int ComboOfTheRecord => Record.comboFinsh ? (Board?.m_maxCombo ?? 0) + 1 : Record.commboCount;

    public override void Begin()
    {
        Hear(Level.UPDATE_COMBO_VIEW, UpdateCombo);
        Hear(Level.INIT_COMBO_VIEW, InitComboView);
        Hear(Level.UPDATE_COMBO_TIPS, UpdateComboTips);
        Hear(Level.ClearComboBar, ClearComboBar);
        ComboView.SetSelfActive(!Screen.IsVeryFirst && (Line != GameCSVType.Halloween || Screen.gameConfig?.comboPlayData is not null));
        foreach (var thing in (GameObject[])[ComboTip.GameObject, ClearComboEffect, ComoboTipsTraceEffect])
            thing.SetActive(false);
    }

    public override void AfterEnter()
    {
        ComboView.UpdateView(ComboOfTheRecord, true, false);
        ComboView.resLoader = Screen.resLoader;
        ComboView.InitComboStar();
    }

    public override void ShowBoard(GameCsvData board)
    {
        ComboView.initCombo = false;
        ComboView.InitComboStar();
    }

    public override void Leave()
    {
        HideComboScreenFx();
        ComboView.HideUI();
        ComoboTipsTraceEffect.SetActive(false);
        TimeManager.Instance.ClearSchedule(ComboView);
    }

    void InitComboView(int tag, object data)
    {
        m_comboPlayData = Stage.m_mainStage.comboPlayData;
        ComboView.initData(m_comboPlayData, Screen.resLoader);
        Prize.InitByRecord(m_comboPlayData);
    }

    void UpdateCombo(int tag, object data)
    {
        if (m_comboPlayData is not null)
            ComboView.UpdateView(ComboOfTheRecord, true, false);
    }

    void UpdateComboTips(int tag, object data)
    {
        Recovery.WithdrawRecovery();
        if (Line != GameCSVType.Challenge)
        {
            m_comboPlayData ??= Stage.m_mainStage.comboPlayData;
            if (m_comboPlayData is null || ComboView.IsShowingSuccess)
                return;
        }
        // The first word of a row is no combo yet.
        if (Convert.ToInt32(data) - 1 is >= 1 and var combo)
            ShowComboTip(combo);
    }

    void ShowComboTip(int comboCount)
    {
        Dispatch(Level.ChangeDogAnim, StateType.HappyState);
        // Whoever is faster than the sparks doesn't wait for them; but the last ones fill the bar.
        if (ComoboTipsTraceEffect.ActiveSelf && Board is { m_comboFinsh: false })
            ComboView.UpdateView(comboCount, true, true);
        ComboTip.Show();
        ComboTip.UpdateView(comboCount);
        ComboView.UpdateComboBubble(comboCount, false);
        SendSparks();
        HideComboScreenFx();
        CreateScreenFx(comboCount).SetSelfActive(true);
        float fills = Stage.IsWon ? LastSparksArrive : BarFills;
        if (Stage.IsWon)
            ComboView.animTime = LastFillSeconds;
        Restart(ComboTipSMoveEffect, fills);
        if (ComboView.IsAboutToCheer)
            Stage.StayFor(fills + ComboView.animTime + 0.1f);
    }

    /// <summary>The sparks have reached the bar: it fills.</summary>
    public void ComboTipSMoveEffect(float dt)
    {
        ComoboTipsTraceEffect.SetActive(false);
        // The cheers wait for the letters of the word that fills the bar.
        if (Board is { m_comboTipsAnim.Count: > 0 } && Clock.SinceScene - Prize.fullComboAt < LongestFlight)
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
        Prize.Beckon();
    }

    void SendSparks()
    {
        ComoboTipsTraceEffect.Transform.KillTweens();
        ComoboTipsTraceEffect.Transform.Position = ComboTip.Transform.Position;
        if (Line != GameCSVType.MainLine)
            return;
        ComoboTipsTraceEffect.SetActive(true);
        Restart(BeginMove, Stage.IsWon ? LastSparksLeave : SparksLeave);
    }

    void BeginMove(float dt) => ComoboTipsTraceEffect.Transform.MoveTo(ComboView.ComboBar.Transform.Position, Stage.IsWon
        ? LastSparksArrive - LastSparksLeave : SparksArrive - SparksLeave);
    void HideFillComboEffect(float dt) => ComboView.ComboBarFillEffect.SetActive(false);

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
        if (fx.Exists() || Load<GameObject>(template) is not { } light)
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
        Dispatch(Level.ChangeDogAnim, StateType.SadState);
        ComboView.ComboBarClearEffect.SetActive(true);
        Dispatch(Level.BAN_OPERTION, true);
        Screen.After(0.5f, BreakCombo);
    }

    void BreakCombo()
    {
        ComboView.ComboBarClearEffect.SetActive(false);
        ClearComboEffect.SetActive(true);
        Screen.Schedule(_ => ClearComboEffect.SetActive(!ClearComboEffect.ActiveSelf), 0.15f, 5, -1);
        ComboView.UpdateGrayBar(Record.comboCountCache);
        UpdateCombo(0, null);
        ComboView.UpdateComboBubble(0, true);
        ComboView.HideComboCount();
        if (!Stage.IsRecoveryOfUse)
        {
            Dispatch(Level.BAN_OPERTION, false);
            return;
        }
        Screen.After(0.6f, Recovery.OfferRecovery);
    }
}
