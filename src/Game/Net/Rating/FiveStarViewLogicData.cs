/// <summary>
/// Holds nothing: FiveStarViewLogic takes its mode from the configuration instead.
/// </summary>
public sealed class FiveStarViewLogicData;
