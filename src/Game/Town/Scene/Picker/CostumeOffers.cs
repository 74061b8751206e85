/*
 * Runs the two extra buttons of the picker. Open reads the video settings, starts a pack if one is
 * due, and then has the timer call Refresh, which works out both buttons anew from the stored
 * count and the pack's time. Videos are counted in Store under AdKey, while the pack's times live
 * in the player's CosplayChooseDiamondModel.
 */
using QTK;

/// <summary>What the picker offers to those who are short: a few videos a day that pay, and a pack of diamonds while its time runs.</summary>
public sealed class CostumeOffers : EventTarget
{
    /// <summary>As a constant: videos a day;item;amount. In the store: when the last was watched;how many were left.</summary>
    public const string AdKey = "CosplayAdConfig";

    const string Video = "16";

    public GameObject adRewardGO;
    public Image adRewradImg;
    public Text adRewardText, adCountText;
    public GameObject diamondBtn;
    public Text countDownTimeText;

    CosplayChoseViewLogic picker;
    int adsPerDay, adItem, adAmount;
    bool isGuided;
    bool isWatching;

    static CosplayChooseDiamondModel Gift => Player.cosplayChooseDiamondModel;

    /// <summary>
    /// The stored number counts only if the last video was watched today; with an older day, or an
    /// entry that isn't two parts, the full daily number applies again.
    /// </summary>
    int adCount => Store.Get(AdKey).Split(';') is [var last, var left] && long.TryParse(last, out long at) && TimeManager.Instance.isEqualToDay(at) == 0
        ? left.ToInt()
        : adsPerDay;

    public void Open(CosplayChoseViewLogic view)
    {
        picker = view;
        if (GuideManager.Instance.IsPlayGuide())
            return;
        InitAdRewardContent();
        InitDiamondGiftContent();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => Refresh());
        AddEventListener(UserEventType.PLAY_GUIDE, (_, _) =>
        {
            isGuided = true;
            Refresh();
        });
        Refresh();
    }

    public void OnClickAdReward()
    {
        isWatching = true;
        RewardVideo.Show(Video, PayAd);
    }

    public void OnClickDiamondBtn()
    {
        picker.SetViewVisible(false);
        var data = new CosplayChoseDiamondViewData { fromViewLogic = picker };
        // Normally the pack's OnExit shows the picker again; if the view can't be opened, that has
        // to happen here.
        if (ViewManager.Instance.ShowView<CosplayChoseDiamondViewLogic>(data, ViewManager.ViewLayer.NORMAL, true) is null)
            picker.SetViewVisible(true);
    }

    void InitAdRewardContent()
    {
        // With fewer than three values adsPerDay stays 0, so the video button stays hidden unless
        // today's stored count is above 0.
        if (IdList.Read(StaticDataManager.instance.getConfigConstant(AdKey, ""), ';') is not [var count, var item, var amount, ..])
            return;
        (adsPerDay, adItem, adAmount) = (count, item, amount);
        adRewardText.Value = $"+{amount}";
        adRewradImg.Sprite = picker.Load<Sprite>(item == (int)EItemID.Coin ? "CoinHeap" : "MoneyHeap");
    }

    static void InitDiamondGiftContent()
    {
        // GetStatus clears a pack that has run out, so a new one can start at once if the daily
        // number and the other conditions allow it.
        if (Gift.GetStatus() != ActivityStatus.PLAYING && Gift.CosplayDiamondGiftIsOpen())
            Gift.OpenNewDiamondActivity();
        if (Gift.GetStatus() == ActivityStatus.PLAYING)
            CosplayChooseDiamondModel.Report("show");
    }

    void Refresh()
    {
        long seconds = Gift.GetCountDownTime(ActivityStatus.DEFAULE_PARAM);
        diamondBtn.SetActive(seconds > 0);
        countDownTimeText.Value = TimeUtils.GetTimeFormat(seconds);
        // While a pack runs, the video button shows only if adRewardIsShow is 1; with 300 seconds
        // left and a 0 there, the pack stands alone.
        adRewardGO.SetActive(adCount > 0 && !isGuided && (seconds < 1 || Gift.adRewardIsShow == 1));
        adCountText.Value = $"{adCount}";
    }

    void PayAd()
    {
        // Each click pays once, even if the callback comes twice.
        if (!isWatching)
            return;
        isWatching = false;
        // adCount is read before the entry is replaced, so 3 left becomes 2 with the present time.
        Store.Set(AdKey, $"{TimeManager.Instance.GetTimeStamp(false)};{adCount - 1}");
        var items = Player.itemDataModel;
        // If the picker has gone, no reward view follows, so a notice is asked for instead.
        items.Give(adItem, adAmount, InfoReportSource.UICosplay, needNotice: !this.Exists());
        if (!this.Exists())
            return;
        var kind = adItem == (int)EItemID.Coin ? RewardType.SingleCoin : RewardType.SingMoney;
        items.OpenRewardView(new() { id = adItem, num = adAmount }, null, adRewardGO.Transform, null, kind, 2);
        Refresh();
    }
}
