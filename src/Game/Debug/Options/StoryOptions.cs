/*
 * Reads, plays or skips a story by its ID and puts a character into the town, all through
 * QZStoryManager.
 */
using QTK;

[OptionCategory("播放剧情", "Stories")]
public sealed class StoryOptions : DeveloperOptions
{
    [Option("剧情ID", "Story")] public int StoryID { get; set; } = 9001;

    static QZStoryManager Manager => QZStoryManager.Instance;

    [Option("解析剧情测试", "Read it")] public void StoryTest() => Manager.StoryTest(StoryID, static () => { }, -1);

    [Option("播放新剧情", "Play it")]
    public void PlayNewStory()
    {
        // The ID is copied because the callback runs later: the closing message then names the
        // story that was started, even if StoryID has been changed meanwhile.
        int id = StoryID;
        Log.I("debug播放剧情:" + id + " (plays a story)");
        Manager.StartStoryById(id, () => Log.I("debug播放剧情完成:" + id + " (the story has ended)"), -1);
    }

    [Option("跳过剧情", "Skip ahead")] public void StoryStory() => Manager.SkipStory();

    [Option("人物ID", "Who"), OptionCategory("人物", "People")] public int CharacterId { get; set; }

    [Option("添加", "Add"), OptionCategory("人物", "People")]
    public void CreateCharacter()
    {
        Log.I("添加:" + CharacterId + " (comes into the town)");
        Manager.CreateCharacter<Character>(CharacterId, default, 180);
    }
}
