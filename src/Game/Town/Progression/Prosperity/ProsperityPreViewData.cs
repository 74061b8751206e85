public sealed class ProsperityPreViewData
{
    /// <summary>Shows the next level's rewards instead of what prosperity will bring one day.</summary>
    public bool isOpen;
}
