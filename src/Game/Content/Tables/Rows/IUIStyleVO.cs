/// <summary>A colour theme of the levels.</summary>
public sealed class IUIStyleVO
{
    public int id;
    /// <summary>Its price in theme chips.</summary>
    public int chipCount;
    public string uiStyle = "";
}
