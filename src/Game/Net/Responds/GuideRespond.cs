/// <summary>The guides that are done.</summary>
public sealed class GuideRespond : IRespond
{
    /// <summary>
    /// This model hangs on GuideManager, not on Player, so that manager must hold its model before
    /// an archive is applied.
    /// </summary>
    public void Process(object data) => GuideManager.Instance.mGuideModel.SyncGuideServerData(data);
    public void SpecialProcess(object data) => GuideManager.Instance.mGuideModel.DataConflictChange(data);
    public object Toobtain() => GuideManager.Instance.mGuideModel.GetGuideDataToServer();
}
