public sealed class StarLackAlertViewData
{
    /// <summary>What is missing: 0 stars, 1 leaves, 2 cream, 3 eggs, 4 orders, 5 dice.</summary>
    public int imgNotEnoughIconType;
    /// <summary>Called when the player chooses to play.</summary>
    public Action goLevelDotCallBack;
}
