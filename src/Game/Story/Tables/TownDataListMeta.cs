/// <summary>A table that each town has a file for: this name with the town's number.</summary>
public sealed class TownDataListMeta(string path) : StaticDataListMeta(path)
{
    public override IEnumerable<string> AllFiles => [fileP + 1, fileP + 2];
}
