/// <summary>
/// Tells SlotBuildBtnTouch what a tap does: TIME, the value before any status arrives, offers to
/// hurry, and FINISH collects.
/// </summary>
public enum SlotBuildType { TIME, FINISH }
