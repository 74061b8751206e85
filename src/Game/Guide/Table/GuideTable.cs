using QTK;

/// <summary>Reads the list of guides.</summary>
public sealed class GuideTable
{
    const string Asset = "GuideList";

    /// <summary>Tells the asset builder what the rows are.</summary>
    [StaticDataListMeta(Asset)] public SerializableDataList<GuideData> rows = new();

    /// <summary>The rows that are meant for this package.</summary>
    public static List<GuideData> Read(ResLoader loader)
    {
        int own = GameConst.GAME_TYPE == GameConstType.MAIN ? 1 : 2;
        return ReadAll(loader.LoadSync<TextAsset>(Asset)).FindAll(row => row.VersionType == 0 || row.VersionType == own);
    }

    /// <summary>The rows for all packages, also before the game has begun to load.</summary>
    public static List<GuideData> ReadAll() => ReadAll(Assets.Load<TextAsset>(Asset));

    static List<GuideData> ReadAll(TextAsset asset)
        => asset is null ? [] : SerializableDataList<GuideData>.FromJson(XXTEA.QTKDecrypt(asset.Text)).list;
}
