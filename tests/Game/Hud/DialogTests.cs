/*
 * Dialogs are opened over a freshly restarted main screen, and their handlers are called directly
 * in place of taps. Show opens a view and lets it arrive; after a test has asked it to leave,
 * Close checks that it went. The callbacks of alerts write into told, which shows what was
 * answered and in what order. Around this the tests watch which counters of the top bar and which
 * buttons of home are visible, since a dialog has to give them back.
 */
using QTK;

namespace Tests;

/// <summary>The dialogs that everybody opens, over the main screen and its top bar.</summary>
public sealed class DialogTests : GameWorld
{
    readonly List<string> told = [];
    readonly MainUIViewLogic home;

    static ViewManager Manager => ViewManager.Instance;
    static TopUIViewLogic Bar => Find<TopUIViewLogic>();

    public DialogTests()
    {
        // The flag is set before the restart because the game that comes up next has to read it;
        // home is looked up only after that game has run for a second.
        Models.userDataModel.SetIsPlayFirstStory(false);
        Restart();
        Frame.Run(1);
        home = Find<MainUIViewLogic>();
    }

    static T Show<T>(object data) where T : BaseViewLogic
    {
        var view = Manager.ShowView<T>(data, ViewManager.ViewLayer.MESSAGE, true).GetComponent<T>();
        Frame.Run(1);
        return view;
    }

    /// <summary>
    /// This does not close anything itself. The caller has already pressed a button, and the second
    /// that runs here is the time the view has to disappear.
    /// </summary>
    static void Close(BaseViewLogic view)
    {
        Frame.Run(1);
        Assert.False(view.Exists());
    }

    static bool IsSeen(TopUIInfoType part) => Bar.m_AllSubVisible[part];

    [Fact]
    public void An_offer_shows_its_currency_and_says_how_it_was_closed()
    {
        // The callback reads closeType when it runs, not when the offer is made, so the text tells
        // how this very alert was closed.
        var offer = new AlertViewData { iconItemId = EItemID.Money, showTopCoinMoney = true, judgeAD = true, content = "Hungry?",
            closeCallback = () => told.Add("closed " + AlertViewLogic.closeType) };
        var alert = Show<AlertViewLogic>(offer);
        // The offer keeps coins and money in the bar, while stars and home's buttons make way for
        // it.
        Assert.Equal((true, true, false, false), (IsSeen(TopUIInfoType.COIN), IsSeen(TopUIInfoType.MONEY), IsSeen(TopUIInfoType.STAR), home.m_SubVisible));
        Assert.Equal(("+25", "Hungry?", false), (alert.ADRewardLb.Value, alert.ContentLb.Value, alert.ConfirmButton.GameObject.ActiveSelf));
        // There is no video: it stays open and says so.
        Phone.Handset.Current.Videos.Trouble = Phone.Trouble.Absent;
        alert.onClickAD();
        Frame.Run(1);
        Assert.True(alert.Exists() && Find<TipViewLogic>() is not null);
        alert.onClickClose();
        Close(alert);
        Assert.Equal("closed 1", Assert.Single(told));
        Assert.True(IsSeen(TopUIInfoType.STAR) && home.m_SubVisible);

        // Without showTopCoinMoney the bar stays as it was, stars included.
        var notice = Show<AlertViewLogic>(new AlertViewData { callback = () => told.Add("fine") });
        Assert.True(IsSeen(TopUIInfoType.STAR));
        notice.onClickConfirm();
        // A second click in the same frame finds the notice already confirmed and must not keep it
        // from closing.
        notice.onClickConfirm();
        Close(notice);
        Assert.Equal("fine", told[^1]);
    }

    [Fact]
    public void A_question_takes_one_answer()
    {
        // No texts are given, so the title is hidden and both buttons fall back to OK.
        var question = Show<CommonAlertViewLogic>(new CommonAlertViewData { AlertType = 2, SureCallback = () => told.Add("yes"),
            CancelCallback = () => told.Add("no") });
        Assert.Equal((false, "OK", "OK"), (question.T2_TitleGo.ActiveSelf, question.T2_ConfirmText.Value, question.T2_CancelText.Value));
        // The back key is no answer: the question has to outlast it.
        Manager.OnBackPressed();
        Frame.Run(1);
        Assert.True(question.Exists());
        // Both answers come within one frame. The first one counts, so told holds just the "no".
        question.OnCancel();
        question.OnConfirm();
        Assert.Equal(["no"], told);
        Close(question);
        Assert.True(home.m_SubVisible);
    }

    [Fact]
    public void The_back_key_at_home_asks_before_it_ends_the_game()
    {
        // The first round declines and the second agrees. Each round checks before answering that
        // the game is not quitting yet, so in the second round this also shows that declining
        // changed nothing.
        for (int i = 0; i < 2; i++)
        {
            Manager.OnBackPressed();
            Frame.Run(1);
            var question = Find<QuitGameAlertViewLogic>();
            Assert.False(home.m_SubVisible || Device.Current.IsQuitting);
            if (i == 0)
                question.OnCancel();
            else
                question.OnConfirm();
            Close(question);
        }
        Assert.True(Device.Current.IsQuitting);
    }

    [Fact]
    public void Settings_count_at_once_and_stay()
    {
        Find<TopBarButtons>().OnClickMenu();
        Find<MainMenuCatalogViewLogic>().OnClickSetting();
        Frame.Run(1);
        var settings = Find<GameSettingNewViewLogic>();
        Assert.Equal((true, true, false, false),
            (settings.MusicBtn.Value, settings.LanguageBtn.GameObject.ActiveSelf, settings.NoticeBtn.Value, IsSeen(TopUIInfoType.COIN)));
        settings.MusicBtn.Value = false;
        // No frame runs between the switch and this check, so the sound has to follow the switch
        // itself and not the closing of the dialog.
        Assert.False(AudioManager.Instance.IsMusicAvailable());
        settings.OnClickAbout();
        Frame.Run(1);
        var page = Find<GameSettingNewHelpViewLogic>();
        Assert.Contains("1.0.0", page.LabContent.Value);
        // Both texts are shown in the same label, so each start is checked right after its button.
        foreach (var (open, start) in ((Action, string)[])[(page.OnClickPrivacy, "Your game"), (page.onClickTermsService, "Vornel")])
        {
            open();
            Assert.StartsWith(start, page.LabContent.Value);
        }
        page.OnClickClose();
        Close(page);
        settings.OnCloseClick();
        Close(settings);
        // The menu lay beneath the settings all along. With it gone as well, the coins return to
        // the bar.
        Find<MainMenuCatalogViewLogic>().OnClickClose();
        Frame.Run(1);
        Assert.True(IsSeen(TopUIInfoType.COIN));
        // The restarted game knows only what was saved, so music that is still off proves that the
        // setting was stored.
        Restart();
        Assert.False(UserDefault.Instance.IsMusicOn());
    }
}
