/// <summary>A prop's button needs to be told nothing.</summary>
public sealed class GameButtonData;
