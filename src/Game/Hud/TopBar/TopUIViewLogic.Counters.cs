/*
 * Writes the player's item numbers into the bar's texts. RefreshCounters takes six fixed items in
 * one go, OnItemUpdate takes one id from an event's data, and both lead to Refresh, which picks
 * the text and its format. The collection counter is apart because its item changes:
 * m_CollectionItemID remembers which one is shown. Energy also has a countdown and hides while its
 * system isn't open.
 */
using System.Globalization;
using QTK;

// What the counters say. They follow their items only when told: a reward is in the store long before it reaches its counter.
public sealed partial class TopUIViewLogic
{
    const int MostEnergy = 99;
    const int LookAgain = -100;

    public Text GoldText, MoneyText, StarText, CollectionText, EntertainText, ChallengeText;
    public Image CollectionImg;
    public Text EntertainCountDownText, EntertainFullText;
    public GameObject ChallengeIconGo, ChallengeNewIconGo;

    [NotCopied] public int m_CollectionItemID;

    static ObjectManager Player => ObjectManager.GetInstance();

    void RefreshCounters()
    {
        foreach (var item in (EItemID[])[EItemID.Coin, EItemID.Star, EItemID.Money, EItemID.ProsperousNums, EItemID.Energy, EItemID.ChallengeTicket])
            Refresh(item);
    }

    void OnItemUpdate(int tag, object data)
    {
        if (data is not int id)
            return;
        // The collection's item is known only at run time, so it can't be a case in Refresh and is
        // compared here first. 0 means that no item has been chosen yet.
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
                _updateBooming();
                break;
            case EItemID.Energy:
                int energy = Player.itemDataModel.GetItemNum((int)item);
                // 99 is still written out; from 100 on the text stays at 99+.
                EntertainText.Value = energy > MostEnergy ? $"{MostEnergy}+" : energy.ToString(CultureInfo.InvariantCulture);
                CheckEnergyIsOpen();
                break;
        }
    }

    static void ShowCount(Text text, EItemID item) => text.Value = Player.itemDataModel.GetItemNum_K(item);

    void _updateCollection(int key)
    {
        if (key == 0)
            return;
        // The picture is loaded only when the item changes; a new amount of the same item touches
        // the text alone.
        if (key != m_CollectionItemID && Player.itemDataModel.GetIItemVOById(key) is { } row && Load<Sprite>(row.icon) is { } sprite)
        {
            CollectionImg.Sprite = sprite;
            CollectionImg.SetNativeSize();
        }
        m_CollectionItemID = key;
        CollectionText.Value = Player.itemDataModel.GetItemNum(key).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The main screen's side icons make room for the energy.</summary>
    bool CheckEnergyIsOpen()
    {
        bool isOpen = ProsperityLevelManager.Instance.JudgeEnergySysIsOpen();
        EntertainNodePos.SetSelfActive(isOpen);
        // Sent on each call, even if nothing has changed, so listeners must bear repeats.
        DispatchEvent(UserEventType.MAIN_SIDE_ICON_ALIGN, isOpen);
        return isOpen;
    }

    /// <summary>Seconds to the next energy; below 0 there is as much as can be.</summary>
    void OnEnergyCountdown(int tag, object data)
    {
        if (data is not int seconds)
            return;
        // -100 is a signal and no time. It has to be caught before the sign is tested, or it would
        // show the text for full energy.
        if (seconds == LookAgain)
        {
            CheckEnergyIsOpen();
            return;
        }
        // 0 still counts as a countdown; the other text starts at -1. One of the two is on at a
        // time.
        EntertainCountDownText.SetSelfActive(seconds >= 0);
        EntertainFullText.SetSelfActive(seconds < 0);
        if (seconds < 0)
            LocalizedLang.SetUITextLocalization(EntertainFullText, LangTypeKey.Piggy_tips);
        else
            EntertainCountDownText.Value = TimeManager.Instance.GetTimeFormatString(seconds, false, true, true, false);
    }
}
