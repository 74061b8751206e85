/// <summary>Which files a package has left out, to be loaded later.</summary>
public sealed class PackConfigCheckVO
{
    public string PackType = "";
    public string PackMode = "";
    public List<PackCheckUnit> PackList = [];

    public static PackConfigCheckVO Load() => PackConfigText.Fill(new PackConfigCheckVO());
}
