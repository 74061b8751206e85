/// <summary>What a package of the game says about itself.</summary>
public sealed class PackConfigVO
{
    /// <summary>For tools and tests, which run without a package: the mode to play in, and which package to be.</summary>
    public static string ToolMode, ToolType;

    public string PackType = "";
    public string PackMode = "";
    public string ResMode = "";
    public string Language = "en";

    static PackConfigVO() => Frame.Resetting += static () => ToolMode = ToolType = null;

    /// <summary>A package for testers says so in a file beside the program, which holds over what the content says.</summary>
    public static bool IsForTesters => File.Exists(OwnFile);

    static string OwnFile => Path.Combine(AppContext.BaseDirectory, "pack_bundle_config.json");

    public static PackConfigVO Load()
    {
        var config = PackConfigText.Fill(new PackConfigVO());
        if (IsForTesters)
            RecordJson.Fill(config, File.ReadAllText(OwnFile));
        (config.PackMode, config.PackType) = (ToolMode ?? config.PackMode, ToolType ?? config.PackType);
        return config;
    }
}
