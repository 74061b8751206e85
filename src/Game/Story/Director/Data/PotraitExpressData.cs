/// <summary>
/// expressId picks the portrait row that chaId's portrait changes to.
/// </summary>
public sealed class PotraitExpressData
{
    public int chaId = -1;
    public int expressId = -1;
}
