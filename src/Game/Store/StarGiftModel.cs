using QTK;

/// <summary>A gift for players short of stars.</summary>
[StandIn]
public class StarGiftModel : BaseModel
{
    public StarGiftType GetStarGiftType(StarGiftScene scene) => StarGiftType.NONE;
}
