/// <summary>The play screen needs to be told nothing.</summary>
public sealed class GameUIViewData;
