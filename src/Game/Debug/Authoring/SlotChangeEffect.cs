/// <summary>
/// Picks the effect object and clip that TestSlotShow.PlayAnim uses.
/// </summary>
public enum SlotChangeEffect { Build, Over }
