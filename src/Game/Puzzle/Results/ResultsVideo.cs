using System.Globalization;
using QTK;

/// <summary>Now and then the results offer some coins for a video. How often is a matter of the level.</summary>
public sealed class ResultsVideo(SuccessViewLogic results)
{
    const string videoConfig = "settlementconfig";
    const string videoSwitch = "settlementswitch";
    const string videoCacheData = "settlementVideoCacheLevel";
    const string CollectVideo = "23";
    const int VideoCoins = 25;
    const float SideStep = 135;

    /// <summary>Levels, and how many results apart the offers are after each. Read once in a run.</summary>
    static (int Level, int Count)[] videoKVP;

    public bool isCanPlayVideo;
    /// <summary>The video that adds coins was watched.</summary>
    public bool isWatchAD;

    static ResultsVideo() => Frame.Resetting += static () => videoKVP = null;

    public void OnClickCollect()
    {
        if (results.FlyOut.isLeaving)
            return;
        if (!isCanPlayVideo || !SDKManager.Instance.IsRewardVideoReady())
        {
            results.FlyOut.GoCollect();
            return;
        }
        SDKManager.Instance.ShowRewardVdeo(CollectVideo, AfterVideo, () =>
        {
            InfoReport.ReportSuccessViewVideo(1, 0);
            results.FlyOut.GoCollect();
        });
    }

    public void OnClickNoThanks()
    {
        if (results.FlyOut.isLeaving)
            return;
        InfoReport.ReportSuccessViewVideo(0, 0);
        results.FlyOut.GoCollect();
    }

    /// <summary>The video's coins count also when the player has left in the meantime.</summary>
    void AfterVideo()
    {
        if (isWatchAD)
            return;
        isWatchAD = true;
        InfoReport.ReportSuccessViewVideo(1, 1);
        LevelRewards.PayVideoCoins(VideoCoins, InfoReportSource.UIResult);
        if (results.FlyOut.isLeaving)
            return;
        results.Data.rewardList.Add(new() { id = (int)EItemID.Coin, num = VideoCoins });
        results.UpdateView();
        results.FlyOut.GoCollect();
    }

    public void DecideVideo()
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
        else if (config.IsNotNullAndEmpty() && videoKVP.LastOrDefault(static slot => slot.Level < SuccessViewLogic.NextLevel - 1).Count is > 0 and var count)
            SaveCountdown(count);
    }

    /// <summary>The button says so when it leads to a video first.</summary>
    public void OfferVideo()
    {
        isCanPlayVideo &= SDKManager.Instance.IsRewardVideoReady();
        results.videoGO.SetActive(isCanPlayVideo);
        results.collectGO.SetActive(!isCanPlayVideo);
        if (!isCanPlayVideo)
            return;
        results.noThanksGO.SetActive(true);
        // The two share the line below the button.
        if (!results.HomeBtn.GameObject.ActiveSelf)
            return;
        var (home, decline) = (results.HomeBtn.RectTransform, results.noThanksGO.RectTransform);
        home.AnchoredPosition = home.AnchoredPosition with { X = -SideStep };
        decline.AnchoredPosition = decline.AnchoredPosition with { X = SideStep };
    }

    /// <summary>
    /// Now and then an advertisement lies on the way out. The challenge's map has its own news to show there, and nothing comes between the last
    /// level and its praise.
    /// </summary>
    public void ShowInterstitial()
    {
        var ads = Player.userADDataModel;
        if (!SuccessViewLogic.IsMainLine || results.Chest.hasWatchAd || RobotPassLevelController.IsAutoPassLevel || !ads.IsInterstitialCD()
            || !Player.gameDataModel.IsExistStage(Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage) || !SDKManager.Instance.ShowInterstitialAd())
            return;
        ads.SetCurDayInterstitialCount();
        ads.SetInterstitialTimestamp(TimeManager.Instance.GetTimeStamp(true));
        if (ads.CanPopLimitedNoAdsView(true))
            ads.OpenNoAdsLimitedGiftView();
    }

    static void SaveCountdown(int results) => Store.Set(videoCacheData, results.ToString(CultureInfo.InvariantCulture));
}
