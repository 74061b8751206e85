/// <summary>
/// A side of the stage, which selects the slots and portrait list in PotraitContainer.
/// </summary>
public enum PortraitLocation { LEFT, RIGHT }
