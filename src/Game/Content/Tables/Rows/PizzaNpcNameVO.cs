using QTK;

/// <summary>A customer of the pizza service.</summary>
public sealed class PizzaNpcNameVO : BaseVO
{
    public int id;
    [Picture] public string name = "";
}
