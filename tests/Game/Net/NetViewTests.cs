/*
 * Drives the small popups around the network, such as the notice, the loading screen, the account,
 * the rating and the naming view, through their logic objects. A test opens a view with Open or
 * lets the game bring it up, then lets time pass with Run, because views and server answers need
 * frames to arrive. What it checks is labels, the existence of views and the player's saved state.
 */
using QTK;

namespace Tests;

public sealed class NetViewTests : SyncWorld
{
    [Fact]
    public void The_notice_board_shows_the_servers_news_or_its_own()
    {
        Assert.Equal("News", Open<GameNoticeViewLogic>().LabTitle.Value);
        // The first view was opened before any notice was fetched, so it showed its own title. A
        // newly opened one picks up the answer.
        Server.GetGameNotice();
        Run(0.2);
        Assert.Equal("The doors are open", Open<GameNoticeViewLogic>().LabTitle.Value);
    }

    [Fact]
    public void Waiting_ends_with_the_answer_or_with_its_time()
    {
        // Open itself runs 0.2, so after Run(1) the brief view has lived 1.2, past its limit of 1.
        // The patient one got no data and waits for the event.
        var (patient, brief) = (Open<NetLoadingViewLogic>(), Open<NetLoadingViewLogic>(new NetLoadingViewData { waitLoadingTime = 1 }));
        Run(1);
        Assert.Equal((true, false), (patient.Exists(), brief.Exists()));
        EventManager.Instance.DispatchEvent(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        Assert.False(patient.Exists());
    }

    [Fact]
    public void A_refused_binding_signs_out_and_offers_another_try()
    {
        Login();
        // This id doesn't belong to the account, so the binding that the button asks for is
        // refused.
        Models.facebookModel.SetFBLoginID("somebody else's");
        AccountButton.Press();
        Run(1);
        Assert.NotNull(GameObject.FindComponent<FacebookLoginFailViewLogic>());
        Assert.Equal((false, null), (Models.facebookModel.isFBLogin(), GameObject.FindComponent<NetLoadingViewLogic>()));
    }

    [Theory]
    [InlineData(5, null, true, "\"g_rate_type\":2,\"g_rate_mail_type\":0,\"g_rate_result\":5")]
    [InlineData(4, true, true, "\"g_rate_type\":1,\"g_rate_mail_type\":1,\"g_rate_result\":4")]
    [InlineData(4, false, false, "\"g_rate_type\":0,\"g_rate_mail_type\":0,\"g_rate_result\":4")]
    [InlineData(3, null, true, "\"g_rate_type\":0,\"g_rate_result\":3")]
    public void A_rating_leads_to_the_page_or_to_a_letter(int stars, bool? writes, bool isRated, string report)
    {
        string said = null;
        // Other events leave the text as it is, so it holds the values of the last rate_close.
        AnalyticInit.Events = (name, values) => said = name == "rate_close" ? values : said;
        SDKManager.Instance.nativeManager.config.supportMail = writes is null ? "" : "help@example.org";
        LevelOptions.JumpTo(200);
        bool IsDue() => new RatePop().IsDue(new(), default);
        Assert.True(IsDue());
        new RatePop().Open(new());
        var prompt = GameObject.FindComponent<FiveStarViewLogic>();
        // The view counts stars from zero.
        prompt.onClickStar(stars - 1);
        prompt.onClickGoRate();
        Run(1);
        // The pattern matches null too, so a missing question fails the test here instead of being
        // skipped.
        if (writes is not null && GameObject.FindComponent<CommonAlertViewLogic>() is var question)
            (writes is true ? (Action)question.OnConfirm : question.OnCancel)();
        Assert.Contains(report, said);
        Assert.False(IsDue());
        // A rated game stays quiet for good, while four stars without a letter make the prompt due
        // again by level 350.
        LevelOptions.JumpTo(350);
        Assert.Equal((isRated, !isRated), (Profile.isRated(), IsDue()));
    }

    [Fact]
    public void A_name_has_no_blank_in_front_and_no_two_in_a_row()
    {
        string name = null;
        var view = Open<SetUserNameViewLogic>(new SetUserNameViewData { action = given => name = given });
        view.InputField.Value = " ";
        Assert.Equal(("", false, false), (view.InputField.Value, view.okBtn.ActiveSelf, view.closeBtn.ActiveSelf));
        view.InputField.Value = "A  ";
        view.onOkBtnClick();
        Assert.Equal("A ", name);
    }

    [Theory]
    [InlineData(1, 500)]
    [InlineData(5, 600)]
    public void A_visit_to_the_page_pays_unless_it_was_a_glance(int seconds, int coins)
    {
        var view = Open<FacebookFansViewLogic>();
        view.url = "https://example.org/";
        view.OnClickFacebook();
        Frame.Pause(true);
        // The clock moves between pause and resume, so the skipped seconds count as time away: one
        // pays nothing, five pay 100 coins.
        WallClock.Skip(TimeSpan.FromSeconds(seconds));
        Frame.Pause(false);
        Run(1);
        Assert.Equal((coins, coins > 500), (Count(EItemID.Coin), Profile.userDataVo.fbFansClaim));
    }

    static T Open<T>(object data = null) where T : BaseViewLogic
    {
        var view = ViewManager.Instance.ShowView<T>(data, ViewManager.ViewLayer.POP, false).GetComponent<T>();
        Run(0.2);
        return view;
    }
}
