/// <summary>
/// Tells horizontal from vertical; Horizontal is 0, so unset fields hold it.
/// </summary>
public enum e_Direction { Horizontal, Vertical }
