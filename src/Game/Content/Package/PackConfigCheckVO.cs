/// <summary>Which files a package has left out, to be loaded later.</summary>
public sealed class PackConfigCheckVO
{
    public string PackType = "";
    public string PackMode = "";
    public List<PackCheckUnit> PackList = [];

    /// <summary>The files that the main package has to fetch, as they are called in the data folder.</summary>
    public List<string> LeftOut()
        => (PackList.Find(unit => unit.pack_type.ToLowerInvariant() == "main")?.build_out ?? []).ConvertAll(name => name.ToLowerInvariant());

    public static PackConfigCheckVO Load() => PackConfigText.Fill(new PackConfigCheckVO());
}
