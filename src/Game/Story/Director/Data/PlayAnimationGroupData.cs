/// <summary>
/// The actions play in list order; ids without an action are skipped.
/// </summary>
public sealed class PlayAnimationGroupData
{
    public int chaId;
    public List<int> actionIdList = [];
    public bool isWait;
}
