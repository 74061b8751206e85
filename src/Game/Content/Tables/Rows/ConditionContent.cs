/// <summary>One test of a condition.</summary>
public sealed class ConditionContent
{
    /// <summary>A <see cref="global::ConditionType"/>.</summary>
    public int ConditionType;
    /// <summary>An <see cref="global::Operation"/>.</summary>
    public int Operation;
    /// <summary>The bound, or the task.</summary>
    public int Param;
}
