/// <summary>
/// Declares no members and can't be derived from, so an instance conveys only its type.
/// </summary>
public sealed class TownViewData;
