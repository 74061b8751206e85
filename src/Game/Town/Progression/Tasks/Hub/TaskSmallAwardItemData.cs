/// <summary>
/// Carries an item and its amount to TaskSmallAwardItem.InitView; left unset, Hint and "+0".
/// </summary>
public sealed class TaskSmallAwardItemData
{
    public EItemID PropId = EItemID.Hint;
    public int PropNum;
}
