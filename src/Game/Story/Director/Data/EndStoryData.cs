/// <summary>
/// Carries nothing: EndStoryCmd ends whichever story the director is playing.
/// </summary>
public sealed class EndStoryData;
