public sealed class ThirdLoginViewData
{
    /// <summary>Called once the player has signed in.</summary>
    public Action loginCallback;
}
