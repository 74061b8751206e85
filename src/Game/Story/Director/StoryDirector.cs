using QTK;

/// <summary>Plays stories that are written as scripts of commands, on a stage of its own. A new script replaces the one that plays.</summary>
public sealed class StoryDirector : StoryStage<StoryDirector>
{
    public GameObject mScene;
    public ICommand lastCmd;

    StoryDirector() { }

    public SceneViewLogic Scene => ViewOn<SceneViewLogic>(mScene);

    public void Init()
    {
        CreateCamera();
        m_townCamera.SetCameraPos(new(9.366f, 8.385f));
        m_townCamera.SetMoveRect(WholeTown, WidestView);
        m_townCamera.SetCameraScale(1.2f);
        Open<SceneViewLogic>(ref mScene, ViewManager.ViewLayer.GAME);
        OpenViews(ViewManager.ViewLayer.DIALOG);
        ViewManager.Instance.dialog.GetOrAdd<QZStoryEngine>();
        CreateStoredCharacters();
    }

    /// <summary>Plays on the stage that the town has set up already, in place of <see cref="Init"/>: nobody is there twice.</summary>
    public void ShareStage(QZStoryManager town)
    {
        (mCamera, m_townCamera, m_storyCamera) = (town.mCamera, town.m_townCamera, town.m_storyCamera);
        (mCharacter, mEffect, mBubble, mAnimation) = (town.mCharacter, town.mEffect, town.mBubble, town.mAnimation);
        (mStorView, mDialog, mCurtain) = (town.mStorView, town.mDialog, town.mCurtain);
        Open<SceneViewLogic>(ref mScene, ViewManager.ViewLayer.GAME);
    }

    public void StartStoryById(int id, Action endCall)
    {
        curStoryId = id;
        if (StaticDataManager.instance.storyMap.GetItem(id) is { } row)
            StartStory(row.filePath, endCall);
    }

    public void StartStory(string storyPath, Action endCall)
    {
        if (_resLoader.LoadSync<TextAsset>(storyPath) is { } script)
            StartStoryByJson(script.Text, endCall);
    }

    /// <param name="jsonText">The script itself.</param>
    public void StartStoryByJson(string jsonText, Action endCall)
    {
        isStorying = true;
        Character?.RemoveAllAI();
        _storyEndCallback = endCall;
        var script = CmdFactory.Instance.CreateCommands(jsonText);
        Character?.HideAllCharacter();
        CmdSystem.Instance.RemoveCmd(lastCmd);
        Dialog?.Abort();
        lastCmd = script;
        // Before the first command: a script may be over at once.
        SetCameraTouch(false);
        EventManager.Instance.DispatchEvent(UserEventType.START_STORY, new EndStoryParams { storyId = curStoryId });
        CmdSystem.Instance.PlayCmd(script);
    }

    /// <summary>Commands after the one that calls this still run.</summary>
    public void EndStory()
    {
        var script = lastCmd;
        isStorying = false;
        SetCameraTouch(true);
        TakeEndCallback()?.Invoke();
        EventManager.Instance.DispatchEvent(UserEventType.END_STORY, new EndStoryParams { storyId = curStoryId });
        StoreOutcome(script);
        Characters.SaveDirty();
    }

    public void TestStory(Action endCall)
    {
        if (StoryScratch.ReadStory() is { } script)
            StartStoryByJson(script, endCall);
    }

    /// <summary>Who has left and who strolls, whether or not those lines have run.</summary>
    static void StoreOutcome(ICommand command)
    {
        if (command is RemoveCharacterCmd or AddCharacterAICmd)
            command.Finish();
        foreach (var inner in (command as CmdGroup)?.Commands ?? [])
            StoreOutcome(inner);
    }
}
