namespace QTK;

/// <summary>How new a set of files is, and where newer ones are to be found.</summary>
public sealed class VersionManifest
{
    public long NameVersion;
    /// <summary>A whole number.</summary>
    public string Versions;
    public string projectManifestUrl;
    public string versionManifestUrl;
    /// <summary>A <see cref="HotData"/> as JSON, if there is news for the player.</summary>
    public string hot = "";

    /// <summary>Whether the files of this package come before those that were loaded under another manifest, or under none.</summary>
    public bool Replaces(VersionManifest loaded)
        => loaded is null || loaded.Versions.ToInt() < Versions.ToInt()
            || loaded.Versions.ToInt() == Versions.ToInt() && loaded.versionManifestUrl != versionManifestUrl;
}
