/// <summary>What the story's views show when they are opened alone.</summary>
static class StorySamples
{
    [ViewSample("MsgStoryView", Seconds = 3)]
    static MsgStoryViewData Chat() => new() { TaskID = 9001 };

    /// <summary>
    /// The clip is started through Soon, as the view must exist before it can play anything.
    /// </summary>
    [ViewSample("AnimationView", Seconds = 2.5)]
    static object Letter() => Soon<AnimationViewLogic>(static view => view.PlayAnimation("StoryLetter", null));

    [ViewSample("SceneView", Seconds = 1)]
    static object Building() => Soon<SceneViewLogic>(static view => view.BuildTime("A new terrace", null));

    [ViewSample("BubbleView")]
    static object Talk() => Soon<BubbleViewLogic>(static view =>
    {
        var (words, murmur, wish) = (view.CreateBubble(), view.CreateAIBubble(), view.CreateEmojiBubble());
        words.SetString("A table for two, please!", false, false);
        murmur.SetString("What smells so good?", true, false);
        wish.ChangeEmojiImage("coin", Vector3.One);
        // The index spreads the four bubbles along a falling diagonal so that none hides another:
        // (-60, 240), (0, 40), (60, -160) and (120, -360).
        foreach (var (i, bubble) in new BubbleBase[] { words, murmur, wish, view.CreateSceneBubble() }.Index())
        {
            // There is nobody whom it could follow.
            bubble.Enabled = false;
            (bubble.Transform.LocalPosition, bubble.Transform.LocalScale) = (new(60 * i - 60, 240 - 200 * i, 0), Vector3.One);
        }
    });

    [ViewSample("BubbleImagineItem")]
    static object Thought() => Soon<BubbleImagineItem>(static view =>
    {
        // The image is set before the entrance plays, so that the bubble doesn't come in without
        // it.
        view.SetImage(1, false);
        view.PlayIn(5);
    });

    [ViewSample("DialogImagineItem")]
    static object Daydream() => Soon<DialogImagineItemLogic>(static view =>
    {
        // The picture's name comes from the story data, so an entry with id 1 must exist there.
        view.SetImagine(StoryDataManager.Instance.GetImagineById(1).resName);
        view.PlayIn();
    });

    /// <summary>For views that take no data, and are told what to show once they are there.</summary>
    static object Soon<T>(Action<T> tell)
    {
        // Looks the view up only when the delay is over, because it opens after the sample has
        // returned. First throws if no view of type T is in the list by then, so T must be the
        // class of the view named in the attribute.
        Tween.After(0.05, () => tell(QTK.ViewManager.viewLogicList.OfType<T>().First()));
        return null;
    }

    /// <summary>
    /// Despite the prefix of its name, ICharacterItem is no interface here: it is created directly,
    /// with nothing but a name.
    /// </summary>
    [ViewSample("PotraitTest")]
    static ICharacterItem Undrawn() => new() { chaName = "Otto" };

    [ViewSample("CharacterNameView")]
    static CharacterNameViewData Naming() => new() { ChangeNameType = 1 };

    [ViewSample("StoryView")]
    static object Bars()
    {
        // Finds the view in the scene instead of the view list, again after a delay that lets it
        // open.
        Tween.After(0.05, static () => GameObject.FindComponent<StoryViewLogic>().ShowBackBlock(true, null));
        return null;
    }

    /// <summary>The view takes no data: it is given a line as soon as it is open.</summary>
    [ViewSample("DialogView")]
    static object Conversation()
    {
        Tween.After(0.05, static () =>
        {
            // Set before the line plays, so that a text which mentions the player finds a name.
            Player.userDataModel.UserName = "Orvia";
            var dialog = GameObject.FindComponent<DialogViewLogic>();
            // The speaker, 21, is also the first of the portraits listed; a SayPotraitId should be
            // changed together with PotraitIdList.
            var line = new QZSayDialogEvent2_0 { DialogAction = "1", PotraitIdList = [21, 0, 61], SayPotraitId = 21, dialogId = "S9001_1" };
            dialog.PlayDialogNew(line, null);
            // Comes after PlayDialogNew, so that starting the line can't leave the button hidden.
            dialog.skipBtn.SetActive(true);
        });
        return null;
    }

    [ViewSample("LoginVideo", Seconds = 4.5)]
    static LoginVideoData Film() => new() { videoFilePath = "Video/video2" };

    [ViewSample("CurtainView", Seconds = 1.2)]
    static object Iris()
    {
        // The curtain is asked to play once its view is in the list; earlier, First would throw.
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
            // The guide's own object stands in as the animation's node, since no other screen is
            // open to offer one.
            guide.PlayNewFunAnim(guide.GameObject, (int)EItemID.Hint, null);
        });
        return null;
    }
}
