using QTK;

/// <summary>How far the player is with one recipe.</summary>
public sealed class CookBookVO : BaseVO
{
    public int CookBookId;
    public CookBookStatus Status = CookBookStatus.NONE;
    public bool IsActivityCookBook;

    public bool IsLearned => Status is CookBookStatus.NEW_LEARN or CookBookStatus.OWN_LEARN;
    public bool IsOwned => IsLearned || Status == CookBookStatus.OWN_NOT_LEARN;

    /// <summary>Null for a recipe that only the server knows.</summary>
    public ICookBookVO Row => StaticDataManager.instance.GetICookBookVOByCookBookId(CookBookId);
}
