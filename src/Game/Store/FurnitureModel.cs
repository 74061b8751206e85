using QTK;

/// <summary>A gift of furniture.</summary>
[StandIn]
public class FurnitureModel : BaseModel
{
    public bool JudgeFurnitureSysIsOpen() => false;
}
