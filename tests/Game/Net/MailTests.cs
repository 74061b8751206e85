/*
 * Follows letters from the rule that makes them due to the payment of what is in them. Most tests
 * build a letter, show it through Open and press its buttons, then look at items, analytics or the
 * view. Others feed local and server mail lists into the model. Restarts in between show what was
 * really saved, since a claim that is forgotten would pay a second time.
 */
using QTK;

namespace Tests;

public sealed class MailTests : SyncWorld
{
    const long FromGrocer = 90001;

    static MailModel Mails => Models.mailModel;

    [Theory]
    [InlineData(1, "", 1, 9, false)]
    [InlineData(1, "", 1, 0, true)]
    [InlineData(2, "20250311110000", 1, 0, true)]
    [InlineData(2, "20250311090000", 1, 0, false)]
    [InlineData(2, "2025031111000", 1, 0, false)]
    [InlineData(3, "", 5, 9, true)]
    [InlineData(5, "", 6, 0, false)]
    [InlineData(6, "20250312000000", 5, 1, true)]
    [InlineData(7, "", 5, 0, false)]
    public void A_mail_is_due_by_its_rule(int rule, string start, int task, int stage, bool isDue)
    {
        // With task 5 done, rules 3 and 6 are met by a letter for task 5, while one for task 6
        // fails. Rule 7 stays undue even so, and a start time of 13 digits instead of 14 is not
        // accepted.
        Models.townTaskModel.TownTaskCompleteList.Add(5);
        Assert.Equal(isDue, Mails.isMailOK(new() { TriggerType = rule, StartTime = start, DurationTime = 1, TriggerTaskID = task, TriggerLevel = stage }));
    }

    [Fact]
    public void A_mailed_look_is_reported_once_and_mailed_props_fly_away()
    {
        List<string> told = [];
        AnalyticInit.Events = (name, data) => told.Add(name + data);
        Open(new() { MailID = 7, TriggerType = 1, RewardObtain = "2;1201;101" }).onClickClaim();
        // The same look in a second letter: 1201 and 101 are reported as trace and skin the first
        // time only.
        Open(new() { MailID = 8, TriggerType = 1, RewardObtain = "2;1201;101" }).onClickClaim();
        Assert.Equal("""g_trace_get{"g_trace_id":1201,"g_trace_get_type":0,"g_trace_skin_id":101}""",
            Assert.Single(told, static report => report.StartsWith("g_trace_get", StringComparison.Ordinal)));
        Open(new() { MailID = 9, TriggerType = 1, RewardObtain = "1;2002;1" }).onClickClaim();
        Assert.NotNull(ViewManager.Instance.canvas.Transform.Find("MailProp").GetComponent<Image>().Sprite);
        // The picture is there right after the claim and must have removed itself two seconds
        // later.
        Run(2);
        Assert.Null(ViewManager.Instance.canvas.Transform.Find("MailProp"));
    }

    [Fact]
    public void A_mailed_prop_that_lasts_for_a_day_needs_no_second_claim()
    {
        Open(new() { MailID = 10, TriggerType = 1, RewardObtain = "1;2103;2" }).onClickClaim();
        // Item 2103 is booked as a limited Finger with the number 2, and no further reward window
        // may be waiting.
        Assert.Equal(2, Assert.Single(Items.limitItemMap[(int)EItemID.Finger]).num);
        Assert.NotNull(ViewManager.Instance.canvas.Transform.Find("MailProp").GetComponent<Image>().Sprite);
        Assert.Null(GameObject.FindComponent<CommonReceiveRewardsViewLogic>());
    }

    [Fact]
    public void Ten_local_mails_are_kept_and_server_mails_go_by_their_labels()
    {
        // Eleven letters go in, one more than is kept, so number 100 drops out and 101 to 110
        // remain after the restart.
        for (int i = 100; i <= 110; i++)
            Mails.AddMailVOToSqlite_activity(new() { MailID = i, TriggerType = 1 });
        RestartGame();
        Assert.Equal(Enumerable.Range(101, 10), Mails.getIMailVOList(true).Select(mail => (int)mail.MailID));
        Mails.addMailGMList("{mails:{a:{id:1},b:{id:2,labels:['whale']},c:{id:3,labels:['natural']},d:{id:4,mailClaim:4}}}");
        // An empty list from the server must not remove letters received before: 1 without a label
        // and 3 with "natural" stay.
        Mails.addMailGMList("{mails:{}}");
        Assert.Equal([1, 3], Mails.gmMailVOList.Select(mail => mail.MailID));
    }

    [Fact]
    public void A_server_mail_pays_once_also_when_it_was_claimed_without_a_server()
    {
        Login();
        var mail = Mails.gmMailVOList.Single(mail => mail.MailID == FromGrocer);
        // The line goes down after the letter has arrived, so the claim pays here and has to wait
        // for its report.
        WebRequest.Inside = null;
        var letter = Open(mail);
        letter.onClickClaim();
        letter.onClickClose();
        Run(2);
        Assert.Equal((650, false), (Count(EItemID.Coin), ViewManager.Instance.GetTouchMaskVisible()));
        RestartGame();
        Login();
        // The next login delivers the waiting claim and empties the list.
        Assert.Empty(Mails.UnreportedClaims);
        // Without the local mail record only the server knows of the claim, and it must not offer
        // the letter again.
        RestartGame(() => Store.Delete("USER_MAIL"));
        Login();
        Assert.DoesNotContain(Mails.gmMailVOList, mail => mail.MailID == FromGrocer);
        AssertSameGame();
    }

    [Fact]
    public void A_mail_that_runs_out_while_it_is_read_pays_nothing_and_only_pages_are_opened()
    {
        // The letter lasts one second and Open runs for one and a half, so it has run out when the
        // claim is pressed. It pays nothing but counts as completed.
        var letter = Open(new() { MailID = 7, TriggerType = 2, StartTime = "20250311100001", DurationTime = 1, RewardObtain = "1;1001;100" });
        letter.OnClickHyperlink("https://example.org/a");
        // A scheme that merely resembles a web address is ignored, so the last address opened is
        // still the first one.
        letter.OnClickHyperlink("httpx://example.org/b");
        letter.onClickClaim();
        Assert.Equal((500, true, "https://example.org/a"), (Count(EItemID.Coin), Mails.isCompletedMail(7), Device.Current.LastAddress));
        RestartGame();
        Assert.True(Mails.isCompletedMail(7), "It would pay again.");
    }

    [Theory]
    [InlineData(3, false, 3 * 86400)]
    [InlineData(-1, false, -1)]
    [InlineData(3, true, 0)]
    public void Days_without_postcards_in_a_mail_are_given_unless_a_purchase_gave_them(int days, bool isPurchase, long seconds)
    {
        Open(new() { MailID = 7, TriggerType = 1, RewardObtain = $"4;0;{days}", isReplacementOrder = isPurchase }).onClickClaim();
        // Positive seconds are added to the present time, so 3 days end 259200 seconds from now;
        // -1 and 0 are stored as they stand.
        Assert.Equal(seconds > 0 ? TimeManager.Instance.GetTimeStamp(true) + seconds : seconds, Models.userADDataModel.GetRemovedTimestamp());
    }

    static MailViewLogic Open(IMailVO mail)
    {
        var letter = ViewManager.Instance.ShowView<MailViewLogic>(new MailViewLogicData { mailVOList = [mail] }, ViewManager.ViewLayer.NORMAL, false);
        // Lets the view finish opening before its buttons are used. The test of the one-second
        // letter depends on this length.
        Run(1.5);
        return letter.GetComponent<MailViewLogic>();
    }
}
