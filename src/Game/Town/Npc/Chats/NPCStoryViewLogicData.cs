/// <summary>The guest whom the player has turned to.</summary>
public sealed class NPCStoryViewLogicData
{
    public int _characterID = 3;
    /// <summary>What the guest would like.</summary>
    public List<ICookBookVO> cookbookVOList = [];
    /// <summary>The guest can't be treated any more.</summary>
    public bool orderState;
    /// <summary>The actor in the town, from whom rewards fly.</summary>
    public Transform npcTransform;
}
