/// <summary>
/// Declares a type that has no members of its own.
/// </summary>
public sealed class StoryViewData;
