/// <summary>How far the player must have come for something to open.</summary>
public sealed class ConditionItem
{
    public int Id;
    /// <summary>For whoever reads the table.</summary>
    public string Opens = "";
    /// <summary>1: whoever reaches the level of the first test is led home from the results, to see what is new.</summary>
    public int DisappearNext;
    /// <summary>A <see cref="global::LogicType"/>.</summary>
    public int LogicType;
    public List<ConditionContent> contentList = [];
}
