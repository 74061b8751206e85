/// <summary>Texts that are null stay as the view has them.</summary>
public sealed class CookBookBuyConfirmViewData
{
    public CookBookVO cookBookVO;
    public string title;
    public string content;
    public int costNum;
    /// <summary>Called when the player agrees.</summary>
    public Action callBack;
}
