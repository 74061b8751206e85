using QTK;

/// <summary>How well the restaurant is doing.</summary>
[StandIn]
public class ProsperityLevelModel : BaseModel
{
    /// <summary>Lets the prosperity introduce itself once it is open.</summary>
    public void UpdateUnlockState(float delay) { }

    public void UpdateEnergyAddTime() { }
    public void SyncProsperityLevelServerData(object data) { }
    public void SaveProsperityLevelToServer() { }
    public object GetProsperityLevelDataToServer() => null;
}
