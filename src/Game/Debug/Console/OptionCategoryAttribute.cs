/// <summary>The heading under which a class's options stand, or one of them. Classes can share a heading; it needs its English only once.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class OptionCategoryAttribute(string name, string english = "") : Attribute
{
    /// <summary>What the player owns and how far the player has come.</summary>
    public const string Basic = "基础数据修改";

    public string Name => name;
    public string English => english;
}
