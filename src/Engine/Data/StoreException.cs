namespace Engine;

/// <summary>The player's progress can't be opened. The message is meant for the player.</summary>
public sealed class StoreException(string message, Exception cause) : Exception(message, cause);
