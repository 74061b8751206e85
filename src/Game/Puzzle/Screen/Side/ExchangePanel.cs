/*
 * Slides a token counter in and out, by a press or for an arriving token, and locks its button
 * meanwhile. Both ways go through Slide, which records the new side in m_exchangeOpen, drops any
 * waiting hide and schedules the unlocking. Whoever wants the tab to close by itself must
 * therefore schedule AutoHideExchangePanel after calling Slide.
 */
using QTK;

/// <summary>A tab at the window's edge that slides out to show how many tokens of the exchange event this level has given.</summary>
public sealed class ExchangePanel : ScreenPart
{
    const string ShowClip = "ui_LeavesCollect_show_ani", HideClip = "ui_LeavesCollect_hide_ani", CollectClip = "ui_LeavesCollect_collect_ani";
    const float OpenSeconds = 2.5f, RestSeconds = 0.5f;

    public AniButton ExchangeBtn;
    public Animation ExchangeItemPanelAnim;
    public Image ExchangeItemImg;
    public Text ExchangeCount;
    /// <summary>Tokens fly here.</summary>
    public Transform ExchangeTarget;

    bool m_exchangeOpen;

    Animation Panel => ExchangeItemPanelAnim;

    /// <summary>Only levels that hide tokens have the tab.</summary>
    public override void AfterEnter()
    {
        if (Line != GameCSVType.MainLine || string.IsNullOrEmpty(Player.gameDataModel.GetItem("GameDataModel_ExchangeItemConfigKey")))
            return;
        Panel.SetSelfActive(true);
        if (Stage.m_mainStage.collectItem2PassStageConfig?.GetCollectItems().Find(IsToken) is { } token)
            ExchangeItemImg.Sprite = Load<Sprite>(token.getIconFile());
        WriteCount();
    }

    public override void Leave() => AutoHideExchangePanel(0);

    public void WriteCount() => ExchangeCount.Value = "x" + Board.ExchangeCount;

    public void CallClickExchangeBtn()
    {
        if (Screen.IsBusy || Panel.IsPlaying)
            return;
        Slide(!m_exchangeOpen, RestSeconds);
        // Slide has just flipped m_exchangeOpen, so this is true only if the press opened the tab.
        if (m_exchangeOpen)
            Restart(AutoHideExchangePanel, OpenSeconds);
    }

    void AutoHideExchangePanel(float dt)
    {
        if (m_exchangeOpen && !Panel.IsPlaying)
            Slide(false, RestSeconds);
    }

    /// <summary>A token is on its way: the tab comes out to take it.</summary>
    public void Receive()
    {
        // If the tab is already out, no clip plays, but the waiting hide is dropped and the button
        // is locked for a second.
        Slide(true, 2 * RestSeconds);
        Screen.After(0.3f, () =>
        {
            Panel.Play(CollectClip);
            PlayOn("ui_effect_LeavesCollect", ExchangeItemImg.Transform, 0.5f);
            // Counted from here, so the tab starts to close about 2.3 seconds after the last token
            // was announced.
            Restart(AutoHideExchangePanel, 2);
        });
    }

    void Slide(bool isOpen, float restSeconds)
    {
        Screen.UnSchedule(AutoHideExchangePanel);
        if (isOpen != m_exchangeOpen)
            Panel.Play(isOpen ? ShowClip : HideClip);
        (m_exchangeOpen, ExchangeBtn.Interactable) = (isOpen, false);
        // Replaces an unlocking that still waits: a token 0.4 seconds after a press moves it from
        // 0.5 to 1.4 seconds.
        Restart(SetExchangeActive, restSeconds);
    }

    void SetExchangeActive(float dt) => ExchangeBtn.Interactable = true;

    static bool IsToken(ElementInfoVo item) => ItemVO.GetItemType(item.Type) == EItemType.ExchangeItem;
}
