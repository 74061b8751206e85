using System.Globalization;
using QTK;

// Now and then the results offer some coins for a video. How often is a matter of the level.
public sealed partial class SuccessViewLogic
{
    const string videoConfig = "settlementconfig";
    const string videoSwitch = "settlementswitch";
    const string videoCacheData = "settlementVideoCacheLevel";
    const string CollectVideo = "23";
    const int VideoCoins = 25;

    /// <summary>Levels, and how many results apart the offers are after each. Read once in a run.</summary>
    static (int Level, int Count)[] videoKVP;

    [NotCopied] public bool isCanPlayVideo;
    /// <summary>The video that adds coins was watched.</summary>
    [NotCopied] public bool isWatchAD;

    public void OnClickCollect()
    {
        if (isLeaving)
            return;
        if (!isCanPlayVideo || !SDKManager.Instance.IsRewardVideoReady())
        {
            GoCollect();
            return;
        }
        SDKManager.Instance.ShowRewardVdeo(CollectVideo, AfterVideo, () =>
        {
            InfoReport.ReportSuccessViewVideo(1, 0);
            GoCollect();
        });
    }

    public void OnClickNoThanks()
    {
        if (isLeaving)
            return;
        InfoReport.ReportSuccessViewVideo(0, 0);
        GoCollect();
    }

    /// <summary>The video's coins count also when the player has left in the meantime.</summary>
    void AfterVideo()
    {
        isWatchAD = true;
        InfoReport.ReportSuccessViewVideo(1, 1);
        Player.itemDataModel.ChangeItemNum((int)EItemID.Coin, VideoCoins, EItemChgReason.WatchAD, false);
        if (isLeaving)
            return;
        Data.rewardList.Add(new() { id = (int)EItemID.Coin, num = VideoCoins });
        UpdateView();
        GoCollect();
    }

    void DecideVideo()
    {
        var constants = StaticDataManager.instance;
        isCanPlayVideo = constants.getConfigConstant(videoSwitch, null) == "1";
        if (!isCanPlayVideo)
            return;
        string config = constants.getConfigConstant(videoConfig, null);
        if (videoKVP is null && config.IsNotNullAndEmpty())
            videoKVP = [.. config.Split('|').Select(static part => part.Split(';') is [var level, var count, ..] ? (level.ToInt(), count.ToInt()) : default)];
        string stored = Store.Get(videoCacheData);
        int left = stored.ToInt() - 1;
        isCanPlayVideo = stored.IsNotNullAndEmpty() && left < 1;
        if (stored.IsNotNullAndEmpty() && left >= 1)
            SaveCountdown(left);
        else if (config.IsNotNullAndEmpty() && videoKVP.LastOrDefault(static slot => slot.Level < NextLevel - 1).Count is > 0 and var count)
            SaveCountdown(count);
    }

    /// <summary>The button says so when it leads to a video first.</summary>
    void OfferVideo()
    {
        isCanPlayVideo &= SDKManager.Instance.IsRewardVideoReady();
        videoGO.SetActive(isCanPlayVideo);
        collectGO.SetActive(!isCanPlayVideo);
        if (isCanPlayVideo)
            Schedule(_ => noThanksGO.SetActive(true), 0, 1, 1);
    }

    /// <summary>Now and then an advertisement lies on the way out.</summary>
    void ShowInterstitial()
    {
        var ads = Player.userADDataModel;
        if (hasWatchAd || RobotPassLevelController.IsAutoPassLevel || !ads.IsInterstitialCD() || !SDKManager.Instance.ShowInterstitialAd())
            return;
        ads.SetCurDayInterstitialCount();
        ads.SetInterstitialTimestamp(TimeManager.Instance.GetTimeStamp(true));
        if (ads.CanPopLimitedNoAdsView(true))
            ads.OpenNoAdsLimitedGiftView();
    }

    static void SaveCountdown(int results) => Store.Set(videoCacheData, results.ToString(CultureInfo.InvariantCulture));
}
