/// <summary>No level has rounds or cards, so the script goes on at once.</summary>
public sealed class AwaitDrawCardCmd : GuideCmd;
