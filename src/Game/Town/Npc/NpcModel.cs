using QTK;

/// <summary>The restaurant's guests. None come yet.</summary>
[StandIn]
public class NpcModel : BaseModel
{
    public List<int> UnlockNpcList = [];

    public bool IsUnlock(int id) => UnlockNpcList.Contains(id);
    public void SyncNpcUnlockList() { }
}
