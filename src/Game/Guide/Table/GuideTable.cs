using QTK;

/// <summary>Reads the list of guides.</summary>
public sealed class GuideTable
{
    const string Asset = "GuideList";

    [StaticDataListMeta(Asset)] public SerializableDataList<GuideData> rows = new();

    /// <summary>The rows that are meant for this package.</summary>
    public static List<GuideData> Read(ResLoader loader)
    {
        var table = new GuideTable();
        if (loader.LoadSync<TextAsset>(Asset) is { } asset)
            table.rows = SerializableDataList<GuideData>.FromJson(XXTEA.QTKDecrypt(asset.Text));
        int own = GameConst.GAME_TYPE == GameConstType.MAIN ? 1 : 2;
        return table.rows.list.FindAll(row => row.VersionType == 0 || row.VersionType == own);
    }
}
