using QTK;

/// <summary>How this device's progress stands to the server's.</summary>
public class ServerModel : BaseModel
{
    /// <summary>False while the server's progress is replacing this one.</summary>
    public bool SyncServerFinish = true;
}
