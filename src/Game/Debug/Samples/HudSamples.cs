/// <summary>What the shared dialogs show when they are looked at alone.</summary>
public static class HudSamples
{
    /// <summary>
    /// Four different items, so the chest's row of rewards is filled.
    /// </summary>
    [ViewSample("TaskView_openbox_node")]
    public static object Chest() => new TaskView_openbox_nodeData { boxType = 1, haveVideoDouble = 1, RewardList = Some("1001;120|1004;5|2002;2|2103;1") };

    [ViewSample("CommonReceiveRewardsView")]
    public static object List() => new CommonReceiveRewardsViewData { rewardList = Some("1001;1500|1004;25|2001;3|2002;5|2101;1") };

    [ViewSample("CosplayRewardView")]
    public static object Bubble() => new CosplayRewardViewData { rewardList = Some("1001;120|2102;1|1004;5"), isClickClose = false };

    [ViewSample("CommonRewardView", Seconds = 0.8)]
    public static object Flight()
    {
        // TopBar runs first, as the argument of ShowView, and its null becomes the view's data.
        // The bar is opened so that the reward has somewhere to fly to.
        QTK.ViewManager.Instance.ShowView<TopUIViewLogic>(TopBar(), QTK.ViewManager.ViewLayer.POP, false);
        // Some gives a list, and this view takes a single reward, hence the first entry.
        return new CommonRewardViewData { rewardVo = Some("1001;120")[0] };
    }

    [ViewSample("CommonCompleteView")]
    public static object AllWon() => new CommonCompleteViewData { btnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.Currency_OK) };

    [ViewSample("ChangeCharacterInfoView")]
    public static object Faces()
    {
        var album = Player.albumCollectionModel;
        // ToList copies the ten ids before the loop, since ChangeState works on the album while
        // they are being walked through. With fewer than ten characters it takes those there are.
        foreach (int id in album.characterDic.Keys.Take(10).ToList())
            album.ChangeState(id, PhotoType.Character, PhotoState.New);
        // Goes through Profile so that name and portrait are set too.
        return Profile();
    }

    [ViewSample("MainMenuCatalogView"), ViewSample("GameSettingView"), ViewSample("GameSettingNewView")]
    public static object Profile()
    {
        // Portrait and name are written into the player's own data, which these views read; they
        // get nothing passed in.
        PlayerPortrait.GiveDefaults();
        Player.userDataModel.UserName = "Orvia";
        return null;
    }

    /// <summary>
    /// The duration of 10 keeps the tip up long enough for its picture.
    /// </summary>
    [ViewSample("TipView")]
    public static object Toast() => new TipViewData { text = LocalizedLang.GetUIValueByKey("StarNotEnough_Content"), duration = 10 };

    [ViewSample("TipSpecialView")]
    public static object ClosedArea() => new TipViewData { text = LocalizedLang.GetUIValueByKey("Area_Unlock_DayTips", ["4"]), duration = 10 };

    /// <summary>
    /// This view takes the bare text as its data and not an object around it.
    /// </summary>
    [ViewSample("MessageTipView")]
    public static object Message() => LocalizedLang.GetUIValueByKey("Dictionary_offline");

    [ViewSample("QuitGameAlertView")]
    public static object Leaving() => QuitGameAlertViewLogic.Question;

    [ViewSample("TopUIView")]
    public static object TopBar()
    {
        // Adds to what the player has, so the amounts grow if the sample runs again.
        Some("1001;1240|1004;25").ForEach(static item => Player.itemDataModel.Give(item.id, item.num));
        // Waits a moment because the bar is opened only after this method has returned; pushing
        // the list at once would come before the view.
        Tween.After(0.05, static () => TopUIViewLogic.PushSub(new() { cKey = new("Home"), uiList = TopUIViewLogic.AllSubList }, true));
        return null;
    }

    /// <summary>The curtain comes down just in time for its picture.</summary>
    [ViewSample("UILOGO2")]
    public static object Curtain()
    {
        // Shown by a timer and not by the return value, so that the curtain's own movement is
        // caught at the right moment.
        Tween.After(0.8, static () => UILOGO2Logic.Show(null, null));
        return null;
    }

    /// <summary>
    /// Entries are split at '|' and their fields at ';'. "1001;120|1004;5" gives two items, 120 of
    /// 1001 and 5 of 1004.
    /// </summary>
    static List<ItemVO> Some(string items) => RewardText.Items(items, '|', ';');
}
