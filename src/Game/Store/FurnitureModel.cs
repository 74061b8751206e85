using QTK;

/// <summary>A gift of furniture. Closed for now.</summary>
public class FurnitureModel : BaseModel
{
    public bool JudgeFurnitureSysIsOpen() => false;
}
