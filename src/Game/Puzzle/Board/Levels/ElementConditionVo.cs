/// <summary>How many of an item a board asks for.</summary>
public sealed class ElementConditionVo(int type, int count)
{
    public int Type = type;
    public int Count = count;
}
