namespace QTK;

/// <summary>What a package is built as. For tools: the game doesn't read it.</summary>
public sealed class BuildSetting
{
    public string appName = "VornelResort";
    public string versionName = "1.0.1";
    public string versionCode = "0";
    public string packageName = "";
    public string resourcesVersion = "0";
    /// <summary>The base address of the server that has the updates; whoever publishes a package sets it.</summary>
    public string hotPatchUrl = "";
}
