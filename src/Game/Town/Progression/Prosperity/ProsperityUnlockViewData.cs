public sealed class ProsperityUnlockViewData
{
    /// <summary>Points that the player has already.</summary>
    public int num;
    /// <summary>Where they fly to.</summary>
    public Transform progressIcon;
    /// <summary>Called when they are there.</summary>
    public Action callback;
}
