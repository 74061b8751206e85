/// <summary>
/// Adds nothing to SeasonGiftItemLogic but a type of its own for Halloween's gifts.
/// </summary>
public sealed class HalloweenGiftItemLogic : SeasonGiftItemLogic;
