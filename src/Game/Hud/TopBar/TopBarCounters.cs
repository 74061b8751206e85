/*
 * Writes the player's item counts into the texts of the top bar. Begin must run first: it stores
 * the bar that other methods rely on, listens for item and energy events and fills in the
 * counters. After that an ITEM_UPDATE goes through OnItemUpdate to Refresh or to the collection
 * counter, which read the store. For a counted reward a tween writes the running figure into a
 * field, and OnFrame copies it to the text as long as the matching flag is set.
 */
using System.Globalization;
using QTK;

/// <summary>What the top bar's counters say. They follow their items only when told: a reward is in the store long before it reaches its counter.</summary>
public sealed class TopBarCounters : Component
{
    const int MostEnergy = 99;
    /// <summary>
    /// Not a time: this value in a countdown event only asks to check again whether the energy cell
    /// is to be seen.
    /// </summary>
    const int LookAgain = -100;
    const int FirstInThousands = 100000;

    public Text GoldText, MoneyText, StarText, CollectionText, EntertainText, ChallengeText;
    public Image CollectionImg;
    public Text EntertainCountDownText, EntertainFullText;

    /// <summary>
    /// The item that the collection cell shows now; 0 stands for none.
    /// </summary>
    [NotCopied] public int m_CollectionItemID;
    [NotCopied] public int mCoinInitial, mMoneyInitial;
    [NotCopied] public bool mIsPlayCoinAnim, mIsPlayMoneyAnim;

    TopUIViewLogic bar;

    public void Begin(TopUIViewLogic owner)
    {
        bar = owner;
        bar.AddEventListener(UserEventType.ITEM_UPDATE, OnItemUpdate);
        bar.AddEventListener(UserEventType.UPDATE_ENERGY_COUNTDOWN, OnEnergyCountdown);
        EntertainCountDownText.SetSelfActive(false);
        EntertainFullText.SetSelfActive(false);
        foreach (var item in (EItemID[])[EItemID.Coin, EItemID.Star, EItemID.Money, EItemID.ProsperousNums, EItemID.Energy, EItemID.ChallengeTicket])
            Refresh(item);
    }

    /// <summary>Counts the coins up to what the player has now.</summary>
    public void PlayCoinAddedAnim(int initial, int endValue, float duration)
    {
        // While this is set, OnFrame writes the running figure again in every frame, so a Refresh
        // of the coins in between does not stay visible.
        mIsPlayCoinAnim = true;
        Count(initial, endValue, duration, value => mCoinInitial = value, () =>
        {
            // The flag has to fall before the text is refreshed, or OnFrame would go on writing
            // the counted figure. What remains is the store's count, even if endValue was another
            // number.
            mIsPlayCoinAnim = false;
            Refresh(EItemID.Coin);
        });
    }

    /// <summary>Counts the diamonds up to what the player has now.</summary>
    public void PlayMoneyAddedAnim(int initial, int endValue, float duration)
    {
        mIsPlayMoneyAnim = true;
        Count(initial, endValue, duration, value => mMoneyInitial = value, () =>
        {
            mIsPlayMoneyAnim = false;
            Refresh(EItemID.Money);
        });
    }

    /// <summary>The counter stands as it did before this reward, which is still to be seen arriving.</summary>
    public void ShowWithout(ItemVO reward)
    {
        // Only these three kinds have a counter to hold back; other rewards change nothing. With
        // 120 coins in the store and a reward of 50 the text says 70, and it can't fall below 0.
        var text = (EItemID)reward.id switch { EItemID.Coin => GoldText, EItemID.Money => MoneyText, EItemID.Star => StarText, _ => null };
        if (text is not null)
            ShowFigure(text, Math.Max(0, Player.itemDataModel.GetItemNum(reward.id) - reward.num), (EItemID)reward.id);
    }

    void OnItemUpdate(int tag, object data)
    {
        if (data is not int id)
            return;
        // The item in the collection cell updates that cell alone. The test for 0 keeps an empty
        // cell from claiming an event with id 0.
        if (id == m_CollectionItemID && id != 0)
            _updateCollection(id);
        else
            Refresh((EItemID)id);
    }

