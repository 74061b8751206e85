/*
 * Keeps the buttons of the three props and of the combo recovery in step with what the player
 * owns, pays and is offered. ButtonOf and PropOf translate between item and button, and the update
 * methods write count, price, video mark and remaining time. ITEM_UPDATE refreshes a single
 * button, while RefreshTimeLimitedProps also handles its timer and is what Pay calls after taking
 * an owned prop. Offer shows or hides the buttons that come and go during a level.
 */
using QTK;

/// <summary>What the props' buttons show.</summary>
public sealed partial class GameUIViewLogic
{
    public GameButtonLogic Tishi;
    public GameButtonLogic Shandian;
    public GameButtonLogic Shouzhi;
    public GameButtonLogic ComboBtn;

    /// <summary>
    /// Built at first use, so the three fields must be set by then. ComboBtn is left out, as PropOf
    /// would take it for the finger.
    /// </summary>
    GameButtonLogic[] PropButtons => field ??= [Shandian, Shouzhi, Tishi];

    /// <summary>
    /// True until onClickCombo stores its mark under this key; until then the recovery costs 0.
    /// </summary>
    static bool IsFirstRecovery => Store.Get(FirstComboKey).IsNullOrEmpty();

    static int PriceOf(EItemID prop) => StaticDataManager.instance.GetPriceByGameItem(prop);

    /// <summary>New players get the props one after another.</summary>
    void ShowOpenProps()
    {
        ComboBtn.Hide();
        foreach (var button in PropButtons)
        {
            button.OnEnter();
            // The robot gets the lightning even if the guide hasn't opened it; the other two
            // depend on the guide alone.
            button.SetSelfActive(GuideManager.Instance.GetOpenState(((int)PropOf(button)).ToString()) || button == Shandian && RobotPassLevelController.IsAutoPassLevel);
        }
        ComboBtn.OnEnter();
    }

    void OnItemChange(int tag, object data)
    {
        // Items without a button here, such as coins, give null and are ignored.
        if (ButtonOf(Convert.ToInt32(data)) is { } button)
            UpdatePropBtnView(button);
    }

    void UpdatePropBtnView(GameButtonLogic button)
    {
        var prop = PropOf(button);
        button.SetCount(Player.itemDataModel.GetItemNum((int)prop, true));
        button.SetPrice(PriceOf(prop));
    }

    void UpdateADItemView(int tag, object data)
    {
        // There is one status for all three, so at most one button shows a video, and Done clears
        // them.
        var offer = Player.userADDataModel.GetADItemStatus();
        Shandian.SetVideo(offer == ADItemStatus.Lightning);
        Shouzhi.SetVideo(offer == ADItemStatus.Finger);
        Tishi.SetVideo(offer == ADItemStatus.Hint);
    }

    void UpdateComboBtnView() => ComboBtn.SetPrice(IsFirstRecovery ? 0 : PriceOf(EItemID.Combo));

    void OnUpdateComboBtn(int tag, object data)
    {
        bool canRecover = data is true;
        Offer(ComboBtn, canRecover);
        if (!canRecover)
            return;
        UpdateComboBtnView();
        Dispatch(UserEventType.GUIDE_OPEN_NEW_FUNCTION, ComboRecover);
    }

    void OnUpdateFingerBtn(int tag, object data) => Offer(Shouzhi, data is true);

    /// <summary>Shows a button, which pops up, or hides it.</summary>
    static void Offer(GameButtonLogic button, bool isOffered)
    {
        // Read before the button is switched on; afterwards it would look old. A button already in
        // view doesn't pop up again.
        bool isNew = isOffered && !button.GameObject.ActiveSelf;
        button.SetSelfActive(isOffered);
        if (!isNew)
            return;
        button.Transform.LocalScale = new(0.3f);
        button.Transform.ScaleTo(1, 0.35).SetEase(Ease.OutBack);
    }

    /// <summary>Shows how long a prop lasts that was given for some hours.</summary>
    void RefreshTimeLimitedProps(int tag, object data)
    {
        int prop = data?.ToString().ToInt() ?? 0;
        if (ButtonOf(prop) is not { } button)
            return;
        var (time, shake) = (button.TimePropItem, button.GetComponent<Animation>());
        // A startTime above 0 marks a prop with a time limit; a missing stack or 0 hides the
        // timer.
        if (Player.itemDataModel.GetItemByID(prop) is { startTime: > 0 } stack)
        {
            if (time.TimeLab.Value.Length > 0)
                time.animation?.Play();
            time.Show();
            // Hints for some hours may come before hints are open to the player.
            if (button == Tishi)
                Tishi.Show();
            time.UpdateTimeLimitedProp(stack, Player.itemDataModel.GetIItemVOById(stack.id), shake);
        }
        else
        {
            time.Hide();
            // It comes to rest by itself: stopped on its way, the picture would stay crooked.
            shake.WrapMode = WrapMode.Once;
        }
        // Needed in both cases, because Pay relies on it for the new count.
        UpdatePropBtnView(button);
    }

    GameButtonLogic ButtonOf(int prop) => (EItemID)prop switch
    {
        EItemID.Lightning => Shandian,
        EItemID.Hint => Tishi,
        EItemID.Finger => Shouzhi,
        _ => null,
    };

    EItemID PropOf(GameButtonLogic button)
        => button == Shandian ? EItemID.Lightning : button == Tishi ? EItemID.Hint : EItemID.Finger;
}
