/// <summary>The costumes that a slot owns, and for each whether the player has seen it.</summary>
public sealed class CosplayAnimVO
{
    public int slotId;
    public List<int> cosplayIds = [];
    public List<TKV<int, bool>> ownCosplayAnimList = [];
}
