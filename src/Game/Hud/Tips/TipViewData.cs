/// <summary>A short message for the player, in the player's language.</summary>
public sealed class TipViewData
{
    public string text;
    /// <summary>Seconds that it takes to rise and fade.</summary>
    public float duration = 3;
    /// <summary>Called when it has faded, before it goes.</summary>
    public Action endCallback;
}
