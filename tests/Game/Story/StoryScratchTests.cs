/*
 * Checks that a story and its texts, laid as files in the StoryTemp folder, are read from there,
 * with the value and the German text both found by key.
 */
using QTK;

namespace Tests;

public sealed class StoryScratchTests : SyncWorld
{
    [Fact]
    public void An_authors_texts_come_with_the_scratch_story()
    {
        string folder = Directory.CreateDirectory(DataFolder.File("StoryTemp")).FullName;
        File.WriteAllText(Path.Combine(folder, "story.json"), "{}");
        File.WriteAllText(Path.Combine(folder, "Language.json"), """{"list": [{"key": "Hello", "value": "Hi", "de": "Hallo"}]}""");
        Assert.Equal("{}", StoryScratch.ReadStory());
        Assert.Equal(("Hi", "Hallo"), (LocalizedLang.GetStoryValueByKey("Hello"), Localization.GetLangVO("Hello").de));
    }
}
