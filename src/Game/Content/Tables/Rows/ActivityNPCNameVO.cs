using QTK;

/// <summary>A customer of the ice cream van.</summary>
public sealed class ActivityNPCNameVO : BaseVO
{
    public int id;
    [Picture] public string name = "";
}
