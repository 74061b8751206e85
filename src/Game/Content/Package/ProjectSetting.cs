namespace QTK;

/// <summary>What the project is called and the screen that it is drawn for. For tools: the game doesn't read it.</summary>
public sealed class ProjectSetting
{
    const string Asset = "ProjectConfig";

    public string ProjectName = "Project";
    public string ScreenWdith = "1136";
    public string ScreenHeight = "640";

    public static ProjectSetting Load()
        => Assets.Has<TextAsset>(Asset) && Assets.Load<TextAsset>(Asset).Text is { Length: > 0 } text ? RecordJson.Read<ProjectSetting>(text) : new();

    public void Save()
    {
        string folder = Directory.CreateDirectory(DataFolder.File("Resources")).FullName;
        File.WriteAllText(Path.Combine(folder, Asset + ".json"), RecordJson.Write(this));
    }
}
