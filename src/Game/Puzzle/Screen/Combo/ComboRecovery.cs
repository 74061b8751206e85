/*
 * Offers a broken combo back to the player through one button. ComboDisplay calls OfferRecovery
 * when a combo breaks and WithdrawRecovery as new words come; a click goes through onClickCombo,
 * which pays and then lets DoClickCombo raise CLICK_COMBOBTN. Record.comboCountCache holds the
 * count to win back, Record.commboCount the present one.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The flame below the bar, which brings back a combo that was lost.</summary>
public sealed class ComboRecovery : ScreenPart
{
    /// <summary>The number of its guide.</summary>
    public const int ComboRecover = 6;

    public GameButtonLogic ComboBtn;
    public ComboViewLogic ComboView;

    public override void Begin()
    {
        Hear(Level.UPDATE_COMBOBTN, OnUpdateComboBtn);
        ComboBtn.Hide();
        ComboBtn.OnEnter();
    }

    public override void AfterEnter()
    {
        // A combo of 4 that fell to 1 can be offered again on entry; a finished one, or one back
        // at its old count, can't.
        bool canRecover = Record.commboCount < Record.comboCountCache && !Record.comboFinsh && Stage.IsRecoveryOfUse;
        ComboBtn.SetSelfActive(canRecover);
        if (!canRecover)
            return;
        ComboView.UpdateGrayBar(Record.comboCountCache);
        ComboView.UpdateComboBubble(0, true);
    }

    public override void ShowBoard(GameCsvData board) => UpdateComboBtnView();

    public override void Leave() => ComboBtn.Hide();

    public void onClickCombo()
    {
        if (Screen.IsBusy)
            return;
        Notice();
        // Comes before the payment, so that no one pays for an offer that has just lost its use.
        if (WithdrawRecovery())
            return;
        if (PropPayment.PayRecovery())
            DoClickCombo();
        else
            PropControls.onCoinNotEnoughLogic();
    }

    /// <summary>Too few words are left for a lost combo to earn anything: it is no longer for sale.</summary>
    public bool WithdrawRecovery()
    {
        // True tells onClickCombo that this very call took the offer down; a button already
        // hidden, or an offer still of use, gives false.
        if (!ComboBtn.GameObject.ActiveSelf || Stage.IsRecoveryOfUse)
            return false;
        ComboBtn.Hide();
        ComboView.ComboBarGray.Hide();
        ComboView.UpdateComboBubble(0, true);
        return true;
    }

    /// <summary>What is left of a combo flies to the button. Then the player may go on.</summary>
    public void OfferRecovery() => FlyTrail(ComboView.ComboTextImage.Transform.Position, ComboBtn.BtnIcon.Transform.Position, () =>
    {
        UpdateComboBtnView();
        ComboBtn.Offer(Record.commboCount < 2);
        // Lifts the ban that ComboDisplay.ClearComboBar set; on this path BreakCombo leaves that
        // to this callback.
        Dispatch(Level.BAN_OPERTION, false);
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ComboRecover);
    });

    void DoClickCombo()
    {
        PlaySound("sound_special_button_click_3");
        GetComponent<MascotMoods>().ComfortDog();
        ComboBtn.Hide();
        if (Line == GameCSVType.Challenge)
        {
            // The flag holds only during the dispatch, so it reaches just the listeners that run
            // before Dispatch returns.
            Stage.IsResumeCombo = true;
            Dispatch(Level.CLICK_COMBOBTN);
            Stage.IsResumeCombo = false;
            return;
        }
        var from = ComboBtn.Transform.Position + Vector3.UnitX * 0.5f;
        // The first word is no combo yet, so a cached count of 4 shows as 3.
        ComboView.UpdateComboBubble(Record.comboCountCache - 1, false);
        Dispatch(Level.CLICK_COMBOBTN);
        FlyTrail(from, ComboView.ComboTextImage.Transform.Position, () => GetComponent<ComboDisplay>().ComboTipSMoveEffect(0));
    }

    void UpdateComboBtnView() => ComboBtn.SetPrice(PropPayment.IsFirstRecovery ? 0 : PropPayment.PriceOf(EItemID.Combo));

    void OnUpdateComboBtn(int tag, object data)
    {
        // Anything but a true bool, null included, counts as no.
        bool canRecover = data is true;
        ComboBtn.Offer(canRecover);
        if (!canRecover)
            return;
        UpdateComboBtnView();
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ComboRecover);
    }
}
