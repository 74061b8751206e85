/*
 * Checks when videos and postcards come, whom they pay and how often they may be offered. Videos
 * are asked for through SDKManager, RewardVideo or the results view, and PhoneSheets or a key
 * press answers the sheet that opens. The pacing tests call Models.userADDataModel directly and
 * move WallClock forward to pass its limits of minutes and days.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class VideoTests : GameWorld
{
    static UserADDataModel Pacing => Models.userADDataModel;
    static int Coins => Count(EItemID.Coin);

    /// <summary>
    /// The line between paid and failed lies between 4.8 and 5.1 seconds of watching. A video that
    /// hangs gives no answer even after the key, and for an absent one the return value alone says
    /// no.
    /// </summary>
    [Theory]
    [InlineData(Trouble.None, 6, "paid")]
    [InlineData(Trouble.None, 5.1, "paid")]
    [InlineData(Trouble.None, 4.8, "failed")]
    [InlineData(Trouble.Twice, 6, "paid")]
    [InlineData(Trouble.Fail, 0, "failed")]
    [InlineData(Trouble.Hang, 6, "")]
    [InlineData(Trouble.Absent, 0, "")]
    public void Only_a_video_that_was_watched_to_its_end_pays(Trouble trouble, double watched, string expected)
    {
        WaitFor(() => IsPlaying);
        // Answers are appended, so a second one would show: under Trouble.Twice the text must be
        // paid and not paidpaid.
        string heard = "";
        Handset.Current.Videos.Trouble = trouble;
        Assert.Equal(trouble != Trouble.Absent, SDKManager.Instance.ShowRewardVdeo("0", () => heard += "paid", () => heard += "failed"));
        Assert.Equal("", heard);
        if (Handset.Current.Sheet is not null)
        {
            // The letter wheel reads the fingers themselves: it must see none.
            Input.Press(new(320, 200));
            Frame.Tick();
            Assert.False(Input.PointerHeld);
        }
        Frame.Run(watched);
        // Pressed only while a sheet is up, for otherwise the key would go to the game below.
        if (Handset.Current.Sheet is not null)
            Input.PressKey(Key.Escape);
        Frame.Run(1);
        Assert.Equal(expected, heard);
        Assert.Null(Find<Sheet>());
        // The back key was the sheet's.
        Assert.Null(Find<GameStageSettingViewLogic>());
    }

    [Theory]
    [InlineData(Trouble.None, false)]
    [InlineData(Trouble.Fail, true)]
    [InlineData(Trouble.Absent, true)]
    public void Who_asks_for_a_video_that_does_not_come_is_told(Trouble trouble, bool isTold)
    {
        WaitFor(() => IsPlaying);
        Handset.Current.Videos.Trouble = trouble;
        RewardVideo.Show("0", static () => { });
        Frame.Run(0.5);
        Assert.Equal(isTold, Find<TipViewLogic>() is not null);
    }

    [Fact]
    public void A_video_doubles_the_chest()
    {
        SuccessBox.SaveSuccessViewBox(1001, 4);
        var results = Win();
        // Counted after Win, so the 100 is what comes in from the doubling on.
        int before = Coins;
        results.OnClickDoubleBtn();
        PhoneSheets.Confirm();
        Assert.Equal(before + 100, Coins);
    }

    [Fact]
    public void The_results_pay_for_their_video()
    {
        Store.Set("settlementVideoCacheLevel", "1");
        var results = Win();
        Assert.True(results.videoGO.ActiveInTree);
        // What is still owed is paid out before the count, so that it cannot be mistaken for the
        // video's 25.
        Models.itemDataModel.PayAllOwed();
        int before = Coins;
        results.OnClickCollect();
        PhoneSheets.Confirm();
        Frame.Run(4);
        Assert.Equal(before + 25, Coins);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Home_and_the_back_key_lead_past_the_results_video(bool isKey)
    {
        Store.Set("settlementVideoCacheLevel", "1");
        var results = Win();
        Assert.True(results.Video.isCanPlayVideo);
        if (isKey)
            results.OnBackPressed();
        else
            results.OnClickHome();
        Frame.Run(0.5);
        // Leaving with no sheet open means that the video was passed over, although isCanPlayVideo
        // said it could play.
        Assert.Equal((true, null), (results.FlyOut.isLeaving, Handset.Current.Sheet));
    }

    [Fact]
    public void Postcards_begin_after_level_30_and_keep_ten_minutes_apart()
    {
        Record.stage = 30;
        Assert.False(Pacing.IsInterstitialCD());
        Progress.GotoStageLogic(30, 30);
        Restart();
        Store.Set("settlementVideoCacheLevel", "9");
        Win().OnClickCollect();
        PhoneSheets.WaitFor<PictureSheet>();
        // Nothing goes on unseen below it.
        Frame.Run(5);
        Assert.NotNull(Find<SuccessViewLogic>());
        PhoneSheets.Decline();
        WaitFor(static () => Find<SuccessViewLogic>() is null);
        Assert.Equal((false, 1), (Pacing.IsInterstitialCD(), Pacing.GetCurDayInterstitialCount()));
        WallClock.Skip(TimeSpan.FromMinutes(10));
        Assert.True(Pacing.IsInterstitialCD());
        // Postcards are held back for 60 seconds, which the day skipped below outlasts; the day's
        // count also falls back to 0.
        Pacing.SetRemovedTimestamp(WallClock.UnixSeconds + 60);
        Assert.False(Pacing.IsInterstitialCD());
        WallClock.Skip(TimeSpan.FromDays(1));
        Assert.Equal((true, 0), (Pacing.IsInterstitialCD(), Pacing.GetCurDayInterstitialCount()));
    }

    [Fact]
    public void The_limited_gift_opens_once_and_then_gives_way_to_the_standing_offer()
    {
        Record.stage = 40;
        Assert.False(Pacing.CanPopLimitedNoAdsView(true));
        // One postcard counted today opens the way for the gift, but only with the argument true;
        // once the gift is opened, false suffices too.
        Pacing.SetCurDayInterstitialCount();
        Assert.Equal((true, false), (Pacing.CanPopLimitedNoAdsView(true), Pacing.CanPopLimitedNoAdsView(false)));
        Pacing.OpenNoAdsLimitedGiftView();
        Assert.Equal((true, true, false), (Pacing.CanPopLimitedNoAdsView(false), Pacing.CanShowLimitedNoAdsIcon(), Pacing.JudgeIsPopRemoveAdsBoard()));
        Pacing.RecordTodayPopAdsView(MainPopId.REMOVE_ADS_LimitedGift);
        Assert.False(Pacing.CanPopLimitedNoAdsView(false));
        WallClock.Skip(TimeSpan.FromDays(30));
        Pacing.OpenNoAdsLimitedGiftView();
        // Opening the gift again after 30 days does not bring its icon back. Four postcards change
        // nothing, and the fifth brings the standing offer.
        for (int seen = 1; seen <= 5; seen++)
        {
            Pacing.SetCurDayInterstitialCount();
            Assert.Equal((false, seen == 5), (Pacing.CanShowLimitedNoAdsIcon(), Pacing.JudgeIsPopRemoveAdsBoard()));
        }
    }

    [Fact]
    public void Videos_for_coins_come_back_every_day_and_a_prop_is_offered_once_to_who_has_nothing()
    {
        // Three taken from 10 leave 7, which outlasts a restart, and JudgeVideoCount restores the
        // 10 on the next day.
        Pacing.ChangeVideoCount(-3);
        Restart();
        Assert.Equal(7, Pacing.GetVideoCount());
        WallClock.Skip(TimeSpan.FromDays(1));
        Pacing.JudgeVideoCount();
        Assert.Equal(10, Pacing.GetVideoCount());

        Pacing.JudgeADItem(10);
        Assert.Equal(ADItemStatus.None, Pacing.GetADItemStatus());
        // Subtracting its own count takes a stock down to zero. Even then 9 offers nothing; Hint
        // comes after it was set as the used item and 1 and then 10 were judged.
        foreach (var item in (EItemID[])[EItemID.Coin, EItemID.Hint, EItemID.Finger, EItemID.Lightning])
            Models.itemDataModel.ChangeItemNum((int)item, -Count(item));
        Pacing.JudgeADItem(9);
        Assert.Equal(ADItemStatus.None, Pacing.GetADItemStatus());
        Pacing.SetUseItem(EItemID.Hint);
        Pacing.JudgeADItem(1);
        Pacing.JudgeADItem(10);
        Assert.Equal(ADItemStatus.Hint, Pacing.GetADItemStatus());
    }
}
