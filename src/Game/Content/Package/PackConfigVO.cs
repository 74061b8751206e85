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

    /// <summary>The word game alone and a package for testers each have a save of their own, in a folder of this name; null for the usual one.</summary>
    public static string OwnSave => WithOwnFile(new()) switch
    {
        { PackType: "sub" } => "sub",
        { PackMode: "debug" or "prepare" } => "debug",
        _ => null,
    };

    /// <summary>A file beside the program holds over what the content says.</summary>
    static string OwnFile => Path.Combine(AppContext.BaseDirectory, "pack_bundle_config.json");

    public static PackConfigVO Load()
    {
        var config = WithOwnFile(PackConfigText.Fill(new PackConfigVO()));
        (config.PackMode, config.PackType) = (ToolMode ?? config.PackMode, ToolType ?? config.PackType);
        return config;
    }

    static PackConfigVO WithOwnFile(PackConfigVO config)
    {
        if (File.Exists(OwnFile))
            RecordJson.Fill(config, File.ReadAllText(OwnFile));
        return config;
    }
}
