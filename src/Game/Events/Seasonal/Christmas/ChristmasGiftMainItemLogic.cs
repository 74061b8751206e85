/// <summary>
/// Adds nothing to SeasonGiftItemLogic but a type of its own.
/// </summary>
public sealed class ChristmasGiftMainItemLogic : SeasonGiftItemLogic;
