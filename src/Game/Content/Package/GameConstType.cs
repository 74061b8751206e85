/// <summary>
/// Set from PackType, "sub" or "main"; other words change nothing.
/// </summary>
public enum GameConstType { MAIN, SUB }
