/// <summary>Asks the pages for the tiles of a walk, from the one that it begins on.</summary>
public sealed record RichmanViewWalkData(int Start, int Steps, Action<RichmanMapCellLogic> callBackAdd);
