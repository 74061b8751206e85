using QTK;

/// <summary>The restaurant's guests. None come yet.</summary>
[StandIn]
public class NpcModel : BaseModel
{
    public void SyncNpcUnlockList() { }
}
