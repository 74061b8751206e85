/// <summary>What is saved of one place on the staff.</summary>
public sealed class NpcEmploySlotStateVO
{
    public bool unlock;
    /// <summary>The player has seen it open.</summary>
    public bool see;
    /// <summary>Who works there; -1 for nobody.</summary>
    public int npcID = -1;
}
