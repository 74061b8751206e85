/*
 * Checks what the phone's side keeps about play: events, milestones, crash records, consent,
 * remote constants and sharing. The tests act through the game's models and managers, then read
 * the handset's logs, the data folder or the store. Reports.Named gives the events of one name,
 * where Single demands exactly one and [^1] takes the latest. Restart comes between writing and
 * reading where a thing must outlast the session.
 */
using Newtonsoft.Json.Linq;
using Phone;
using QTK;

namespace Tests;

public sealed class ReportTests : GameWorld
{
    static Reports Reports => Handset.Current.Reports;

    [Fact]
    public void Events_carry_where_the_player_stands_unless_they_say_it_themselves()
    {
        Assert.Equal(("nopush", "en"), Two(Reports.Named("g_opengame").Single(), "g_open_push", "g_common_language"));
        // The event's own 7 must win over the common coin value, while the level and the other
        // common fields are filled in around it.
        AnalyticInit.Send("g_test", new { g_common_coin = 7 });
        var values = Reports.Named("g_test").Single();
        Assert.Equal(("7", "1"), Two(values, "g_common_coin", "g_common_level"));
        Assert.Equal(("0", "0"), Two(values, "g_common_star", "g_level_step"));
        AnalyticInit.OnUserSet("g_user_name", "\"Orvia\"");
        Assert.Equal("\"Orvia\"", (string)Reports.Events.Read()[^1]["values"]["g_user_name"]);
    }

    [Fact]
    public void Items_are_reported_by_their_kind_and_source()
    {
        Progress.GotoStageLogic(5, 5);
        Models.itemDataModel.GetItem(1001, 25, EItemChgReason.WatchAD, InfoReportSource.UIResult);
        Assert.Equal(("6", "4"), Two(Reports.Named("g_coin_get")[^1], "g_get_source", "g_level_id"));
        Models.itemDataModel.GetItem(2002, 1, EItemChgReason.None, InfoReportSource.Shop);
        Assert.Equal((null, "7"), Two(Reports.Named("g_item_get")[^1], "g_get_scene", "g_get_source"));
        Models.itemDataModel.UseItem(2002, 1, EItemChgReason.None, InfoReportSource.UIGame);
        Assert.Equal(("2002", "0"), Two(Reports.Named("g_item_use")[^1], "g_item_type", "g_level_type"));
    }

    [Fact]
    public void Milestones_are_told_once_and_only_in_time()
    {
        // The second 30 minutes add no line. After 25 hours level 10 yields nothing, while level
        // 100 still gets its 72h name, so four calls leave two names.
        Models.analyticsModel.OnFirebaseEvent(FirebaseEventType.playtime_h_min, 30);
        Models.analyticsModel.OnFirebaseEvent(FirebaseEventType.playtime_h_min, 30);
        WallClock.Skip(TimeSpan.FromHours(25));
        Models.analyticsModel.OnFirebaseEvent(FirebaseEventType.completeLevel_h_level, 10);
        Models.analyticsModel.OnFirebaseEvent(FirebaseEventType.completeLevel_h_level, 100);
        Assert.Equal(["fbase_playtime_24h_30min", "fbase_completeLevel_72h_100level"],
            Reports.Events.Read().Where(static line => (string)line["call"] == "sendFirebaseEvent").Select(static line => (string)line["name"]));
    }

    [Fact]
    public void Faults_are_kept_within_bounds_until_the_player_wants_none()
    {
        Logger.Warning("nothing much");
        Logger.Warning(Tween.FaultPrefix + "oops");
        Assert.Single(Handset.Current.Facts.Crashes.Read());
        // About 1.6 million characters are logged, yet the crash files together must hold between
        // 262144 and 524288 bytes.
        for (int i = 0; i < 400; i++)
            Logger.Error(i + new string('x', 4000));
        Faults.Clear();
        Assert.InRange(Directory.GetFiles(DataFolder.Path, "crashes*").Sum(static file => new FileInfo(file).Length), 256 << 10, 512 << 10);

        // Declining the question leaves the events in place; refusing it must leave no .jsonl file
        // after the restart.
        SDKManager.Instance.nativeManager.ConsentReset();
        PhoneSheets.Decline();
        Assert.NotEmpty(Reports.Events.Read());
        SDKManager.Instance.nativeManager.ConsentReset();
        PhoneSheets.WaitFor<QuestionSheet>().Refuse();
        Restart();
        Assert.Empty(Directory.GetFiles(DataFolder.Path, "*.jsonl"));
    }

    [Fact]
    public void The_first_remote_constants_win_and_last_and_the_rest_follows_the_table()
    {
        static string Constant(string key) => StaticDataManager.instance.getConfigConstant(key, null);
        // The empty object does not count as the first constants: 3 wins over the later 4, and the
        // store keeps it for the next start.
        foreach (string config in (string[])["{}", """{"ADVideoCountMax":"3"}""", """{"ADVideoCountMax":"4"}"""])
            Bridge.SendMessage(SDKManager.Receiver, "SetServerConfig", config);
        Frame.Tick();
        Assert.Equal("3", Constant("ADVideoCountMax"));
        Restart();
        Assert.Equal(("3", """{"ADVideoCountMax":"3"}"""), (Constant("ADVideoCountMax"), Store.Get("USER_CONSTANT_CONFIG_DATA")));
    }

    [Fact]
    public void Sharing_fills_the_clipboard_and_the_second_sign_in_claims_no_success_without_a_phone()
    {
        SDKManager.Instance.nativeManager.SendShare("Come and play", "", "");
        Assert.Equal("Come and play", Device.Current.Clipboard);
        // Null until the callback runs, and Assert.False rejects null, so the test also proves
        // that an answer came within the call.
        bool? isIn = null;
        UserManager.Instance.LoginFirebase(answer => isIn = answer.isLoginSuccess);
        Assert.False(isIn);
    }

    /// <summary>
    /// A missing member comes out as null instead of throwing, and numbers come out as text.
    /// </summary>
    static (string, string) Two(JObject values, string first, string second) => ((string)values[first], (string)values[second]);
}
