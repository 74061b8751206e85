/// <summary>A recipe that the player has.</summary>
[StandIn]
public sealed class CookBookVO
{
    public int CookBookId;
}
