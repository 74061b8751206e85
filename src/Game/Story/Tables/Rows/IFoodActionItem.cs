/// <summary>The clip of a dish while somebody does something with it.</summary>
public sealed class IFoodActionItem
{
    public int ID;
    public int FoodID;
    public int NpcID;
    public int ActionID;
    public string ActionRes = "";
}
