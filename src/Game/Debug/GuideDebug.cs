/*
 * Lets a guide be started by name from a window that can be dragged, folded and closed. Each start
 * button goes through OpenGuideByName, which saves both fields and gives the guide to GuideManager
 * with the kind of start it should wait for. Two of the buttons then bring about that start
 * themselves, by entering a level or by reporting a story's end. What was typed last is read back
 * in OnStart.
 */
using QTK;

/// <summary>A small window for those who write guides. The guide named here is read from "NAME.txt" beside the save when it plays next.</summary>
public sealed class GuideDebug : Component, IDrag
{
    const string saveKey = "GuideDebug";

    public GameObject Expanded, Collapsed;
    public InputField NameField, LevelField;

    readonly GuideDebugCacheData cacheData = new();

    protected override void OnStart()
    {
        // With nothing saved, cacheData keeps its empty strings and both fields start empty.
        if (Store.Get(saveKey) is { Length: > 0 } saved)
            RecordJson.Fill(cacheData, saved);
        (NameField.Value, LevelField.Value) = (cacheData.guideName, cacheData.guideLevel);
    }

    public void EnableDebug(bool isEnabled)
    {
        if (!isEnabled)
            Destroy(GameObject);
        else
            Transform.SetAsLastSibling();
    }

    public void Expand(bool showContext)
    {
        Expanded.SetActive(showContext);
        Collapsed.SetActive(!showContext);
    }

    public void OnDrag(PointerEvent e)
    {
        // The drag is divided by the canvas scale to turn it into the parent's units: at a scale
        // of 2, ten pixels move the window by five. The clamp holds the window's position, not its
        // edges, inside the parent's rectangle.
        var room = (RectTransform)Transform.Parent;
        if (e.In(room, out _))
            Transform.LocalPosition = new(Vector2.Clamp(Transform.LocalPosition.AsVector2() + e.Delta / Canvas.ScaleFactor, room.Rect.Min, room.Rect.Max), 0);
    }

    /// <summary>
    /// The guide is set before the level is entered, so that it is already waiting then. If the
    /// level isn't a whole number, the guide stays set but no level is opened.
    /// </summary>
    public void OpenGuideByEnterGame()
    {
        OpenGuideByName(GuideStartType.EnterStage);
        if (!int.TryParse(LevelField.Value, out int level))
            return;
        // IS_TEST is off only while PlayCmd runs and then gets back the value it had, so other
        // users of the flag see no change.
        bool wasTest = QZStoryManager.IS_TEST;
        QZStoryManager.IS_TEST = false;
        CmdSystem.Instance.PlayCmd($"{nameof(EnterGameCmd)}:{Json.Write(new EnterGameData { Level = level })}", null);
        QZStoryManager.IS_TEST = wasTest;
    }

    public void OpenGuideByPopLevelEnter() => OpenGuideByName(GuideStartType.WindowPop);
    public void OpenGuideByBackToMainView() => OpenGuideByName(GuideStartType.BackHomeScene);

    public void OpenGuideByStory()
    {
        OpenGuideByName(GuideStartType.StoryPlayEnd);
        // The event stands in for a real story's end, and so it must come after the guide has been
        // set.
        EventManager.Instance.DispatchEvent(UserEventType.END_STORY, null);
    }

    public void EndGuide() => GuideManager.Instance.FinishCmd();

    void OpenGuideByName(GuideStartType type)
    {
        (cacheData.guideName, cacheData.guideLevel) = (NameField.Value, LevelField.Value);
        // Saving at each start, and not while typing, means that names never started are forgotten
        // with the window.
        Store.Set(saveKey, RecordJson.Write(cacheData));
        GuideManager.Instance.SetPlayCmd(cacheData.guideName, type);
    }
}
