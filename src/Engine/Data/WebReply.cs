namespace Engine;

/// <summary>What a server answers to a <see cref="WebCall"/>.</summary>
public sealed record WebReply(int Status, byte[] Body, IReadOnlyDictionary<string, string> Headers);
