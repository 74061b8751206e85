using QTK;

/// <summary>An open offer, as the gift strategy sees it.</summary>
/// <param name="popOrder">Its thousands are the group; within a group the smaller comes first.</param>
/// <param name="isFull">False for a piggy bank that is not full yet, which comes last.</param>
public sealed record ActivityPreferentialGiftGroupData(MainPopId mainPopId, int popOrder, bool isFull = true, int mark = 0)
{
    public int Group => popOrder / 1000;
}
