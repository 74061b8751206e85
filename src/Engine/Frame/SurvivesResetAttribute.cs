namespace Engine;

/// <summary>
/// Marks a static field that <see cref="Frame.Reset"/> may leave as it is: a cache or a scratch list, with nothing of a player or a scene in it.
/// After each test, every other static field of the game must be as it was at first.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SurvivesResetAttribute : Attribute;
