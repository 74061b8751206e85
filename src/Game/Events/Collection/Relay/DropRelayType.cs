/// <summary>
/// Selects whether a results tag shows leaves or race progress.
/// </summary>
public enum DropRelayType { Exchange, WeekendGoLevel }
