/// <summary>Where the player stands on the dice board.</summary>
public sealed class RichmanModelDataVO : QTK.BaseVO
{
    public int countGeneral;
    public int currentIdx;
    /// <summary>The cells on which the token has stopped.</summary>
    public List<int> recordList = [];
}
