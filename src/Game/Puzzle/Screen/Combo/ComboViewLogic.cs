using QTK;

/// <summary>
/// The bar that fills with right words in a row, and what lies on its way. It is a part of the play screen, which tells it everything.
/// </summary>
[PrefabPath("ComboView")]
public sealed partial class ComboViewLogic : BaseViewLogic
{
    const float BannerSeconds = 1.4f;
    /// <summary>How long a won level waits for the banner to be read before it leaves.</summary>
    const float BannerReadSeconds = 0.7f;
    const float FullSeconds = 1.5f;
    const float ForEver = 3000;

    [Optional] public GameObject comboTipLogic;
    /// <summary>Holds the banner of a full combo.</summary>
    public GameObject ComboSuccess;
    public Image ComboBar;
    public Text ComboBarLab;
    public Graphic ComboInfoLayer;
    public Text ComboInfoLab;
    public Image ComboRewardIcon;
    public RectTransform CollectItemParent;
    public Image ComboStarLogo;
    /// <summary>The combo that was lost and can be won back.</summary>
    public Image ComboBarGray;
    public GameObject ComboBarFillEffect;
    public GameObject ComboBarClearEffect;
    public GameObject ComboBarFullEffect;
    public SwitchImageTools ComboBarAddEffect;
    /// <summary>A recovered combo flies here.</summary>
    public GameObject ComboTextImage;
    public string ShowComboCountAnim;
    public string HideComboCountAnim;

    [NotCopied] public ComboViewData Data;
    [NotCopied] public GamePlayCsvData m_comboPlayData;
    /// <summary>The banner is on the screen, so nothing else pops up.</summary>
    [NotCopied] public bool IsShowingSuccess;
    [NotCopied] public bool success;
    [NotCopied] public float lastRewardCombo;
    [NotCopied] public int targetCombo;
    [NotCopied] public bool canBarAnim;
    [NotCopied] public float targetValue, orignValue, curTime;
    [NotCopied] public float animTime = 0.5f;
    [NotCopied] public bool newCombo;
    [NotCopied] public bool isUIExit;

    static StageLogicData Level => GameViewLogicData.Instance.StageData;
    static bool IsMainPackage => GameConst.GAME_TYPE == GameConstType.MAIN;

    /// <summary>The combo is full, but the bar doesn't show it yet.</summary>
    public bool IsAboutToCheer => !success && Board is { ComboFinsh: true };

    static GameDataVO curGameVO => Level.Record;
    PlaneLogicData Board => Level.m_NowPlaneData;
    PlaneLogicData MainBoard => Level.GetMainPlaneData();

    public override void OnEnter() => Data = DataOrNew<ComboViewData>();

    public override void OnExit() { }

    /// <summary>Makes the bar ready for a board.</summary>
    public void initData(GamePlayCsvData comboPlayData, ResLoader resLoader)
    {
        OnEnter();
        if (comboPlayData is null)
            return;
        this.resLoader = resLoader;
        if (ComboSuccess.Transform.ChildCount == 0 && resLoader.LoadSync<GameObject>("ComboSucces_" + GameConst.GetLanguage(false)) is { } banner)
            ComponentUtil.CreateGameObject(banner, ComboSuccess.Transform);
        foreach (var thing in (GameObject[])[ComboSuccess, ComboBarGray.GameObject, ComboInfoLayer.GameObject, ComboBarFullEffect, ComboBarClearEffect,
            ComboBarFillEffect])
            thing.SetActive(false);
        m_comboPlayData = comboPlayData;
        normalReward = curGameVO.comboFinsh;
        ComboBarAddEffect.TargetImage.FillAmount = 0;
        UpdateComboCount(0);
        UpdateComboBubble(Board.m_comboCount - 1, false);
        foreach (var slot in CollectItemParent)
            slot.GameObject.SetActive(false);
        ShowLetterReward(comboPlayData);
        ComboStarLogo.SetSelfActive(!IsMainPackage && comboPlayData.ComboStarTab.Count > 0);
    }

    /// <summary>Shows a combo count; the first word of a row doesn't fill the bar yet.</summary>
    public void UpdateView(int combo, bool isAnim, bool newCombo)
    {
        int value = Math.Max(combo - 1, 0);
        if (Board is not null)
            value = Math.Min(value, Board.m_maxCombo);
        if (value == targetCombo && targetCombo != 0)
            return;
        targetCombo = value;
        UpdateBar(value, isAnim, newCombo);
    }

    /// <returns>Whether the bar is full.</returns>
    public bool UpdateBar(int value, bool isAnim, bool newCombo)
    {
        if (curGameVO.commboCount >= 2)
            ComboBarGray.Hide();
        this.newCombo = newCombo;
        int most = Board?.m_maxCombo ?? 0;
        bool wasFull = most > 0 && Board.BiggestCombo - 1 >= most;
        float fill = wasFull ? 1 : most > 0 ? MathF.Min((float)value / most, 1) : 0;
        ComboBarLab.Value = $"{(wasFull ? most : value)}/{most}";
        if (isAnim)
        {
            (canBarAnim, curTime, orignValue, targetValue) = (true, 0, ComboBar.FillAmount, fill);
            ShowReachedStars(value);
        }
        else
        {
            (canBarAnim, orignValue) = (false, fill);
            SetFill(fill);
            ComboBarAddEffect.SetSelfActive(!isUIExit);
        }
        return fill >= 1;
    }

