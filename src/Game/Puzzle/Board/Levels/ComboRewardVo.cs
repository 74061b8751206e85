/// <summary>What a full combo pays.</summary>
public sealed class ComboRewardVo
{
    /// <summary>The item.</summary>
    public int Type;
    public int Count;
}
