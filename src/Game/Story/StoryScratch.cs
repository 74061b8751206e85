using QTK;

/// <summary>What an author is trying out: files in "StoryTemp" beside the save, else the built story that the preview was started with.</summary>
public static class StoryScratch
{
    const string TestStory = "story_test";

    /// <summary>The built story that stands in for the scratch file.</summary>
    public static string Story = TestStory;

    static StoryScratch() => Frame.Resetting += static () => Story = TestStory;

    public static bool HasFile => ReadFile("story.json") is not null;

    /// <summary>Also takes over the texts that lie beside it.</summary>
    public static string ReadStory()
    {
        if (ReadFile("story.json") is not { } text)
            return Assets.Load<TextAsset>(Story)?.Text;
        Log.I((OperatingSystem.IsMacOS() ? "mac:" : "win:") + text);
        if (ReadFile("Language.json") is { } texts)
        {
            RecordJson.Fill(StaticDataManager.instance.LanguageStory, texts);
            StaticDataManager.instance.LanguageStory.InitMap();
            var rows = new SerializableDataMap<string, LangVO>(nameof(LangVO.key));
            RecordJson.Fill(rows, texts);
            rows.InitMap();
            Localization.SetLangMap(rows);
            LocalizedLang.InitLocalizationLang();
        }
        return text;
    }

    public static string ReadStroll() => ReadFile("chaai.json") ?? Assets.Load<TextAsset>(QZStoryManager.HeroineStroll)?.Text;

    static string ReadFile(string name) => FileExplore.ReadFile(DataFolder.File(Path.Combine("StoryTemp", name)));
}
