/// <summary>A tab at the window's edge that slides out to show how many tokens of the exchange event this level has given.</summary>
public sealed class ExchangePanel(GameUIViewLogic view) : ScreenPart(view)
{
    const string ShowClip = "ui_LeavesCollect_show_ani", HideClip = "ui_LeavesCollect_hide_ani", CollectClip = "ui_LeavesCollect_collect_ani";
    const float OpenSeconds = 2.5f, RestSeconds = 0.5f;

    public bool m_exchangeOpen;

    Animation Panel => screen.ExchangeItemPanelAnim;

    /// <summary>Only levels that hide tokens have the tab.</summary>
    public void AfterEnter()
    {
        if (Line != GameCSVType.MainLine || string.IsNullOrEmpty(Player.gameDataModel.GetItem("GameDataModel_ExchangeItemConfigKey")))
            return;
        Panel.SetSelfActive(true);
        if (Stage.m_mainStage.collectItem2PassStageConfig?.GetCollectItems().Find(IsToken) is { } token)
            screen.ExchangeItemImg.Sprite = screen.Load<Sprite>(token.getIconFile());
        WriteCount();
    }

    public void WriteCount() => screen.ExchangeCount.Value = "x" + Board.ExchangeCount;

    public void CallClickExchangeBtn()
    {
        if (screen.IsBusy || Panel.IsPlaying)
            return;
        Slide(!m_exchangeOpen, RestSeconds);
        if (m_exchangeOpen)
            Restart(AutoHideExchangePanel, OpenSeconds);
    }

    public void AutoHideExchangePanel(float dt)
    {
        if (m_exchangeOpen && !Panel.IsPlaying)
            Slide(false, RestSeconds);
    }

    /// <summary>A token is on its way: the tab comes out to take it.</summary>
    public void Receive()
    {
        Slide(true, 2 * RestSeconds);
        After(0.3f, () =>
        {
            Panel.Play(CollectClip);
            PlayOn("ui_effect_LeavesCollect", screen.ExchangeItemImg.Transform, 0.5f);
            Restart(AutoHideExchangePanel, 2);
        });
    }

    void Slide(bool isOpen, float restSeconds)
    {
        screen.UnSchedule(AutoHideExchangePanel);
        if (isOpen != m_exchangeOpen)
            Panel.Play(isOpen ? ShowClip : HideClip);
        (m_exchangeOpen, screen.ExchangeBtn.Interactable) = (isOpen, false);
        Restart(SetExchangeActive, restSeconds);
    }

    void SetExchangeActive(float dt) => screen.ExchangeBtn.Interactable = true;

    static bool IsToken(ElementInfoVo item) => ItemVO.GetItemType(item.Type) == EItemType.ExchangeItem;
}
