/// <summary>What the dialogs about updates show when they are looked at alone.</summary>
public static class UpdateSamples
{
    [ViewSample("HotView")]
    public static object Arrived()
    {
        var notice = new QTK.HotData { Version = "1", Content = "Update_News", Reward = "1004;3|2002;1" };
        QTK.SerializeHelper.SaveJson(new QTK.VersionManifest { hot = RecordJson.Write(notice) }, DataFolder.File("version.manifest"));
        return new HotViewData(null, true, true, null);
    }
}
