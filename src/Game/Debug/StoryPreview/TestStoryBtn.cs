using QTK;

/// <summary>A button of the story preview. It makes way for what it starts.</summary>
public sealed class TestStoryBtn : Component
{
    public void OnClickTestBtn()
    {
        Transform.Parent.SetSelfActive(false);
        AudioManager.Instance.PlayMusic("music_main_scene_1", true, true);
        if (StoryRehearsal.Find(StoryScratch.Story) is { } row && !StoryScratch.HasFile)
            StoryRehearsal.Play(row, () => Transform.Parent.SetSelfActive(true));
        else
            QZStoryManager.Instance.TestStory(() => Transform.Parent.SetSelfActive(true));
    }

    public void OnClickTestChaAI()
    {
        GameObject.SetActive(false);
        QZStoryManager.Instance.TestChaAI();
    }
}
