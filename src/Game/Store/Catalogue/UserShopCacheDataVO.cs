using QTK;

public sealed class UserShopCacheDataVO : BaseVO
{
    /// <summary>When the once-a-day pack was last put back on the shelf.</summary>
    public long lastOpenShopMilliTime;
}
