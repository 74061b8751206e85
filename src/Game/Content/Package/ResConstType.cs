/// <summary>
/// Set from ResMode, "base" or "full"; other words change nothing.
/// </summary>
public enum ResConstType { BASE, FULL }
