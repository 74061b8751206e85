namespace Engine;

/// <summary>The game's own files can't be used. The message is meant for the player.</summary>
public sealed class ContentException(string what)
    : Exception($"The game's files are not complete: {what}. Please unpack or install the game again.");
