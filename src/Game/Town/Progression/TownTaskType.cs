/// <summary>
/// Numbers the task kinds by position, from NONE 0 to EVENT 5.
/// </summary>
public enum TownTaskType { NONE, NORMAL, BUILD, Timer, PROP_TIMER, EVENT }
