/// <summary>
/// Decides how a track cell looks: NONE is dim, CANUSE offers its use, WAIT_UNLOCK shows the price
/// and USED the mark.
/// </summary>
public enum HalloweenItemState { NONE, CANUSE, WAIT_UNLOCK, USED }
