using QTK;

/// <summary>When to ask for leave to send notices. Never, for now.</summary>
[StandIn]
public class PushNoticeModel : BaseModel
{
    /// <summary>Counts levels passed since the player was last asked.</summary>
    public void SetPopPassStageNum(bool isReset, int num) { }
}
