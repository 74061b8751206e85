/// <summary>The limits for systems from a version on, still as text.</summary>
public sealed record SystemVersionData(string Version, string LimitStr);
