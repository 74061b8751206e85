/// <summary>What the story's views show when they are opened alone.</summary>
static class StorySamples
{
    [ViewSample("MsgStoryView", Seconds = 3)]
    static MsgStoryViewData Chat() => new() { TaskID = 9001 };

    [ViewSample("PotraitTest")]
    static ICharacterItem Undrawn() => new() { chaName = "Otto" };

    [ViewSample("CharacterNameView")]
    static CharacterNameViewData Naming() => new() { ChangeNameType = 1 };

    [ViewSample("StoryView")]
    static object Bars()
    {
        Tween.After(0.05, static () => GameObject.FindComponent<StoryViewLogic>().ShowBackBlock(true, null));
        return null;
    }

    /// <summary>The view takes no data: it is given a line as soon as it is open.</summary>
    [ViewSample("DialogView")]
    static object Conversation()
    {
        Tween.After(0.05, static () =>
        {
            ObjectManager.GetInstance().userDataModel.UserName = "Orvia";
            var dialog = GameObject.FindComponent<DialogViewLogic>();
            var line = new QZSayDialogEvent2_0 { DialogAction = "1", PotraitIdList = [21, 0, 61], SayPotraitId = 21, dialogId = "S9001_1" };
            dialog.PlayDialogNew(line, null);
            dialog.skipBtn.SetActive(true);
        });
        return null;
    }

    [ViewSample("LoginVideo", Seconds = 4.5)]
    static LoginVideoData Film() => new() { videoFilePath = "Video/video2" };

    [ViewSample("CurtainView", Seconds = 1.2)]
    static object Iris()
    {
        Tween.After(0.05, static () => QTK.ViewManager.viewLogicList.OfType<CurtainViewLogic>().First()
            .PlayCurtain(0.5f, 2, 0.5f, "S9001_13", default, 900, null));
        return null;
    }

    [ViewSample("GuideView", Seconds = 1.2)]
    static object NewProp()
    {
        Tween.After(0.05, static () =>
        {
            var guide = GameObject.FindComponent<GuideViewLogic>();
            guide.PlayNewFunAnim(guide.GameObject, (int)EItemID.Hint, null);
        });
        return null;
    }
}