    /// <summary>The bubble by the bar: the combo, or how to win back a lost one.</summary>
    public void UpdateComboBubble(int combo, bool clear)
    {
        if (!IsMainPackage)
            return;
        bool isLost = (clear || Board is { m_comboCount: <= 1, BiggestCombo: >= 2, m_comboFinsh: false }) && Level.IsRecoveryOfUse;
        ComboInfoLab.Value = isLost ? "USE PROP " : "COMBO x " + combo;
        ComboInfoLab.FontSize = isLost ? 20 : 22;
        ComboInfoLab.Color = isLost ? itemColor : comboColor;
        if (!isLost && combo <= 0)
            ComboInfoLayer.Hide();
        else if (!ComboInfoLayer.GameObject.ActiveSelf)
            ShowCountLayer();
    }

    /// <summary>Shows a lost combo in grey, as long as it is worth having back.</summary>
    public void UpdateGrayBar(int comboCount)
    {
        if (curGameVO is not { commboCount: <= 1 } || Board is not { m_maxCombo: > 0 } || !Level.IsRecoveryOfUse)
            return;
        ComboBarGray.Show();
        ComboBarGray.FillAmount = (comboCount - 1f) / Board.m_maxCombo;
    }

    public void HideComboCount()
    {
        if (IsMainPackage)
            return;
        var layer = ComboInfoLayer.GetComponent<Animation>();
        ComboInfoLayer.Show();
        layer.Play(HideComboCountAnim);
        UnSchedule(HideComboCountLayer);
        Schedule(HideComboCountLayer, 0, 1, layer[HideComboCountAnim].Length);
    }

    public void HideComboCountLayer(float dt) => ComboInfoLayer.Hide();

    /// <summary>The level is left.</summary>
    public void HideUI()
    {
        isUIExit = true;
        ComboBarGray.Hide();
        ComboBarAddEffect.Hide();
        foreach (var thing in (GameObject[])[ComboBarFullEffect, ComboBarFillEffect, ComboBarClearEffect, ComboBox])
            thing.SetSelfActive(false);
        foreach (var slot in CollectItemParent)
            slot.GameObject.SetActive(false);
    }

    /// <summary>The banner stands wherever the template puts it; the bar's own label is set here.</summary>
    protected override void OnCreate()
    {
        ComboSuccess.SetActive(false);
        ComboBarLab.RectTransform.AnchoredPosition = IsMainPackage ? new(0, -53) : new(295, -47);
        ComboBarLab.FontSize = IsMainPackage ? 22 : 18;
    }

    protected override void OnFrame()
    {
        if (!canBarAnim)
            return;
        curTime += Clock.Delta;
        if (curTime < animTime)
            SetFill(float.Lerp(orignValue, targetValue, curTime / animTime));
        else
        {
            SetFill(targetValue);
            ComboBarAddEffect.SetSelfActive(!isUIExit);
            (curTime, canBarAnim) = (0, false);
            if (newCombo && targetValue >= 1 && !success)
                Celebrate();
        }
        if (Board is null || ComboBar.FillAmount * Board.m_maxCombo - lastRewardCombo < 1)
            return;
        lastRewardCombo = ComboBar.FillAmount * Board.m_maxCombo;
        CheckReward();
    }

    /// <summary>The combo is full: once a level everything cheers.</summary>
    void Celebrate()
    {
        comboTipLogic.SetActive(false);
        (IsShowingSuccess, success) = (true, true);
        Level.StayFor(BannerReadSeconds);
        // The next word's notes must end neither this nor the fanfare below.
        AudioManager.Instance.PlayEffect("sound_level_combo_lianji", ignoreOther: true);
        // It takes the place of the combo's number, above the board.
        ComboSuccess.Transform.Position = comboTipLogic.Transform.Position;
        ComboSuccess.SetActive(true);
        this.After(BannerSeconds, () =>
        {
            ComboSuccess.SetActive(false);
            IsShowingSuccess = false;
        });
        DispatchEvent(CustomEvent.EventTypeVal.DogComboFinish, null);
        ComboBarFullEffect.SetActive(true);
        FxEffectManager.Instance.PlayFxAtTarget("effect_combo_caidai_1", Transform, ForEver, FxEffectType.InGame);
        AudioManager.Instance.PlayEffect("sound_combo_win", ignoreOther: true);
        this.After(FullSeconds, () => ComboBarFullEffect.SetActive(false));
    }

    void SetFill(float fill) => ComboBar.FillAmount = ComboBarAddEffect.TargetImage.FillAmount = fill;

    void ShowCountLayer()
    {
        ComboInfoLayer.Show();
        UnSchedule(HideComboCountLayer);
        ComboInfoLayer.GetComponent<Animation>().Play(ShowComboCountAnim);
    }
}
