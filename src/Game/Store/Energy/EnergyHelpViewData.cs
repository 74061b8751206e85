public sealed class EnergyHelpViewData
{
    /// <summary>Closing the help leads on to the energy itself.</summary>
    public bool isCloseJump;
}
