/// <summary>
/// Tells sideways from up-and-down scrolling; an unset value means Horizontal, being 0.
/// </summary>
public enum ScrollDirection { Horizontal, Vertical }
