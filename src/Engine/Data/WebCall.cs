namespace Engine;

/// <summary>A web request as the server sees it.</summary>
/// <param name="Query">What follows the question mark, still escaped.</param>
/// <param name="Caller">The address that it came from.</param>
public sealed record WebCall(string Method, string Path, string Query, string Cookie, byte[] Body, string Caller = "");
