/// <summary>Tells the token to which tile it goes.</summary>
public sealed class RichmanPlayerMoveData
{
    public bool isAnim, isLastStep;
    public RichmanMapCellLogic cellLogic;
    /// <summary>What the walk has paid, with its last step.</summary>
    public List<ItemVO> rewardList;
}
