/// <summary>Which guides the player has been through.</summary>
[StandIn]
public sealed class GuideModel
{
    /// <summary>There are no guides yet, so none is left to do.</summary>
    public bool IsFinish(string guideName) => true;

    public void SyncGuideServerData(object data) { }
    public void DataConflictChange(object data) { }
    public object GetGuideDataToServer() => null;
}
