/*
 * Checks the user record: the items of a first start, the version comparison, the daily counts,
 * the uploads of names and the conditions under which no rating is asked for. Each test finds a
 * game that the base constructor has started, calls the profile model directly, and reads the
 * outcome from the model, the stored text or the waiting uploads. A value expected after Restart
 * must have been stored, because the game has ended and started again in between.
 */
using QTK;

namespace Tests;

public sealed class ProfileTests : PlayerWorld
{
    sealed class OtherVersion(string version) : NativeManager
    {
        public override string GetVersionCode() => version;
    }

    [Fact]
    public void The_first_items_are_given_once()
    {
        Assert.True(Profile.userDataVo is { isFirstEnterGame: true, isPlayFirstStory: true, isFirstEnterMain: true, LaunchDayCount: 1, lastRegisterTime: > 0 });
        Assert.StartsWith("""{"userId":"","userName":"","characterID":0,"petName":"","isVibrate":false,""", Store.Get("USER_DATA"));
        Assert.EndsWith(""","isVersionUpdate":false,"curTownMapID":1,"fbFansClaim":false,"isPetNameDrawn":false}""", Store.Get("USER_DATA"));
        // If each of these three calls paid, the player would hold 1500 coins instead of 500.
        Profile.InitUserData();
        Profile.InitUserData();
        Restart();
        Profile.InitUserData();
        Assert.Equal((500, 2, 3, 2), (Count(EItemID.Coin), Count(EItemID.Lightning), Count(EItemID.Hint), Count(EItemID.Finger)));
        Assert.Equal(1, Profile.userDataVo.LaunchDayCount);

        // The text "x" can't be parsed, so the user record is lost. The items must not be given
        // again for that: 500 coins, not 1000.
        Restart(() => Store.Set("USER_DATA", "x"));
        Profile.InitUserData();
        Assert.Equal(500, Count(EItemID.Coin));
        Assert.Contains("USER_DATA can't be read", Assert.Single(Faults));
        Faults.Clear();
    }

    [Fact]
    public void A_listener_that_fails_neither_loses_nor_doubles_the_first_items()
    {
        // The exception leaves InitUserData in the middle of giving. The next start has to
        // complete it to exactly 500 coins, neither 0 nor 1000.
        EventManager.Instance.AddEventListener(UserEventType.ITEM_UPDATE, static (_, _) => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(Profile.InitUserData);
        Restart();
        Profile.InitUserData();
        Assert.Equal((500, 2), (Count(EItemID.Coin), Count(EItemID.Finger)));
    }

    [Fact]
    public void Without_a_list_the_first_items_wait()
    {
        // Takes the list out of the loaded tables. The player must still count as new, or the
        // restart could not make up for the items.
        StaticDataManager.instance.userConfigModel.userConstantConfig.Remove("InitialItem");
        Profile.InitUserData();
        Assert.True(Profile.IsFirstEnterGame);
        Assert.Contains(Faults, fault => fault.Contains("InitialItem"));
        Faults.Clear();
        Restart();
        Profile.InitUserData();
        Assert.Equal(500, Count(EItemID.Coin));
    }

    /// <summary>
    /// Parts are compared as numbers: 1.10.0 follows 1.2.9 because 10 is more than 2, though as
    /// text it would come first. 1.3 equals 1.3.0, and an empty earlier version is no update.
    /// </summary>
    [Theory]
    [InlineData("", "1.0.0", "", false)]
    [InlineData("1.2.9", "1.10.0", "1.10.0", true)]
    [InlineData("1.3", "1.2.9", "", false)]
    [InlineData("1.3", "1.3.0", "", false)]
    public void A_newer_game_brings_news(string before, string now, string answer, bool isUpdate)
    {
        SDKManager.Instance.nativeManager = new OtherVersion(now);
        Profile.userDataVo.gameInstallVersion = before;
        Assert.Equal(answer, Profile.CheckGameInstallVersionUpdate(before));
        Assert.Equal((isUpdate, isUpdate), (Profile.userDataVo.isVersionUpdate, Profile.IsPopNotice()));
    }

    [Fact]
    public void Daily_counts_begin_anew()
    {
        Profile.InitUserData();
        Profile.SetEnergyRecoveryNum();
        Profile.SetEnergyBuyNum(2);
        Profile.AddTodayPassLevelNum();
        Profile.AddTodayPassLevelNum();
        Profile.InitUserData();
        Assert.Equal((1, 2, 2), (Profile.GetEnergyRecoveryNum(), Profile.GetEnergyBuyNum(), Profile.GetTodayPassLevelNum()));
        // Sets both marks back, the first by 86,400,000 milliseconds, which is one day. The same
        // InitUserData that kept 1, 2 and 2 above now has to clear the counts.
        Profile.userDataVo.energyRecoverySign -= 24 * 3600 * 1000;
        Profile.userDataVo.todayPassLevelNum[0]--;
        Profile.InitUserData();
        Assert.Equal((0, 0, 0), (Profile.GetEnergyRecoveryNum(), Profile.GetEnergyBuyNum(), Profile.GetTodayPassLevelNum()));
        Profile.AddTodayPassLevelNum();
        Assert.Equal(1, Profile.GetTodayPassLevelNum());
    }

    [Fact]
    public void Names_go_to_the_server_when_they_change()
    {
        // Keeps the changes in the queue that Uploads reads. Setting the same name twice must
        // leave one record there.
        Server.CacheUploadedData = true;
        Profile.UserName = "Zoë";
        Profile.UserName = "Zoë";
        Profile.CharacterID = 3;
        Assert.Equal(["name \"Zoë\"", "avatar 3"], Uploads);
        Restart();
        Assert.Equal(("Zoë", 3), (Profile.UserName, Profile.CharacterID));
    }

    [Fact]
    public void Some_are_never_asked_to_rate_the_game()
    {
        var constants = StaticDataManager.instance.userConfigModel.userConstantConfig;
        constants["NoRatingCountry"] = "XX;YY";
        constants["NoRatingLanguage"] = "xx;en";
        Assert.False(Profile.GetRateIsShield());
        constants["NoRatingSwitch"] = "1";
        Assert.True(Profile.GetRateIsShield());
        // Entries match as a whole: "english" must not match the language that "en" matched above.
        constants["NoRatingLanguage"] = "english";
        constants["NoRatingVersion"] = "0";
        constants["NoRatingAppVersion"] = "0.1";
        Assert.False(Profile.GetRateIsShield());
    }
}