    void Refresh(EItemID item)
    {
        switch (item)
        {
            case EItemID.Coin:
                ShowCount(GoldText, item);
                break;
            case EItemID.Star:
                ShowCount(StarText, item);
                break;
            case EItemID.Money:
                ShowCount(MoneyText, item);
                break;
            case EItemID.ChallengeTicket:
                ShowCount(ChallengeText, item);
                break;
            case EItemID.ProsperousNums:
                bar.Prosperity.Refresh();
                break;
            case EItemID.Energy:
                int energy = Player.itemDataModel.GetItemNum((int)item);
                // 99 is still written as 99, while 100 and more become 99+.
                EntertainText.Value = energy > MostEnergy ? $"{MostEnergy}+" : energy.ToString(CultureInfo.InvariantCulture);
                CheckEnergyIsOpen();
                break;
        }
    }

    static void ShowCount(Text text, EItemID item) => text.Value = Player.itemDataModel.GetItemNum_K(item);

    public void _updateCollection(int key)
    {
        if (key == 0)
            return;
        // The picture is loaded only when the item changes. If its row or sprite can't be found
        // the old picture stays, but the key and the count below still move on to the new item.
        if (key != m_CollectionItemID && Player.itemDataModel.GetIItemVOById(key) is { } row && bar.Load<Sprite>(row.icon) is { } sprite)
        {
            CollectionImg.Sprite = sprite;
            CollectionImg.PreserveAspect = true;
        }
        m_CollectionItemID = key;
        CollectionText.Value = Player.itemDataModel.GetItemNum(key).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The main screen's side icons make room for the energy.</summary>
    public bool CheckEnergyIsOpen()
    {
        bool isOpen = ProsperityLevelManager.Instance.JudgeEnergySysIsOpen();
        bar.EntertainNodePos.SetSelfActive(isOpen);
        bar.DispatchEvent(UserEventType.MAIN_SIDE_ICON_ALIGN, isOpen);
        return isOpen;
    }

    /// <summary>Seconds to the next energy; below 0 there is as much as can be.</summary>
    void OnEnergyCountdown(int tag, object data)
    {
        if (data is not int seconds)
            return;
        // This must be asked before the sign is looked at, because -100 would otherwise pass for
        // full energy.
        if (seconds == LookAgain)
        {
            CheckEnergyIsOpen();
            return;
        }
        // At 0 the countdown is still shown; only a negative value swaps it for the text that says
        // it is full.
        EntertainCountDownText.SetSelfActive(seconds >= 0);
        EntertainFullText.SetSelfActive(seconds < 0);
        if (seconds < 0)
            LocalizedLang.SetUITextLocalization(EntertainFullText, LangTypeKey.Piggy_tips);
        else
            EntertainCountDownText.Value = TimeManager.Instance.GetTimeFormatString(seconds, false, true, true, false);
    }

    static void Count(int from, int to, float seconds, Action<int> write, Action done)
    {
        int value = Math.Max(0, from);
        // The field gets its starting figure at once, so that OnFrame never shows one left over
        // from an earlier count. A start of -5 begins at 0.
        write(value);
        Tween.To(() => value, now => write(value = now), to, seconds).OnComplete(done);
    }

    protected override void OnFrame()
    {
        if (mIsPlayCoinAnim)
            ShowFigure(GoldText, mCoinInitial, EItemID.Coin);
        if (mIsPlayMoneyAnim)
            ShowFigure(MoneyText, mMoneyInitial, EItemID.Money);
    }

    static void ShowFigure(Text text, int value, EItemID item)
    {
        // 99999 is written digit by digit. From 100000 on the text is the store's own short form
        // of the item's present count, and value only decides that this branch is taken.
        if (value < FirstInThousands)
            text.Value = value.ToString(CultureInfo.InvariantCulture);
        else
            ShowCount(text, item);
    }
}
