public sealed class NpcEmployNpcSlotViewLogicData
{
    /// <summary>False when the game opens the screen to show a new slot.</summary>
    public bool isClickOpen = true;
}
