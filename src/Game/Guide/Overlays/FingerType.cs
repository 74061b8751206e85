/// <summary>
/// For interface targets this selects the prefab; others ignore it.
/// </summary>
public enum FingerType { None, Arrow, Finger, Line, ArrowGameObject }
