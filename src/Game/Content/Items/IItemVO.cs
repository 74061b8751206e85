/// <summary>A row of the item table.</summary>
public sealed class IItemVO
{
    public int id;
    [TextKey] public string name = "";
    [Picture] public string icon = "";
    /// <summary>An <see cref="EItemType"/>.</summary>
    public int type;
    /// <summary>Hours until it runs out; 0 lasts for ever.</summary>
    public int lifetime;
    /// <summary>The item whose count this one adds to while it lasts.</summary>
    public int relatedID;
    public int price;
}
