/// <summary>The file that fills a table of the <see cref="StoryDataManager"/>.</summary>
public sealed class StaticStoryDataListMeta(string path) : StaticDataListMeta(path);
