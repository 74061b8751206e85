/// <summary>A step has been painted. Its cell answers with the egg that the reward will come out of.</summary>
public sealed class EasterRewardItemUpdateData
{
    public int idx;
    public Action<Transform> callBack;
}
