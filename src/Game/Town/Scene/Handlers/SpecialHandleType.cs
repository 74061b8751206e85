/// <summary>
/// Picks, together with the arguments' number and types, the handler method that
/// TownSlotSpecialHandle calls.
/// </summary>
public enum SpecialHandleType { Create, Update, Delete }
