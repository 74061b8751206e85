/*
 * Holds an AnalyticsVO that starts out fresh; the methods have empty bodies, so calling them
 * records, syncs and saves nothing.
 */
using QTK;

/// <summary>The player's milestones. Nobody counts them yet.</summary>
[StandIn]
public class AnalyticsModel : BaseModel
{
    public void StandardEvent_PassStage() { }
    public void OnFirebaseEvent(FirebaseEventType eventType, int judgeValue) { }

    public void SyncServerIAPData(string dataJson) { }
    public AnalyticsVO analyticsVO = new();
    public void SaveUserPBData() { }
}
