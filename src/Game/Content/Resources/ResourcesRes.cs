namespace QTK;

/// <summary>An asset that comes with the game as a file of its own.</summary>
public sealed class ResourcesRes(string assetName, string path) : EngineRes(assetName, path)
{
    readonly string mPath = path;

    protected override string Fault(bool isSync) => isSync ? "Failed to Load Asset From Resources:" + mPath : "Failed to Load Resources:" + mAssetName;

    public override string ToString() => $"Type:Resources {base.ToString()}";
}
