using QTK;

public sealed class CookBookDataVO : BaseVO
{
    /// <summary>The player has a recipe.</summary>
    public bool isOpenCookBook;
    /// <summary>The player has a special one, and the book its second tab.</summary>
    public bool isActiveSpecial;
    /// <summary>A recipe was made since the book was last opened.</summary>
    public bool isShowRedPoint;
    /// <summary>The player has seen the book arrive.</summary>
    public bool isFinishOpen;
    /// <summary>The recipe that was made last.</summary>
    public CookBookVO LatestCookBook;
}
