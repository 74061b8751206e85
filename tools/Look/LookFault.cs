namespace Look;

/// <summary>Something that a script asked for is not there.</summary>
public sealed class LookFault(string message) : Exception(message);
