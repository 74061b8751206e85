[StandIn]
public sealed class CookBookDataVO
{
    /// <summary>The recipe that was made last.</summary>
    public CookBookVO LatestCookBook;
}
