public sealed class CookBookDetailsViewData
{
    public CookBookVO cookBookVO;
    /// <summary>1 when the player looks at it for the first time since it was made.</summary>
    public int IsNew;
}
