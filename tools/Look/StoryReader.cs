namespace Look;

/// <summary>Watches a story in the preview as a player would, and takes a picture of every line and of every second between them.</summary>
static class StoryReader
{
    const int LongestStory = 180 * Clock.TicksPerSecond;
    const int TicksBetweenPictures = 75;

    /// <summary>Opens the preview and starts the story.</summary>
    /// <returns>Tells whether it has ended.</returns>
    internal static Func<bool> Start(string name, Action<double> go)
    {
        // Nothing of a story that was read before is left.
        if (QZStoryManager.IS_TEST)
            Frame.Reset();
        StoryMain.Open();
        go(0.2);
        var story = StoryRehearsal.Find(name) ?? throw new LookFault("there is no such story");
        bool hasEnded = false;
        GameObject.FindComponent<TestStoryBtn>().Transform.Parent.GameObject.SetActive(false);
        StoryRehearsal.Play(story, () => hasEnded = true);
        return () => hasEnded;
    }

    /// <summary>Goes on to the next moment worth a picture.</summary>
    internal static IEnumerable<int> Moments(Func<bool> hasEnded, Action<double> go)
    {
        for (int tick = 1, last = 0; !hasEnded(); tick++)
        {
            if (tick > LongestStory)
                throw new LookFault("the story does not end");
            go(Clock.Step);
            var dialog = QZStoryManager.Instance.Dialog;
            bool isLine = dialog.dialog_down_arrow.ActiveInTree;
            if (!isLine && (tick - last < TicksBetweenPictures || dialog.GetProgress() is DialogProgress.WRITING or DialogProgress.ACTING))
                continue;
            go(isLine ? 0.5 : 0);
            yield return last = tick;
            Answer(dialog, isLine);
        }
    }

    static void Answer(DialogViewLogic dialog, bool isLine)
    {
        if (isLine || dialog.PhotoNode.GameObject.ActiveSelf && !QTK.ViewManager.Instance.GetTouchMaskVisible())
            dialog.OnClickDialog();
        GameObject.FindComponent<CharacterNameViewLogic>()?.OnConfirmClick();
        GameObject.FindComponent<MsgStoryViewLogic>()?.onClickSend();
        GameObject.FindComponent<CosplayChoseViewLogic>()?.OnClickOk();
    }
}
